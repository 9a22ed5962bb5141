using System.Numerics;
using Redoubt.Studio.Modelling;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>A pole of a wire that follows the meridian. Some have fallen, and the wire lies with them.</summary>
public static class WirePole
{
    private const float Tall = 1.45f, HalfArm = 0.3f;

    /// <param name="toNext">From this pole's foot to the next one's; none at the end of the wire.</param>
    public static Model build(Vector2? toNext, bool isFallen, bool isNextFallen)
    {
        var m = new Model(0);
        var way = Vector2.Normalize(toNext ?? Vector2.UnitX);
        m.prism(ConcreteDark, 0, 0.03f, 0, 6, 0.15f, 0.12f, 0.05f);
        var (top, across) = head(way, isFallen);
        m.limb(Rust, isFallen ? v(0, 0.06f, 0) : v(0, 0, 0), top, 0.055f, 0.035f);
        if (isFallen) m.limb(Rust, v(0, 0, 0), v(0.03f, 0.22f, 0.02f), 0.055f, 0.04f);
        foreach (var low in (float[])[0.06f, 0.3f])
        {
            var middle = Vector3.Lerp(top, default, low);
            m.rod(Scrap, middle - across, middle + across, 0.024f);
            foreach (var side in (float[])[-0.92f, 0.92f]) m.ball(FadedWhite, middle.X + across.X * side, middle.Y + 0.05f, middle.Z + across.Z * side, 0.035f);
        }

        if (toNext is { } next)
            foreach (var side in (float[])[-0.92f, 0.92f])
            {
                var (nextTop, nextAcross) = head(way, isNextFallen);
                hang(m, top + across * side + v(0, 0.05f, 0), v(next.X, 0, next.Y) + nextTop + nextAcross * side + v(0, 0.05f, 0));
            }

        return m;
    }

    /// <summary>Where a pole's upper end is, and half of the arm that crosses it.</summary>
    private static (Vector3 Top, Vector3 Across) head(Vector2 way, bool isFallen)
    {
        var across = v(way.Y, 0, -way.X);
        return isFallen ? (across * 1.15f + v(way.X, 0, way.Y) * 0.55f + v(0, 0.07f, 0), v(way.X, 0.05f, way.Y) * HalfArm) : (v(0, Tall, 0), across * HalfArm);
    }

    private static void hang(Model m, Vector3 from, Vector3 to)
    {
        const int pieces = 8;
        var last = from;
        for (var i = 1; i <= pieces; i++)
        {
            var part = i / (float)pieces;
            var next = Vector3.Lerp(from, to, part) - v(0, 0.34f * 4 * part * (1 - part), 0);
            next.Y = MathF.Max(next.Y, 0.02f);
            m.rod(Black, last, next, 0.013f);
            last = next;
        }
    }
}
