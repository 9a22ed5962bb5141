using System.Numerics;

namespace Redoubt;

/// <summary>The glow of a projectile on the ground; the projectile sets its size.</summary>
public sealed class LightDecalEffect : CompRefEnhancedBehaviour
{
    public override void onRelease()
    {
        base.onRelease();
        LocalScale = Vector3.One;
    }
}
