using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Lets its object grow from nothing each time it is switched on.</summary>
public sealed class ScaleUpOnEnable : EnhancedBehaviour
{
    /// <summary>Of the size that the object was made with.</summary>
    public Vector3 scaleMask = Vector3.One;
    public float scaleTimeInSeconds = 1;

    private Vector3 targetScale;
    private Tween growth;

    public override void onRelease()
    {
        base.onRelease();
        growth.kill();
        LocalScale = targetScale;
    }

    protected override void onCreated()
    {
        base.onCreated();
        targetScale = LocalScale;
    }

    protected override void onEnabled()
    {
        LocalScale = Vector3.Zero;
        growth = Transform.scaleTo(scaleMask * targetScale, scaleTimeInSeconds);
    }

    protected override void onDisabled() => growth.kill();
}
