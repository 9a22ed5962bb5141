/*
 * Measures the particles in the store: their box in the world, their largest size and their
 * largest speed. Each answer comes from rangeOf, which scans one column for its lowest and highest
 * value. Nothing is cached, so a call sees the columns as the last step left them.
 */
using System.Numerics;

namespace Redoubt.Engine;

public sealed partial class ParticleSystem
{
    /// <summary>The box in the world around the middles of all particles and their trails.</summary>
    internal Bounds computeBounds()
    {
        var bounds = boundsOf(ParticleStore.X);
        for (var point = 0; point < store.TrailPoints; point++) bounds.include(boundsOf(ParticleStore.Trail + point * 3));
        if (Space == ParticleSpace.World) return bounds;
        var turned = Bounds.Empty;
        for (var corner = 0; corner < 8; corner++)
        {
            // Each bit of corner picks the end of one axis, so 5 (binary 101) takes Max.X, Min.Y
            // and Max.Z. All eight are needed, as a turned object can make any of them the
            // outermost.
            turned.include(Transform.toWorldPoint(new(
                (corner & 1) == 0 ? bounds.Min.X : bounds.Max.X,
                (corner & 2) == 0 ? bounds.Min.Y : bounds.Max.Y,
                (corner & 4) == 0 ? bounds.Min.Z : bounds.Max.Z)));
        }

        return turned;
    }

    internal float largestSize()
    {
        var (_, largest) = rangeOf(ParticleStore.Size);
        return largest * SizeOverLife.largest() * (Space == ParticleSpace.Local ? sizeScale() : 1);
    }

    internal float largestSpeed()
    {
        var fastest = 0f;
        for (var column = ParticleStore.SpeedX; column <= ParticleStore.SpeedZ; column++)
        {
            var (low, high) = rangeOf(column);
            fastest = Math.Max(fastest, Math.Max(-low, high));
        }

        // No axis exceeds fastest, so a diagonal velocity is at most √3 (about 1.73) times as
        // long, and 1.8 stays above that.
        return fastest * 1.8f;
    }

    private Bounds boundsOf(int column)
    {
        var ((lowX, highX), (lowY, highY), (lowZ, highZ)) = (rangeOf(column), rangeOf(column + 1), rangeOf(column + 2));
        return new(new(lowX, lowY, lowZ), new(highX, highY, highZ));
    }

    /// <summary>
    /// An empty column gives float.MaxValue as Low and float.MinValue as High, which leaves
    /// largestSpeed at 0.
    /// </summary>
    private (float Low, float High) rangeOf(int column)
    {
        var values = store[column];
        var (low, high) = (new Vector<float>(float.MaxValue), new Vector<float>(float.MinValue));
        var i = 0;
        for (; i + Vector<float>.Count <= values.Length; i += Vector<float>.Count)
        {
            var some = new Vector<float>(values[i..]);
            (low, high) = (Vector.Min(low, some), Vector.Max(high, some));
        }

        var (least, most) = (float.MaxValue, float.MinValue);
        for (var lane = 0; lane < Vector<float>.Count; lane++)
            (least, most) = (Math.Min(least, low[lane]), Math.Max(most, high[lane]));
        // Takes the values that fill no whole vector: with 8 lanes and 19 values, the last 3.
        for (; i < values.Length; i++) (least, most) = (Math.Min(least, values[i]), Math.Max(most, values[i]));
        return (least, most);
    }
}
