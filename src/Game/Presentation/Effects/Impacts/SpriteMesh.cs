/*
 * Picks random points on a sprite, evenly by area, from the triangles whose corners all lie at or
 * above a cut height. The static lookup builds one mesh for each pair of sprite and fraction and
 * shares it until the game loop resets. Building walks the sprite's indices once and sums the
 * areas, so that a later pick only has to walk the kept triangles.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>The triangles of a sprite that lie above a part of its height.</summary>
internal sealed class SpriteMesh
{
    private static readonly Dictionary<(Sprite, float), SpriteMesh> meshes = [];

    private readonly List<Triangle> triangles = [];
    private readonly Vector2 centre;
    private readonly float totalMeshArea;

    static SpriteMesh() => GameLoop.Resetting += meshes.Clear;

    private SpriteMesh(Sprite sprite, float fractionFromBottomToClip)
    {
        var lowest = sprite.BoundsMin.Y + sprite.Size.Y * fractionFromBottomToClip;
        centre = (sprite.BoundsMin + sprite.BoundsMax) / 2;
        for (var i = 0; i < sprite.Indices.Length; i += 3)
        {
            var corner = sprite.Vertices[sprite.Indices[i]];
            var second = sprite.Vertices[sprite.Indices[i + 1]];
            var third = sprite.Vertices[sprite.Indices[i + 2]];
            // One low corner drops the whole triangle: with bounds from 0 to 2 and a fraction of
            // 0.5 the cut is at 1, and corners at 0.9, 2 and 2 are out.
            if (MathF.Min(corner.Y, MathF.Min(second.Y, third.Y)) < lowest) continue;
            var (a, b) = (second - corner, third - corner);
            var triangle = new Triangle(corner, a, b, MathF.Abs(a.X * b.Y - a.Y * b.X) / 2);
            triangles.Add(triangle);
            totalMeshArea += triangle.Area;
        }
    }

    /// <summary>Made once for each sprite, for all units that show it.</summary>
    public static SpriteMesh of(Sprite sprite, float fractionFromBottomToClip)
    {
        if (!meshes.TryGetValue((sprite, fractionFromBottomToClip), out var mesh))
            meshes[(sprite, fractionFromBottomToClip)] = mesh = new(sprite, fractionFromBottomToClip);
        return mesh;
    }

    /// <summary>Anywhere with equal chance; the sprite's centre when nothing of it is left.</summary>
    public Vector2 getRandomPoint()
    {
        // Larger triangles are hit more often. With areas 1 and 3, a draw of 0.5 gives 2; the
        // first takes off 1, and the remaining 1 falls in the second.
        var rest = GameRandom.Looks.NextSingle() * totalMeshArea;
        foreach (var triangle in triangles)
        {
            if (rest <= triangle.Area) return triangle.getRandomPoint();
            rest -= triangle.Area;
        }

        // Rounding can leave a small rest after the last triangle, which then takes it.
        return triangles.Count > 0 ? triangles[^1].getRandomPoint() : centre;
    }

    private readonly record struct Triangle(Vector2 Corner, Vector2 FirstSide, Vector2 SecondSide, float Area)
    {
        public Vector2 getRandomPoint()
        {
            var (first, second) = (GameRandom.Looks.NextSingle(), GameRandom.Looks.NextSingle());
            // The two sides span a parallelogram; its far half is folded back into the triangle,
            // so 0.8 and 0.6 become about 0.2 and 0.4.
            if (first + second > 1) (first, second) = (1 - first, 1 - second);
            return Corner + FirstSide * first + SecondSide * second;
        }
    }
}
