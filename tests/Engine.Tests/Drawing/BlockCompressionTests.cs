/*
 * Compresses small painted pictures and reads them back pixel by pixel with BlockReader. Each kind
 * of picture has its own limit for how far a channel may be off, from 0 for empty pixels to 8
 * where hard edges cross a block.
 */
namespace Redoubt.Engine.Tests;

public class BlockCompressionTests
{
    [Fact]
    public void pixelsComeBackAsTheyWere()
    {
        // What battles are full of, and how far a channel may be off.
        check("nothing", (_, _) => (0, 0, 0, 0), 0);
        check("solid", (_, _) => (123, 45, 200, 255), 1);
        check("dark gradient", (x, y) => (x + y, x, 3 + y, 255), 2);
        check("light without alpha", (x, y) => (x * 14, x * 7 + 1, x * 2, 0), 3);
        check("soft shadow", (x, y) => (0, 0, 0, x * 5 + y * 3), 3);
        // Three unlike colours share each block of 4 by 4, though a block blends between two ends,
        // hence the wider limit.
        check("outline", (x, _) => x % 4 == 0 ? (0, 0, 0, 0) : x % 4 == 1 ? (8, 8, 8, 255) : (190, 150, 90, 255), 8);
        check("lamp at an edge", (x, _) => x % 4 < 2 ? (200, 120, 20, 0) : (40, 40, 40, 255), 8);
    }

    private static void check(string name, Func<int, int, (int Red, int Green, int Blue, int Alpha)> paint, int mostWrong)
    {
        // The size is no multiple of 4.
        const int width = 14, height = 10;
        var pixels = new byte[width * height * 4];
        for (var i = 0; i < width * height; i++)
        {
            var (red, green, blue, alpha) = paint(i % width, i / width);
            ((ReadOnlySpan<byte>)[(byte)red, (byte)green, (byte)blue, (byte)alpha]).CopyTo(pixels.AsSpan(i * 4));
        }

        var blocks = new byte[BlockCompression.size(width, height)];
        BlockCompression.compress(pixels, width, height, blocks);
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
            {
                // Blocks lie row by row with 16 bytes each. Pixel 13, 9 is in block 2 * 4 + 3 =
                // 11, at byte 176, and is number 1 + 1 * 4 = 5 within it.
                var block = blocks.AsSpan((y / 4 * ((width + 3) / 4) + x / 4) * 16, 16);
                var shown = BlockReader.read(block, x % 4 + y % 4 * 4);
                for (var channel = 0; channel < 4; channel++)
                {
                    var wanted = pixels[(y * width + x) * 4 + channel];
                    Assert.True(Math.Abs(shown[channel] - wanted) <= mostWrong,
                        $"{name}: channel {channel} at {x}, {y} is {shown[channel]}, not {wanted}");
                }
            }
    }
}
