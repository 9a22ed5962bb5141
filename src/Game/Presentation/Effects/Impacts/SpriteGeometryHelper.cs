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
    public float fractionFromBottomToClip = 0.5f;

    public float scaleFactor = 1;

    public SpriteRenderer? SpriteRenderer { get; private set; }

    public Vector3 getRandomPositionInWorldSpace(SpriteRenderer spriteRenderer)
    {
        if (spriteRenderer.Sprite is not { } sprite) return spriteRenderer.Transform.Position;
        var point = SpriteMesh.of(sprite, fractionFromBottomToClip).getRandomPoint() * scaleFactor;
        if (spriteRenderer.FlipX) point.X = -point.X;
        return spriteRenderer.Transform.toWorldPoint(new(point, 0));
    }

    protected override void onCreated()
    {
        base.onCreated();
        SpriteRenderer = SceneObject.getComponentInChildren<SpriteRenderer>(includeInactive: true);
    }
}
