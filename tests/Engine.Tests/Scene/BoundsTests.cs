/*
 * Checks where a line enters the box from -1 to 1: a negative distance lies behind the start, and
 * null means a miss.
 */
namespace Redoubt.Engine.Tests;

public sealed class BoundsTests
{
    /// <summary>
    /// Distances count in lengths of the direction: from (-3, -3), two times (1, 1) reaches the
    /// corner.
    /// </summary>
    [Theory]
    [InlineData(-5, 0, 1, 0, 4f)]
    [InlineData(0, 0, 1, 0, -1f)]
    [InlineData(5, 0, 1, 0, -6f)]
    [InlineData(-5, 2, 1, 0, null)]
    [InlineData(-3, -3, 1, 1, 2f)]
    public void aLineEntersAheadOrBehindOrNotAtAll(float x, float y, float directionX, float directionY, float? distance) =>
        Assert.Equal(distance, new Bounds(new(-1), new(1)).findEntry(new(x, y, 0), new(directionX, directionY, 0)));
}
