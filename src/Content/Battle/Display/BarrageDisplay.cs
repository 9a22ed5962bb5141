/*
 * Marks a barrage's target area with one flat square whose shader paints a faint fill, four corner
 * brackets and a small cross. RangeDisplay supplies the square and its sorting, and
 * BarrageAreaMarker gets the renderer.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Corners and a cross on the ground around what a barrage will hit.</summary>
internal static class BarrageDisplay
{
    /// <summary>
    /// The square's texture coordinates run from -1 to 1, so step(0.6, ...) leaves each bracket arm
    /// the outer 0.4 of a half side. Dividing by fwidth keeps line widths in pixels at any zoom.
    /// </summary>
    private static readonly Material frame = new(new Shader("Barrage area",
        """
        // How much of the pixel a line covers that runs this far beside it.
        float cover(float way, float unit, float pixels) { return clamp(pixels * 0.5 + 0.5 - abs(way) / unit, 0.0, 1.0); }

        vec4 surface(vec4 texel, vec4 tint)
        {
            vec2 pixel = fwidth(texturePlace);
            vec2 place = abs(texturePlace);
            float sides = max(cover(place.x - 0.97, pixel.x, 5.0) * step(0.6, place.y), cover(place.y - 0.97, pixel.y, 5.0) * step(0.6, place.x));
            sides *= step(place.x, 0.985) * step(place.y, 0.985);
            float cross = max(cover(place.x, pixel.x, 2.5) * step(place.y, 0.12), cover(place.y, pixel.y, 2.5) * step(place.x, 0.12));
            float alpha = max(0.17, max(sides, cross * 0.9)) * tint.a;
            return vec4(vec3(1.0, 0.62, 0.2) * alpha, alpha);
        }
        """), "Barrage area");

    public static readonly Template Template = Template.define("Interface/Barrage area", marker =>
    {
        var area = RangeDisplay.addFlat(marker, frame, RangeDisplay.createSquare());
        marker.add<BarrageAreaMarker>(barrage => barrage.area = area);
    });
}
