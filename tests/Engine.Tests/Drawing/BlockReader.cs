/*
 * Decodes one pixel of a 16-byte block, so that tests can check compressed pictures without a
 * graphics device. All fields are read through one moving bit position, so the order of the reads
 * is the format itself: kind, ends of the colour range, then the steps of the 16 pixels.
 */
using System.Buffers.Binary;

namespace Redoubt.Engine.Tests;

/// <summary>Reads compressed blocks of the kinds 4 to 6 as a graphics device does.</summary>
internal static class BlockReader
{
    /// <summary>
    /// Share of the second end in 64ths, by the number of bits in a step.
    /// </summary>
    private static readonly Dictionary<int, int[]> weights = new()
    {
        [2] = [0, 21, 43, 64],
        [3] = [0, 9, 18, 27, 37, 46, 55, 64],
        [4] = [0, 4, 9, 13, 17, 21, 26, 30, 34, 38, 43, 47, 51, 55, 60, 64],
    };

    /// <summary>Red, green, blue and alpha of one of the 16 pixels.</summary>
    public static int[] read(ReadOnlySpan<byte> block, int pixel)
    {
        var bits = BinaryPrimitives.ReadUInt128LittleEndian(block);
        var at = 0;
        int take(int count)
        {
            var part = (int)((bits >> at) & ((UInt128.One << count) - 1));
            at += count;
            return part;
        }

        // The number of zero bits before the first one is the kind; the loop uses up that one as
        // well.
        var kind = 0;
        while (take(1) == 0) kind++;
        Assert.InRange(kind, 4, 6);
        // Neither swapped channels nor swapped steps are expected.
        Assert.Equal(0, kind == 6 ? 0 : take(kind == 4 ? 3 : 2));
        int colourBits = kind == 4 ? 5 : 7, alphaBits = kind == 4 ? 6 : kind == 5 ? 8 : 7;
        var ends = new int[4, 2];
        for (var i = 0; i < 8; i++) ends[i / 2, i % 2] = take(i < 6 ? colourBits : alphaBits);
        for (var end = 0; end < 2; end++)
        {
            // In kind 6 all four channels of an end share one lowest bit, so it is read once per
            // end.
            var low = kind == 6 ? take(1) : 0;
            for (var channel = 0; channel < 4; channel++)
            {
                var size = channel < 3 ? colourBits : alphaBits;
                var code = ends[channel, end];
                // Repeats the top bits at the bottom to fill 8 bits, so that 5 bits of 31 become
                // 248 | 7 = 255.
                ends[channel, end] = kind == 6 ? code * 2 + low : (code << (8 - size) | code >> (2 * size - 8)) & 255;
            }
        }

        int step(int size)
        {
            var chosen = 0;
            // Reads on after the wanted pixel, since the next steps start behind all 16. The first
            // pixel has one bit less, its top bit being 0.
            for (var i = 0; i < 16; i++)
            {
                var value = take(i == 0 ? size - 1 : size);
                if (i == pixel) chosen = value;
            }

            return weights[size][chosen];
        }

        var colourStep = step(kind == 6 ? 4 : 2);
        var alphaStep = kind == 6 ? colourStep : step(kind == 4 ? 3 : 2);
        return [.. Enumerable.Range(0, 4).Select(channel =>
        {
            var weight = channel < 3 ? colourStep : alphaStep;
            // Adding 32 rounds to nearest: from 0 to 255 at weight 21 gives 5387 >> 6 = 84.
            return (ends[channel, 0] * (64 - weight) + ends[channel, 1] * weight + 32) >> 6;
        })];
    }
}
