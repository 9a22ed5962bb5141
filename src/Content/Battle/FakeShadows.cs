/*
 * Gives a small flying object a soft dark spot as its shadow. The spot is painted once in code and
 * shared by all casters; each gets a child that shows it and a FakeShadowCaster that holds the
 * child's renderer and the wanted size.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

internal static class FakeShadows
{
    private const int Pixels = 32;

    /// <summary>The baked spots of light would cover nothing.</summary>
    private static readonly Sprite spot = new("Soft spot", new Picture("Soft spot", Pixels, Pixels, paint), 0, 0, Pixels, Pixels, new(Pixels / 2f), Pixels);

    /// <summary>For small things that fly. Units have their own shadow in each picture.</summary>
    public static SpriteRenderer addFakeShadow(this SceneObject caster, float size)
    {
        var shadow = caster.addChild("Shadow").add<SpriteRenderer>(renderer =>
            (renderer.Sprite, renderer.SortingLayerId) = (spot, GlobalSortingsLayers.behindDefault));
        caster.add<FakeShadowCaster>(light => (light.Shadow, light.size) = (shadow, size));
        return shadow;
    }

    private static byte[] paint()
    {
        var pixels = new byte[Pixels * Pixels * 4];
        for (var i = 0; i < Pixels * Pixels; i++)
        {
            var (x, y) = ((i % Pixels + 0.5f) / Pixels * 2 - 1, (i / Pixels + 0.5f) / Pixels * 2 - 1);
            // Fades as (1 - r²)²: alpha 254 beside the middle, 143 halfway, 0 at the rim. Without
            // the Max the corners, where the term is negative, would turn positive when squared
            // and show up at 196.
            var nearness = MathF.Max(0, 1 - x * x - y * y);
            pixels[i * 4 + 3] = (byte)(nearness * nearness * 255);
        }

        return pixels;
    }
}
