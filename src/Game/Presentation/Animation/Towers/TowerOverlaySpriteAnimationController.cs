/*
 * Follows the turret above it through three listeners, added on enabling and removed on disabling.
 * Two of them keep the flags for attacking and inflicting damage, and the third tells subclasses
 * that the drawn direction has changed. Subclasses decide from the flags when to call play, which
 * picks the flip-book for the turret's present angle.
 */
namespace Redoubt;

/// <summary>
/// A sprite over a turret that shows what its weapon does. It sits below the turret, and its directions are those of the
/// turret's own sets.
/// </summary>
public abstract class TowerOverlaySpriteAnimationController : SingleSpriteAnimationManager
{
    protected TowerSpriteAnimationManager? TowerSpriteAnimationManager { get; private set; }

    protected bool IsTowerAttacking { get; private set; }

    protected bool IsTowerInflictingDamage { get; private set; }

    /// <summary>
    /// An override has to call this one, or IsTowerAttacking keeps its old value.
    /// </summary>
    public virtual void onAttackingChange(bool newValue) => IsTowerAttacking = newValue;

    protected override void onCreated()
    {
        base.onCreated();
        TowerSpriteAnimationManager = getComponentInSelfOrFirstParent<TowerSpriteAnimationManager>();
    }

    protected override void onEnabled()
    {
        base.onEnabled();
        // Without a turret nothing is registered, and the sprite hears of no changes.
        if (TowerSpriteAnimationManager is not { } tower) return;
        tower.registerAnimatorBoolParameterChangeEventListener(AnimatorParameters.attacking, onAttackingChange);
        tower.registerAnimatorBoolParameterChangeEventListener(AnimatorParameters.inflictingDamage, onInflictingDamageChange);
        tower.OnAnimationRotationChangeCallback.add(onAnimationDrivenRotationAngleChange);
    }

    protected override void onDisabled()
    {
        if (TowerSpriteAnimationManager is not { } tower) return;
        // Has to name the same handlers as onEnabled, or some would still be called while this is
        // disabled.
        tower.deregisterAnimatorBoolParameterChangeEventListener(AnimatorParameters.attacking, onAttackingChange);
        tower.deregisterAnimatorBoolParameterChangeEventListener(AnimatorParameters.inflictingDamage, onInflictingDamageChange);
        tower.OnAnimationRotationChangeCallback.remove(onAnimationDrivenRotationAngleChange);
    }

    protected virtual void onInflictingDamageChange(bool newValue) => IsTowerInflictingDamage = newValue;

    protected abstract void onAnimationDrivenRotationAngleChange(float newRotationAngle);

    /// <summary>
    /// Does nothing without a set. With 16 directions from 0 degrees they lie 22.5 apart, so a
    /// turret at 45 gets index 2.
    /// </summary>
    protected void play(RotationSpriteAnimations? animations, float speed, float normalisedStartTime)
    {
        if (animations?.getRotationAnimation(TowerSpriteAnimationManager!.AngleAroundLocalYAxis) is { } animation)
            play(animation, animation.Tag, speed, normalisedStartTime);
    }
}
