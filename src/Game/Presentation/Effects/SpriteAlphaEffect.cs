/*
 * Sets the alpha in apply and reports completion at once, while the changed picture is held until
 * onRelease puts the old alpha back.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Makes the target's picture half-transparent until the bundle is released.</summary>
public sealed class SpriteAlphaEffect : Effect
{
    public float targetAlpha = 0.5f;

    private SpriteRenderer? picture;
    private float usualAlpha;

    public override void apply(SceneObject target)
    {
        // Otherwise a second apply to the same picture would record the lowered alpha as the usual
        // one.
        restore();
        picture = target.getComponentInChildren<SpriteRenderer>(includeInactive: false);
        if (picture is not null) (usualAlpha, picture.Alpha) = (picture.Alpha, targetAlpha);
        onEffectComplete();
    }

    public override void onRelease()
    {
        base.onRelease();
        restore();
    }

    private void restore()
    {
        if (picture.exists()) picture!.Alpha = usualAlpha;
        picture = null;
    }
}
