/*
 * Turns parameter names into the ids by which code addresses them on an animator, so that callers
 * such as RandomAnimatorTriggerEvent1 share one value and need no strings.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>What the rules tell animations. An animator hears of those that its graph declares.</summary>
public static class AnimatorParameters
{
    /// <summary>
    /// The id is made from the field's own name, here "angleAroundLocalYAxis", so renaming a field
    /// also changes the parameter that it reaches, and a graph that declares the old name no longer
    /// matches.
    /// </summary>
    public static readonly int angleAroundLocalYAxis = Animator.idOf(nameof(angleAroundLocalYAxis));
    public static readonly int inflictingDamage = Animator.idOf(nameof(inflictingDamage));
    public static readonly int attacking = Animator.idOf(nameof(attacking));
    public static readonly int dying = Animator.idOf(nameof(dying));
    public static readonly int hatching = Animator.idOf(nameof(hatching));
    public static readonly int spawning = Animator.idOf(nameof(spawning));
    public static readonly int speed = Animator.idOf(nameof(speed));
    public static readonly int healthFraction = Animator.idOf(nameof(healthFraction));
    public static readonly int approachingDestination = Animator.idOf(nameof(approachingDestination));
    public static readonly int upgradeRequested = Animator.idOf(nameof(upgradeRequested));
    public static readonly int upgradeBeingInstalled = Animator.idOf(nameof(upgradeBeingInstalled));
    public static readonly int triggerEvent1 = Animator.idOf(nameof(triggerEvent1));
    public static readonly int isBlocked = Animator.idOf(nameof(isBlocked));
}
