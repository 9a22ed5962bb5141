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

    /// <summary>For developers: the line across the sprite below which no place is found.</summary>
    public void drawClip(Colour colour)
    {
        if (SpriteRenderer is not { Enabled: true, Sprite: { } sprite } renderer) return;
        var height = sprite.BoundsMin.Y + sprite.Size.Y * FractionFromBottomToClip;
        DebugLines.add(place(sprite.BoundsMin.X), place(sprite.BoundsMax.X), colour);

        Vector3 place(float x) => renderer.Transform.toWorldPoint(new(x, height, 0));
    }

    protected override void onCreated()
    {
        base.onCreated();
        SpriteRenderer = SceneObject.getComponentInChildren<SpriteRenderer>(includeInactive: true);
    }
}
