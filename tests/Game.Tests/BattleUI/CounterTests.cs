/*
 * Checks the health, credits and wave counters of the battle display against the values they are
 * fed. Each test puts a counter component on a holder whose child carries the text label, changes
 * the health, the credits or the wave, lets time pass, and reads text, colour, scale or bar
 * filling.
 */
using Redoubt.Engine;
using Redoubt.Tests.Waves;

namespace Redoubt.Tests.BattleUI;

/// <summary>What the player keeps an eye on in a battle.</summary>
public sealed class CounterTests : WaveTest
{
    [Theory]
    [InlineData(1, "100%", 1)]
    [InlineData(0.75f, "75%", 0.75f)]
    [InlineData(0.5f, "50%", 0.5f)]
    [InlineData(0.1f, "10%", 0.1f)]
    [InlineData(-1, "0%", 0)]
    public void healthHasANumberAndAColour(float fraction, string text, float green)
    {
        var (holder, label) = addLabel();
        var gauge = holder.addChild("Gauge").add<Image>();
        // Green is 1, 0.5 and 0 at full, half and zero health, so the colour blended between them
        // has a green equal to the fraction: 0.75 lies midway between 1 and 0.5. A fraction of -1
        // is treated as 0.
        var health = holder.add<HUDHealth>(health =>
        {
            (health.FullHealthColour, health.HalfHealthColour, health.ZeroHealthColour) = (new(0, 1, 0), new(0, 0.5f, 0), new(0, 0, 0));
            health.Gauges = [gauge];
        });
        health.setHealthFraction(fraction);
        Assert.Equal((text, green), (label.Text, gauge.Colour.G));
        Assert.Equal(green, gauge.FillAmount);
    }

    [Fact]
    public void creditsJumpWhenTheyGrowAndFlashWhenTheyDontSuffice()
    {
        var (holder, label) = addLabel();
        var score = new SceneObject("Score").add<ScoreManager>();
        holder.add<HUDCredits>();
        startLevel();
        runSeconds(1);
        Assert.Equal("20", label.Text);

        // A loss changes the text without enlarging the label; the gain of 100 below enlarges it,
        // and 0.3 seconds after that gain the scale is back at 1.
        score.Credits = 15;
        runSeconds(0.1f);
        Assert.Equal(("15", 1), (label.Text, label.Transform.LocalScale.X));
        score.Credits = 115;
        runSeconds(0.1f);
        Assert.Equal("115", label.Text);
        Assert.InRange(label.Transform.LocalScale.X, 1.1f, 1.2f);
        runSeconds(0.2f);
        Assert.Equal((1, 1), (label.Transform.LocalScale.X, label.Colour.G));

        // The refusal takes green out of the label for a moment: it is low after 0.05 seconds and
        // back at 1 after 0.15.
        score.onInsufficientCreditsValidationFired();
        runSeconds(0.05f);
        Assert.InRange(label.Colour.G, 0, 0.5f);
        runSeconds(0.1f);
        Assert.Equal(1, label.Colour.G);
    }

    [Fact]
    public void theWaveIsCountedAndItsBarGrowsInSteps()
    {
        var (holder, label) = addLabel();
        holder.add<HUDWaveNumber>();
        var bar = new SceneObject("Bar").add<Image>();
        bar.FillAmount = 0;
        bar.SceneObject.add<WaveProgressTracker>(tracker => (tracker.Bar, tracker.UpdateInterval) = (bar, 0.1f));
        addSpawner(wave(20, secondsBetween: 1), wave(1));
        startLevel();
        Assert.Equal("1 / 2", label.Text);

        Waves.spawnNextWave();
        runSeconds(9.9f);
        Assert.Equal(0.4f, bar.FillAmount, 0.01f);
        bar.SceneObject.Active = false;
        // The wave goes on while the bar is inactive. Twenty enemies one second apart need 19
        // seconds, but the bar is active for just 16.9 of the 21.9 that pass, so it can only be
        // full if it catches up on the 5 it missed.
        runSeconds(5);
        bar.SceneObject.Active = true;
        runSeconds(7);
        Assert.Equal(1, bar.FillAmount);
        runSeconds(2);
        Assert.Equal("2 / 2", label.Text);
    }

    private static (SceneObject Holder, TextLabel Label) addLabel()
    {
        var holder = new SceneObject("Counter");
        return (holder, holder.addChild("Text").add<TextLabel>());
    }
}
