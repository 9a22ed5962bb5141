using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Finds places on the upper part of its unit's sprite, as it looks at the moment: for impacts, and for particles that rise
/// from the body.
/// </summary>
public sealed class SpriteGeometryHelper : CompRefEnhancedBehaviour
{
    /// <summary>The legs and the shadow are left out.</summary>
    private const float FractionFromBottomToClip = 0.5f;

    public SpriteRenderer? SpriteRenderer { get; private set; }

    public Vector3 getRandomPositionInWorldSpace(SpriteRenderer spriteRenderer)
    {
        if (spriteRenderer.Sprite is not { } sprite) return spriteRenderer.Transform.Position;
        return spriteRenderer.Transform.toWorldPoint(new(sprite.getRandomPoint(FractionFromBottomToClip), 0));
    }

    protected override void onCreated()
    {
        base.onCreated();
        SpriteRenderer = SceneObject.getComponentInChildren<SpriteRenderer>(includeInactive: true);
    }
}
