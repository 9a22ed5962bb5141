using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Knows the shape of its unit's sprite.</summary>
public abstract class SpriteGeometryHelper : CompRefEnhancedBehaviour
{
    public abstract Vector3 getRandomPositionInWorldSpace(SpriteRenderer spriteRenderer);
}
