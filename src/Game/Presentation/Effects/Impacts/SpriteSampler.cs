using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

internal static class SpriteSampler
{
    private const int MostTries = 20;

    /// <summary>
    /// Somewhere on the sprite above a part of its height, anywhere with equal chance; its centre when nothing of it is there.
    /// </summary>
    public static Vector2 getRandomPoint(this Sprite sprite, float fractionFromBottomToClip)
    {
        var lowest = sprite.BoundsMin.Y + sprite.Size.Y * fractionFromBottomToClip;
        var area = 0f;
        for (var i = 0; i < sprite.Indices.Length; i += 3) area += Triangle.of(sprite, i).Area;

        // A triangle may reach from the head to the feet, so single points are refused.
        for (var i = 0; i < MostTries; i++)
        {
            var point = getRandomPointIn(sprite, area);
            if (point.Y >= lowest) return point;
        }

        return (sprite.BoundsMin + sprite.BoundsMax) / 2;
    }

    private static Vector2 getRandomPointIn(Sprite sprite, float area)
    {
        var rest = GameRandom.Looks.NextSingle() * area;
        var index = 0;
        var triangle = Triangle.of(sprite, index);
        while (rest > triangle.Area && index + 3 < sprite.Indices.Length)
        {
            rest -= triangle.Area;
            triangle = Triangle.of(sprite, index += 3);
        }

        var (first, second) = (GameRandom.Looks.NextSingle(), GameRandom.Looks.NextSingle());
        if (first + second > 1) (first, second) = (1 - first, 1 - second);
        return triangle.Corner + triangle.FirstSide * first + triangle.SecondSide * second;
    }

    private readonly record struct Triangle(Vector2 Corner, Vector2 FirstSide, Vector2 SecondSide)
    {
        public float Area => MathF.Abs(FirstSide.X * SecondSide.Y - FirstSide.Y * SecondSide.X) / 2;

        public static Triangle of(Sprite sprite, int firstIndex)
        {
            var corner = sprite.Vertices[sprite.Indices[firstIndex]];
            return new(corner, sprite.Vertices[sprite.Indices[firstIndex + 1]] - corner, sprite.Vertices[sprite.Indices[firstIndex + 2]] - corner);
        }
    }
}
