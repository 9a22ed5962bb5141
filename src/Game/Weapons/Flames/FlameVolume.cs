using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>A part of the room that a jet of fire fills: it begins at the weapon and grows with the jet.</summary>
internal sealed class FlameVolume(CapsuleCollider trigger)
{
    private Vector3 centre;
    private float scale;
    private Tween scaleTween;

    public float Radius => trigger.Radius;

    /// <param name="lowering">From the height of the weapon towards the ground.</param>
    public void place(float lowering)
    {
        centre = new(0, -lowering, 0);
        show(0);
    }

    public void setLength(float length) => (trigger.Height, trigger.Centre) = (length, centre with { Z = length / 2 });

    /// <param name="newScale">1 for the full length.</param>
    public void scaleTo(float newScale, float seconds)
    {
        scaleTween.kill();
        scaleTween = Tweens.to(this, static volume => volume.scale, static (volume, value) => volume.show(value),
            newScale, seconds).boundTo(trigger);
    }

    /// <summary>Without any length it would still be a ball of fire around the weapon.</summary>
    public void show(float newScale)
    {
        scale = newScale;
        trigger.Transform.LocalScale = new(1, 1, scale);
        trigger.Enabled = scale > 0;
    }
}
