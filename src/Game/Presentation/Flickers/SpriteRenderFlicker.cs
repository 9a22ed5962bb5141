/*
 * Fades the sprites that initialise last found, skipping those destroyed since. Children that were
 * inactive at that search stay as they are until it is repeated. With no sprites, the rhythm
 * doesn't start.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Flickers sprites that stand in the world.</summary>
public sealed class SpriteRenderFlicker : AlphaFlicker
{
    private readonly List<SpriteRenderer> spriteRenderers = [];

    protected override bool IsEmpty => spriteRenderers.Count == 0;

    public override void initialise()
    {
        spriteRenderers.Clear();
        SceneObject.getComponentsInChildren(spriteRenderers, includeInactive: false);
    }

    protected override void startFades(float alpha, float duration)
    {
        foreach (var sprite in spriteRenderers)
            if (sprite.exists()) add(sprite.fadeTo(alpha, duration));
    }
}
