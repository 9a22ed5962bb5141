using System.Buffers.Binary;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Redoubt.Engine;

/// <summary>
/// Packs pictures for the graphics device into blocks of 4 × 4 pixels that take 16 bytes (BC7), a quarter of plain pixels.
/// Made for speed, as it runs while a level loads: of the format's eight kinds of blocks it uses three. The first draws
/// all four channels on one line, which suits surfaces, soft light and shadows. The others, for outlines, keep alpha apart.
/// </summary>
internal static class BlockCompression
{
    public const int BlockBytes = 16;

    /// <summary>.NET would notice only after most of the loading that it pays to compile these methods well.</summary>
    private const MethodImplOptions CompiledAtOnce = MethodImplOptions.AggressiveOptimization;

    private const int BlockPixels = 16;

    /// <summary>A sum of squares over a block, below which no other kind of block is tried.</summary>
    private const float GoodEnough = 16 * 12;

    // How far along the line an index lies, in 64ths.
    private static readonly byte[] fineSteps = [0, 4, 9, 13, 17, 21, 26, 30, 34, 38, 43, 47, 51, 55, 60, 64];
    private static readonly byte[] middleSteps = [0, 9, 18, 27, 37, 46, 55, 64];
    private static readonly byte[] coarseSteps = [0, 21, 43, 64];

    public static int size(int width, int height) => (width + 3) / 4 * ((height + 3) / 4) * BlockBytes;

    /// <summary>Packs premultiplied RGBA. Edge pixels are repeated where the size is no multiple of 4.</summary>
    public static void compress(ReadOnlySpan<byte> pixels, int width, int height, Span<byte> target)
    {
        var source = MemoryMarshal.Cast<byte, uint>(pixels);
        Span<uint> colours = stackalloc uint[BlockPixels];
        for (var y = 0; y < height; y += 4)
            for (var x = 0; x < width; x += 4)
            {
                if (x + 4 <= width && y + 4 <= height)
                    for (var row = 0; row < 4; row++) source.Slice((y + row) * width + x, 4).CopyTo(colours[(row * 4)..]);
                else
                    for (var i = 0; i < BlockPixels; i++)
                        colours[i] = source[Math.Min(y + i / 4, height - 1) * width + Math.Min(x + i % 4, width - 1)];
                compressBlock(colours, target);
                target = target[BlockBytes..];
            }
    }

    [MethodImpl(CompiledAtOnce)]
    private static void compressBlock(ReadOnlySpan<uint> colours, Span<byte> target)
    {
        if (!colours.ContainsAnyExcept(0u))
        {
            // The most frequent one by far: nothing.
            new Bits(0x40, 7).write(target);
            return;
        }

        Span<Vector4> pixels = stackalloc Vector4[BlockPixels];
        Vector4 sum = default, least = new(255), most = default;
        for (var i = 0; i < BlockPixels; i++)
        {
            var pixel = toVector(colours[i]);
            pixels[i] = pixel;
            sum += pixel;
            least = Vector4.Min(least, pixel);
            most = Vector4.Max(most, pixel);
        }

        var best = packTogether(pixels, sum / BlockPixels, most - least, out var block);
        if (best > GoodEnough && least.W != most.W)
        {
            var (from, to) = colourLine(pixels, sum / BlockPixels, most - least);
            var error = packApart(pixels, from, to, least.W, most.W, isFineInAlpha: true, out var other);
            if (error < best) (best, block) = (error, other);
            error = packApart(pixels, from, to, least.W, most.W, isFineInAlpha: false, out other);
            if (error < best) block = other;
        }

        block.write(target);
    }

    private static Vector4 toVector(uint colour) =>
        Vector128.ConvertToSingle(Vector128.Create((int)(colour & 255), (int)(colour >> 8 & 255), (int)(colour >> 16 & 255),
            (int)(colour >> 24))).AsVector4();

    /// <summary>The direction in which the pixels differ most.</summary>
    [MethodImpl(CompiledAtOnce)]
    private static Vector4 mainAxis(ReadOnlySpan<Vector4> pixels, Vector4 mean, Vector4 size)
    {
        Vector4 red = default, green = default, blue = default, alpha = default;
        foreach (var pixel in pixels)
        {
            var difference = pixel - mean;
            red += difference * difference.X;
            green += difference * difference.Y;
            blue += difference * difference.Z;
            alpha += difference * difference.W;
        }

        // Start along the channel that differs most, so that the start is never at right angles to the result.
        var largest = MathF.Max(MathF.Max(size.X, size.Y), MathF.Max(size.Z, size.W));
        var axis = size.X == largest ? red : size.Y == largest ? green : size.Z == largest ? blue : alpha;
        for (var i = 0; i < 3; i++)
        {
            var scale = axis.LengthSquared();
            if (scale < 1e-6f) return default;
            axis /= MathF.Sqrt(scale);
            axis = red * axis.X + green * axis.Y + blue * axis.Z + alpha * axis.W;
        }

        var length = axis.Length();
        return length < 1e-6f ? default : axis / length;
    }

    [MethodImpl(CompiledAtOnce)]
    private static (Vector4 From, Vector4 To) ends(ReadOnlySpan<Vector4> pixels, Vector4 mean, Vector4 axis)
    {
        float low = 0, high = 0;
        foreach (var pixel in pixels)
        {
            var along = Vector4.Dot(pixel - mean, axis);
            low = MathF.Min(low, along);
            high = MathF.Max(high, along);
        }

        return (Vector4.Clamp(mean + axis * low, default, new(255)), Vector4.Clamp(mean + axis * high, default, new(255)));
    }

    [MethodImpl(CompiledAtOnce)]
    private static (Vector4 From, Vector4 To) colourLine(ReadOnlySpan<Vector4> pixels, Vector4 mean, Vector4 size)
    {
        Span<Vector4> colours = stackalloc Vector4[BlockPixels];
        for (var i = 0; i < BlockPixels; i++) colours[i] = pixels[i] with { W = 0 };
        mean.W = size.W = 0;
        return ends(colours, mean, mainAxis(colours, mean, size));
    }

    /// <summary>Kind 6: one line through all channels, in 16 steps.</summary>
    [MethodImpl(CompiledAtOnce)]
    private static float packTogether(ReadOnlySpan<Vector4> pixels, Vector4 mean, Vector4 size, out Bits block)
    {
        var (from, to) = ends(pixels, mean, mainAxis(pixels, mean, size));
        var (first, firstLow) = roundWithSharedBit(from);
        var (last, lastLow) = roundWithSharedBit(to);
        Span<byte> steps = stackalloc byte[BlockPixels];
        var error = chooseSteps(pixels, first, last, fineSteps, steps);
        if (steps[0] >= 8)
        {
            (first, firstLow, last, lastLow) = (last, lastLow, first, firstLow);
            flip(steps, 15);
        }

        block = new Bits(0x40, 7);
        for (var channel = 0; channel < 4; channel++)
        {
            block.add((uint)first[channel] >> 1, 7);
            block.add((uint)last[channel] >> 1, 7);
        }

        block.add(firstLow, 1);
        block.add(lastLow, 1);
        block.addSteps(steps, 4);
        return error;
    }

    /// <summary>Kinds 4 and 5: a line for the colour and another one for alpha.</summary>
    [MethodImpl(CompiledAtOnce)]
    private static float packApart(ReadOnlySpan<Vector4> pixels, Vector4 from, Vector4 to, float leastAlpha, float mostAlpha,
        bool isFineInAlpha, out Bits block)
    {
        int colourBits = isFineInAlpha ? 5 : 7, alphaBits = isFineInAlpha ? 6 : 8;
        var (first, firstCode) = round(from, colourBits);
        var (last, lastCode) = round(to, colourBits);
        var (clear, clearCode) = round(new(0, 0, 0, leastAlpha), alphaBits);
        var (solid, solidCode) = round(new(0, 0, 0, mostAlpha), alphaBits);

        Span<Vector4> channel = stackalloc Vector4[BlockPixels];
        Span<byte> colourSteps = stackalloc byte[BlockPixels], alphaSteps = stackalloc byte[BlockPixels];
        for (var i = 0; i < BlockPixels; i++) channel[i] = pixels[i] with { W = 0 };
        var error = chooseSteps(channel, first, last, coarseSteps, colourSteps);
        for (var i = 0; i < BlockPixels; i++) channel[i] = new(0, 0, 0, pixels[i].W);
        error += chooseSteps(channel, clear, solid, isFineInAlpha ? middleSteps : coarseSteps, alphaSteps);

        if (colourSteps[0] >= 2)
        {
            (firstCode, lastCode) = (lastCode, firstCode);
            flip(colourSteps, 3);
        }

        var alphaStepBits = isFineInAlpha ? 3 : 2;
        if (alphaSteps[0] >= 1 << (alphaStepBits - 1))
        {
            (clearCode, solidCode) = (solidCode, clearCode);
            flip(alphaSteps, (1 << alphaStepBits) - 1);
        }

        // Behind the kind stand two bits, or three, for variants that aren't used.
        block = isFineInAlpha ? new Bits(0x10, 8) : new Bits(0x20, 8);
        for (var i = 0; i < 3; i++)
        {
            block.add((uint)firstCode[i], colourBits);
            block.add((uint)lastCode[i], colourBits);
        }

        block.add((uint)clearCode.W, alphaBits);
        block.add((uint)solidCode.W, alphaBits);
        block.addSteps(colourSteps, 2);
        block.addSteps(alphaSteps, alphaStepBits);
        return error;
    }

    /// <summary>The nearest colour whose four channels are all even or all odd, as the format wants it.</summary>
    private static (Vector4 Colour, uint LowBit) roundWithSharedBit(Vector4 colour)
    {
        var even = Vector4.Min(Vector4.Round(colour / 2) * 2, new(254));
        var odd = Vector4.Clamp(Vector4.Round((colour - Vector4.One) / 2) * 2 + Vector4.One, Vector4.One, new(255));
        // What is clear or solid stays so, whatever it costs the colour.
        if (colour.W > 254.5f) return (odd, 1);
        if (colour.W < 0.5f) return (even, 0);
        return Vector4.DistanceSquared(even, colour) <= Vector4.DistanceSquared(odd, colour) ? (even, 0u) : (odd, 1u);
    }

    private static (Vector4 Colour, Vector4 Code) round(Vector4 colour, int bits)
    {
        var code = Vector4.Round(colour * (((1 << bits) - 1) / 255f));
        // The device repeats the high bits below the low ones.
        return (new(widen(code.X, bits), widen(code.Y, bits), widen(code.Z, bits), widen(code.W, bits)), code);
    }

    private static float widen(float code, int bits) => ((int)code << (8 - bits)) | ((int)code >> (2 * bits - 8));

    [MethodImpl(CompiledAtOnce)]
    private static float chooseSteps(ReadOnlySpan<Vector4> pixels, Vector4 from, Vector4 to, ReadOnlySpan<byte> table, Span<byte> steps)
    {
        var line = to - from;
        var length = line.LengthSquared();
        var scale = length == 0 ? 0 : (table.Length - 1) / length;
        var error = 0f;
        for (var i = 0; i < BlockPixels; i++)
        {
            var step = Math.Clamp((int)(Vector4.Dot(pixels[i] - from, line) * scale + 0.5f), 0, table.Length - 1);
            steps[i] = (byte)step;
            error += Vector4.DistanceSquared(pixels[i], from + line * (table[step] / 64f));
        }

        return error;
    }

    private static void flip(Span<byte> steps, int last)
    {
        foreach (ref var step in steps) step = (byte)(last - step);
    }

    /// <summary>A block as it is written, from the lowest bit up.</summary>
    private struct Bits(uint kind, int count)
    {
        private UInt128 value = kind;
        private int count = count;

        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public void add(uint part, int bits)
        {
            value |= (UInt128)part << count;
            count += bits;
        }

        /// <summary>The first step's highest bit is 0 by agreement and takes no room.</summary>
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public void addSteps(ReadOnlySpan<byte> steps, int bits)
        {
            ulong all = steps[0];
            var at = bits - 1;
            for (var i = 1; i < BlockPixels; i++, at += bits) all |= (ulong)steps[i] << at;
            value |= (UInt128)all << count;
            count += at;
        }

        public readonly void write(Span<byte> target) => BinaryPrimitives.WriteUInt128LittleEndian(target, value);
    }
}
