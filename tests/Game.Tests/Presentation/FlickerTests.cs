/*
 * Tests two components that change an image over time: one dims its alpha for moments, the other
 * pulses its colour. Each is added while the sign is inactive and starts when the sign is switched
 * on.
 */
using Redoubt.Engine;

namespace Redoubt.Tests.Presentation;

public sealed class FlickerTests : GameTest
{
    private readonly SceneObject sign;
    private readonly Image image;

    public FlickerTests()
    {
        sign = new("Sign", active: false);
        image = sign.add<Image>();
    }

    [Fact]
    public void aFlickerDimsForMoments()
    {
        var flicker = sign.add<GraphicFlicker>();
        sign.Active = true;
        runFrames(9);
        Assert.Equal(1, image.Colour.A);
        var (least, most, dimFrames) = (1f, 0f, 0);
        for (var frame = 0; frame < 1000; frame++)
        {
            runFrames();
            (least, most) = (MathF.Min(least, image.Colour.A), MathF.Max(most, image.Colour.A));
            // Dim frames must make up between 5 and 50 per cent of the thousand.
            if (image.Colour.A < 0.3f) dimFrames++;
        }

        Assert.InRange(least, 0, 0.3f);
        Assert.Equal(1, most, 0.01f);
        Assert.InRange(dimFrames, 50, 500);

        // Switched off, the flicker leaves the alpha where it is.
        flicker.Enabled = false;
        var alpha = image.Colour.A;
        runFrames(100);
        Assert.Equal(alpha, image.Colour.A);
        flicker.Enabled = true;
        Assert.Equal(0, bytesAllocatedBy(() => runFrames(100)));
    }

    [Fact]
    public void aPulseGivesTheColourBack()
    {
        image.Colour = new(1, 0, 0);
        var pulse = sign.add<GraphicColourPulse>(pulse => pulse.pulseColour = new(0, 0, 1));
        sign.Active = true;
        for (var frame = 0; image.Colour.B < 0.5f; frame++)
        {
            // Keeps the loop from running forever if the pulse never gets half way to blue.
            Assert.True(frame < 100);
            runFrames();
        }

        // Stopped in mid-pulse, it must restore the exact colour from before.
        pulse.Enabled = false;
        Assert.Equal(new Colour(1, 0, 0), image.Colour);
    }
}
