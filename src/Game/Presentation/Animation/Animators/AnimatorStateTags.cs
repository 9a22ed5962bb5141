using Redoubt.Engine;

namespace Redoubt;

/// <summary>The tags of animation states that the rules wait for. Tagged animations never loop.</summary>
public static class AnimatorStateTags
{
    public static readonly int Dying = Animator.idOf(nameof(Dying));
    public static readonly int Attacking = Animator.idOf(nameof(Attacking));
    public static readonly int InflictingDamage = Animator.idOf(nameof(InflictingDamage));
    public static readonly int Activating = Animator.idOf(nameof(Activating));
    public static readonly int Deactivating = Animator.idOf(nameof(Deactivating));
    public static readonly int Complete = Animator.idOf(nameof(Complete));
}
