/*
 * Checks flight times, landing and ground glow of a projectile, stepping frames up to just before
 * and just after the computed moment. The shell writes into the test's own event list, so an empty
 * list means that it has not landed.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Tests.Units;

public sealed class ProjectileTests : UnitTest
{
    private readonly Shell shell;

    public ProjectileTests()
    {
        shell = new SceneObject("Shell").add<Shell>();
        shell.Events = Events;
    }

    private static Template Glow { get; } = Template.define("Tests/Glow", glow => glow.add<LightDecalEffect>());

    [Fact]
    public void aShellFliesAnArcAndLandsOnItsTarget()
    {
        var target = new Vector3(20, 0, 0);
        // Gravity is 13. At 45 degrees the arc rises 20 over the distance, plus 10 of height: the
        // root of 2 * 30 / 13 is about 2.15 seconds.
        var expected = MathF.Sqrt(2 * 30 / 13f);
        Assert.Equal(expected, shell.calculateFlightProperties(new(0, 10, 0), target, 45).FlightTime, 0.001f);

        shell.fire(new(0, 10, 0), target, 45);
        runFrames(50);
        Assert.InRange(shell.Position.Y, 11, 15);
        Time.TimeScale = 0;
        var held = shell.Position;
        runFrames(50);
        Assert.Equal(held, shell.Position);
        Time.TimeScale = 1;
        // Stops on the last whole frame before landing, 107 in all. Frames at time scale 0 don't
        // count.
        runFrames((int)(expected / FrameTime) - 50);
        Assert.Equal("", takeEvents());
        runFrames(2);
        Assert.Equal("landed", takeEvents());
        Assert.Equal(target, shell.Position);
    }

    [Fact]
    public void aBombFallsItsDistance()
    {
        shell.Position = new(0, 6.5f, 0);
        // The fall lasts the root of 2 * 6.5 / 13, one second or 50 frames.
        shell.drop(new(2, 0, 0), 6.5f, new(2, 0, 0));
        runFrames(49);
        Assert.Equal("", takeEvents());
        runFrames(2);
        Assert.Equal("landed", takeEvents());
    }

    [Fact]
    public void aShotThatCantReachItsTargetLandsAtOnce()
    {
        // Aimed down at 45 degrees, the line passes 9 units below the target, so no flight time
        // exists.
        shell.fire(new(0, 1, 0), new(10, 0, 0), -45);
        runFrames(2);
        Assert.Equal("landed", takeEvents());
        Assert.Equal(new(10, 0, 0), shell.Position);
    }

    [Fact]
    public void theGroundGlowsUntilTheShellLandsOrLeaves()
    {
        shell.groundGlowEffectTemplate = Glow;
        shell.fire(new(0, 1, 0), new(5, 0, 0), 10);
        Assert.Null(findGlow());
        while (findGlow() is null) runFrames();
        var first = findGlow()!.LocalScale.X;
        runFrames(3);
        Assert.InRange(findGlow()!.LocalScale.X, first + 0.05f, 1);
        // Released in flight, the shell takes its glow along without landing.
        shell.onRelease();
        runFrames(2);
        Assert.Null(findGlow());
        Assert.Equal("", takeEvents());
    }

    private static LightDecalEffect? findGlow() => Scenes.findFirst<LightDecalEffect>(includeInactive: false);

    private sealed class Shell : Projectile
    {
        public List<string> Events { get; set; } = [];

        protected override void onImpact()
        {
            base.onImpact();
            Events.Add("landed");
        }
    }
}
