/*
 * Checks curves and gradients against values worked out by hand, between their keys and beyond
 * them.
 */
using Xunit;

namespace Redoubt.Engine.Tests;

public class CurveTests
{
    [Theory]
    [InlineData(-1, 2)]
    [InlineData(1, 2)]
    [InlineData(2, 3)]
    [InlineData(3, 4)]
    [InlineData(9, 4)]
    public void linesRunStraightAndEndsHold(float time, float value) =>
        Assert.Equal(value, Curve.linear((1, 2), (3, 4)).evaluate(time), 5);

    [Fact]
    public void tangentsShapeTheWay()
    {
        // Flat tangents give 3t² − 2t³, here 0.1875 − 0.03125 = 0.15625.
        Assert.Equal(0.15625f, new Curve((0, 0), (1, 1)).evaluate(0.25f), 5);
        // An infinite tangent makes a step: the value stays 1 right up to the next key.
        Assert.Equal(1, new Curve(new(0, 1, 0, float.PositiveInfinity), new(1, 5)).evaluate(0.99f));
        var smooth = Curve.smooth((0, 0), (1, 1), (2, 1), (3, 5));
        // The keys never fall, so the smoothed curve must not overshoot between them either; the
        // slack is for rounding.
        for (var t = 0f; t < 3; t += 0.05f) Assert.True(smooth.evaluate(t + 0.05f) >= smooth.evaluate(t) - 1e-5f);
    }

    [Fact]
    public void gradientsMixColourAndAlphaApart()
    {
        var gradient = new Gradient([(0, Colour.Black), (1, Colour.White)], [(0, 0), (0.5f, 1), (1, 0)]);
        // Alpha has a key at 0.5, so at 0.25 it is halfway to 1 while the colour is only a quarter
        // of the way.
        Assert.Equal(new Colour(0.25f, 0.25f, 0.25f, 0.5f), gradient.evaluate(0.25f));
        Assert.Equal(new Colour(1, 1, 1, 0), gradient.evaluate(7));
    }
}
