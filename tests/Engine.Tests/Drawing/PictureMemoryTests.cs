/*
 * Checks which format a picture ends up with, as the wanted one isn't granted to every picture.
 */
namespace Redoubt.Engine.Tests.Drawing;

public sealed class PictureMemoryTests
{
    /// <summary>Single pictures, such as grounds and loading pictures, aren't drawn finer than they are shown.</summary>
    [Theory]
    [InlineData(PictureFormat.Plain, true, PictureFormat.Plain)]
    [InlineData(PictureFormat.Blocks, false, PictureFormat.Blocks)]
    [InlineData(PictureFormat.HalfSize, true, PictureFormat.HalfSize)]
    [InlineData(PictureFormat.HalfSize, false, PictureFormat.Plain)]
    public void onlyAtlasesAreSentAtHalfTheirSize(PictureFormat wanted, bool isOfAtlas, PictureFormat expected)
    {
        var picture = new Picture("Red", 8, 8, () => [.. Enumerable.Repeat((byte[])[200, 0, 0, 255], 64).SelectMany(pixel => pixel)]);
        // Having an atlas is what sets the two half-size cases apart.
        if (isOfAtlas) picture.Atlas = [picture];
        using var memory = PictureMemory.read(picture, wanted);
        Assert.Equal(expected, memory.Format);
        // Every pixel has the same colour, so scaling can't alter it. Compressed blocks hold no
        // plain pixels to compare.
        if (expected != PictureFormat.Blocks) Assert.Equal(new byte[] { 200, 0, 0, 255 }, memory.Bytes.Slice(PictureMemory.plainSize(8, 8, copy: 0), 4).ToArray());
    }
}
