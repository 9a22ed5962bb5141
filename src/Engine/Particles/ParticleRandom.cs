using System.Numerics;

namespace Redoubt.Engine;

/// <summary>Chance for one system: small, fast, and the same for the same seed.</summary>
internal struct ParticleRandom(uint seed)
{
    private uint state = seed * 0x9E3779B9u | 1;

    /// <summary>At least 0, below 1.</summary>
    public float value()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (state * 0x9E3779B1u >> 8) * (1f / (1 << 24));
    }

    public float signed() => value() * 2 - 1;

    public Vector3 direction()
    {
        var z = signed();
        var (sin, cos) = MathF.SinCos(value() * MathF.Tau);
        var ring = MathF.Sqrt(1 - z * z);
        return new(ring * cos, ring * sin, z);
    }
}
