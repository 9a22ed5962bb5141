using Redoubt.Engine;

namespace Redoubt;

/// <summary>Knows the direction that the pictures of a unit's animator show.</summary>
public sealed class AnimatorDrivenAttributes : EnhancedBehaviour
{
    private Animator? animator;

    /// <summary>In how many directions the animator's sprites are drawn.</summary>
    public int directions = 8;

    /// <summary>Degrees.</summary>
    public int RotationAngle { get; private set; }

    /// <summary>Called with the new angle, while the property still answers the old one.</summary>
    public Callback<int> OnAnimationRotationChangeCallback { get; } = new();

    protected override void onCreated()
    {
        base.onCreated();
        animator = SceneObject.getComponentInChildren<Animator>(includeInactive: true);
    }

    protected override void onAfterFrame()
    {
        if (animator is null) return;
        var step = 360f / directions;
        var shown = (int)(MathF.Round(animator.Angle.wrapTo360() / step) * step) % 360;
        if (shown == RotationAngle) return;
        OnAnimationRotationChangeCallback.invoke(shown);
        RotationAngle = shown;
    }
}
