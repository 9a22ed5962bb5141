/*
 * Measures a model as groups of parts, folded in their stored order: a part is added, cut away or
 * kept as a limit on what came before it, so order changes the shape. One query gives the distance
 * alone and skips parts by their bounding spheres; the other repeats the fold to tell which parts
 * own a point.
 */
using System.Numerics;

namespace Redoubt.Studio.Modelling;

public sealed partial class Model
{
    /// <summary>Distance to the nearest of the listed groups; a point deep inside a group may get a rough value.</summary>
    public float distance(Vector3 p, ReadOnlySpan<int> groups)
    {
        var nearest = 1e9f;
        foreach (var index in groups)
        {
            ref var group = ref Groups[index];
            // With nearest 0.5 and radius 2, a group centred more than 2.5 away can't win. A
            // negative reach must be caught first, as squaring would hide its sign.
            var reach = nearest + group.radius;
            if (reach <= 0 || (p - group.centre).LengthSquared() > reach * reach) continue;
            nearest = MathF.Min(nearest, distance(group, p));
        }
        return nearest;
    }

    /// <summary>Which parts own a point of the surface: the main one, the one it melts into, and that one's share.</summary>
    public void owners(Vector3 p, ReadOnlySpan<int> groups, out int main, out int second, out float share)
    {
        var nearest = 1e9f;
        main = second = 0;
        share = 0;
        foreach (var index in groups)
        {
            ref var group = ref Groups[index];
            if ((p - group.centre).Length() - group.radius > nearest) continue;
            float d = 1e9f, w = 0;
            int a = group.first, b = group.first;
            for (var i = group.first; i < group.first + group.count; i++)
            {
                ref var part = ref Parts[i];
                var x = part.distance(p, out _);
                if (part.join == Join.Add)
                {
                    // With blend 0.2, d 0.3 and x 0.25, h is 0.75: the new part becomes main, the
                    // old one gets a share of 0.28, and d sinks to 0.222. Equal distances give the
                    // largest share, 0.5.
                    float h = part.blend > 0 ? MathF.Max(part.blend - MathF.Abs(d - x), 0) / part.blend : 0, melt = h * h * 0.5f;
                    if (x < d)
                    {
                        (b, a, w) = (a, i, melt);
                        d = x;
                    }
                    else if (melt > w)
                    {
                        (b, w) = (i, melt);
                    }
                    d -= h * h * part.blend * 0.25f;
                }
                else
                {
                    // A cut or limit that decides the surface owns it alone; blend plays no part
                    // here.
                    var side = part.join == Join.Cut ? -x : x;
                    if (side <= d) continue;
                    (a, b, w, d) = (i, i, 0, side);
                }
            }
            if (d < nearest) (nearest, main, second, share) = (d, a, b, w);
        }
    }

    private float distance(in Group group, Vector3 p)
    {
        var d = 1e9f;
        for (var i = group.first; i < group.first + group.count; i++)
        {
            ref var part = ref Parts[i];
            // A part that can't come closer changes nothing.
            if (part.join == Join.Add && d < 1e8f)
            {
                // Beyond d + blend the melt is 0 and the minimum stays d. Only added parts may be
                // skipped, since a distant Keep still raises d.
                var reach = MathF.Max(0, d + part.blend) + part.radius;
                if ((p - part.centre).LengthSquared() > reach * reach) continue;
            }
            var x = part.distance(p, out _);
            if (part.join == Join.Cut) d = Part.smoothMax(d, -x, part.blend);
            else if (part.join == Join.Keep) d = Part.smoothMax(d, x, part.blend);
            else if (part.blend > 0)
            {
                var h = MathF.Max(part.blend - MathF.Abs(d - x), 0) / part.blend;
                d = MathF.Min(d, x) - h * h * part.blend * 0.25f;
            }
            else d = MathF.Min(d, x);
        }
        return d;
    }
}
