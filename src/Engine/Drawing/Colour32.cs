using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Redoubt.Engine;

/// <summary>
/// A vertex colour: four bytes, premultiplied. With alpha 0 but red, green or blue left, it adds light;
/// so glowing and solid things can share one draw call.
/// </summary>
public readonly record struct Colour32(uint Bits)
{
    public static Colour32 White => new(0xFFFFFFFF);

    public byte Alpha => (byte)(Bits >> 24);

    public static implicit operator Colour32(Colour colour) => from(colour.toVector());

    /// <summary>From straight red, green, blue and alpha.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Colour32 from(Vector4 colour)
    {
        var clamped = Vector4.Clamp(colour, Vector4.Zero, Vector4.One);
        var alpha = clamped.W;
        var scaled = (clamped * alpha * 255 + new Vector4(0.5f)).AsVector128().WithElement(3, alpha * 255 + 0.5f);
        var whole = Vector128.ConvertToInt32(scaled);
        var words = Vector128.Narrow(whole.AsUInt32(), whole.AsUInt32());
        return new(Vector128.Narrow(words, words).AsUInt32().ToScalar());
    }

    /// <summary>Multiplies the four parts by those of a premultiplied colour, at most 1.</summary>
    public Colour32 times(Vector4 premultiplied)
    {
        uint red = (uint)((Bits & 0xFF) * premultiplied.X + 0.5f), green = (uint)((Bits >> 8 & 0xFF) * premultiplied.Y + 0.5f);
        uint blue = (uint)((Bits >> 16 & 0xFF) * premultiplied.Z + 0.5f), alpha = (uint)((Bits >> 24) * premultiplied.W + 0.5f);
        return new(red | green << 8 | blue << 16 | alpha << 24);
    }
}
