/*
 * Tries the arrangement of menu buttons around a unit as plain arithmetic, without a scene. One
 * test sweeps units across whole screens and checks that buttons are in view, apart and clear of
 * the unit; the other pins down the angles chosen near edges and corners. Both go through arrange,
 * which reuses one layout object, so its results hold until the next call.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Tests.BattleUI;

/// <summary>Wherever a unit stands on the screen, its menu can be used and leaves it in sight.</summary>
public sealed class UnitMenuLayoutTests
{
    private static readonly Vector2 button = new(78, 90);

    private readonly UnitMenuLayout layout = new();

    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1440, 1080)]
    [InlineData(2560, 1080)]
    public void buttonsAreInViewApartAndBesideTheirUnit(float width, float height)
    {
        foreach (var unitSize in (float[])[80, 120, 260])
            for (var count = 1; count <= 5; count++)
                for (var x = 0f; x <= width; x += 16)
                    for (var y = 0f; y <= height; y += 16)
                    {
                        arrange(count, new(x, y), unitSize, new(width, height));
                        var where = $"{count} buttons around ({x}, {y}), which is {unitSize} wide";
                        var places = layout.Places.Select(place => place + layout.Offset).ToArray();
                        Assert.Equal(count, places.Length);
                        for (var i = 0; i < count; i++)
                        {
                            var onScreen = places[i] + new Vector2(x, y);
                            // Half a button is 39 by 45, so it may stick out by less than one
                            // pixel.
                            Assert.True(onScreen.X > 38 && onScreen.X < width - 38 && onScreen.Y > 44 && onScreen.Y < height - 44, where);
                            for (var j = 0; j < i; j++) Assert.True(Vector2.Distance(places[i], places[j]) > 66, where);
                            // The middle of the unit stays free.
                            Assert.True(places[i].Length() > 33 + unitSize / 4, where);
                        }
                    }
    }

    [Fact]
    public void arrangementsFollowTheEdges()
    {
        Assert.Equal("0 90 180 270", describe(4, new(960, 540)));
        Assert.Equal("0 90 180", describe(3, new(90, 540)));
        Assert.Equal("0 180 270", describe(3, new(1830, 540)));
        Assert.Equal("0 90 270", describe(3, new(960, 90)));
        Assert.Equal("90 180 270", describe(3, new(960, 990)));
        Assert.Equal("90 135 180", describe(3, new(60, 1020)));
        // A single one points inwards everywhere.
        Assert.Equal("90 270 0 180", string.Join(' ', describe(1, new(10, 540)), describe(1, new(1910, 540)), describe(1, new(960, 10)),
            describe(1, new(960, 1070))));
    }

    private string describe(int count, Vector2 unit)
    {
        arrange(count, unit, 120, new(1920, 1080));
        // X comes before Y in Atan2, so 0 points up and angles run clockwise: (1, 0) gives 90.
        // Adding 360 before the remainder turns -90 into 270.
        return string.Join(' ', layout.Places.Select(place =>
            MathF.Round(float.RadiansToDegrees(MathF.Atan2(place.X, place.Y)) + 360) % 360));
    }

    /// <summary>
    /// Everything is relative to the unit: its box is centred on zero, and the screen is shifted by
    /// its position. For a unit at (90, 540) the screen begins at (-90, -540).
    /// </summary>
    private void arrange(int count, Vector2 unit, float unitSize, Vector2 screen) =>
        layout.arrange(count, button, new(new(-unitSize / 2), new(unitSize)), new(-unit, screen));
}
