/*
 * Keeps a colour as four floats and goes through Vector4 for blending, comparing and hashing.
 * Nothing here limits the parts to 0 to 1, so products and constructed colours may lie outside
 * that range. Text is read by parse, which throws a FormatException on a wrong length or a digit
 * that isn't hexadecimal.
 */
using System.Globalization;
using System.Numerics;

namespace Redoubt.Engine;

/// <summary>A colour with straight (not premultiplied) alpha; parts run from 0 to 1.</summary>
public struct Colour : IEquatable<Colour>
{
    public float R;
    public float G;
    public float B;
    public float A;

    public Colour(float r, float g, float b, float a = 1)
    {
        R = r;
        G = g;
        B = b;
        A = a;
    }

    public static Colour White => new(1, 1, 1);

    public static Colour Black => new(0, 0, 0);

    /// <summary>White without alpha, so that fading it in shows no dark edge.</summary>
    public static Colour Clear => new(1, 1, 1, 0);

    /// <summary>Reads "#RRGGBB" or "#RRGGBBAA"; the # may be missing.</summary>
    public static Colour parse(ReadOnlySpan<char> text)
    {
        var digits = text.TrimStart('#');
        if (digits.Length is not (6 or 8)
            || !uint.TryParse(digits, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var bits))
            throw new FormatException($"{text} is not a colour such as #FFB547.");
        // Six digits get full alpha in the lowest byte, so both lengths unpack alike: FFB547
        // becomes FFB547FF.
        if (digits.Length == 6) bits = bits << 8 | 0xFF;
        // Red sits in the highest byte. For FFB547FF green is B5, 181 of 255, or about 0.71.
        return new((bits >> 24) / 255f, (bits >> 16 & 0xFF) / 255f, (bits >> 8 & 0xFF) / 255f, (bits & 0xFF) / 255f);
    }

    /// <summary>
    /// Values of t outside 0 to 1 give the nearer end colour, never one beyond it.
    /// </summary>
    public static Colour lerp(Colour from, Colour to, float t) =>
        fromVector(Vector4.Lerp(from.toVector(), to.toVector(), Math.Clamp(t, 0, 1)));

    public static Colour fromVector(Vector4 v) => new(v.X, v.Y, v.Z, v.W);

    public readonly Vector4 toVector() => new(R, G, B, A);

    public readonly Colour withAlpha(float alpha) => new(R, G, B, alpha);

    public static Colour operator *(Colour a, Colour b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public static bool operator ==(Colour a, Colour b) => a.Equals(b);

    public static bool operator !=(Colour a, Colour b) => !a.Equals(b);

    /// <summary>
    /// Compares exactly, without tolerance, so colours that differ only by rounding are unequal.
    /// </summary>
    public readonly bool Equals(Colour other) => toVector() == other.toVector();

    public override readonly bool Equals(object? obj) => obj is Colour other && Equals(other);

    public override readonly int GetHashCode() => toVector().GetHashCode();

    public override readonly string ToString() => $"({R:0.###}, {G:0.###}, {B:0.###}, {A:0.###})";
}
