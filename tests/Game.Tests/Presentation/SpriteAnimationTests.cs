/*
 * Checks how a tower's sprite animations advance, loop, turn with its angle and report their start
 * and end. A turret is built with a walking and an attacking set; tests start plays on it, run
 * frames and compare the shown sprite's name with the events gathered so far. A name such as
 * strike1.2 gives the sheet, the direction index and the frame, counted from 0. Start and exit
 * events come only from sets tagged as attacking, and takeEvents empties the list, so every check
 * sees what happened since the last one.
 */
using Redoubt.Engine;

namespace Redoubt.Tests.Presentation;

public sealed class SpriteAnimationTests : GameTest
{
    /// <summary>
    /// One step of this length moves a sheet on by one drawn frame at speed 1.
    /// </summary>
    private const float Frame = 0.125f;

    private static readonly SpriteAnimation once = new(TestSheets.create("once", 1, 4));
    private static readonly SpriteAnimation loop = new(TestSheets.create("loop", 1, 5, loops: true));
    private static readonly RotationSpriteAnimations walk = new(TestSheets.create("walk", 8, 4, loops: true));
    private static readonly RotationSpriteAnimations strike = new(TestSheets.create("strike", 8, 4, loops: true),
        AnimatorStateTags.Attacking);

    private readonly TowerSpriteAnimationManager tower;

    public SpriteAnimationTests()
    {
        // Kept inactive until both sets are assigned, so that activation finds them in place.
        var turret = new SceneObject("Turret", active: false);
        turret.add<SpriteRenderer>();
        turret.add<UpdateManager>();
        tower = turret.add<TowerSpriteAnimationManager>(t => (t.TurningAnimations, t.AttackingAnimations) = (walk, strike));
        turret.Active = true;
        tower.getAnimationStateStartCallback(AnimatorStateTags.Attacking).add(() => Events.Add("start"));
        tower.getAnimationStateExitCallback(AnimatorStateTags.Attacking).add(() => Events.Add("exit"));
    }

    private string Shown => tower.SpriteRenderer!.Sprite!.Name;

    /// <summary>
    /// Eight directions lie 45 degrees apart, so 22.6 is nearer to 45 than to 0, and 337.6 wraps
    /// round to 0. The halfway cases here land on index 0. With the first direction at 22.5, an
    /// angle of 359 is 21.5 from 337.5 but 23.5 from 22.5 and gets index 7.
    /// </summary>
    [Theory]
    [InlineData(8, 0, 22.5f, 0, 0)]
    [InlineData(8, 0, 22.6f, 45, 1)]
    [InlineData(8, 0, 337.6f, 0, 0)]
    [InlineData(8, 22.5f, 0, 22.5f, 0)]
    [InlineData(8, 22.5f, 45.1f, 67.5f, 1)]
    [InlineData(8, 22.5f, 359, 337.5f, 7)]
    [InlineData(4, 0, 45, 0, 0)]
    [InlineData(4, 0, 45.5f, 90, 1)]
    [InlineData(16, 0, 340, 337.5f, 15)]
    [InlineData(1, 0, 200, 0, 0)]
    public void theNearestDrawnDirectionIsShown(int directions, float first, float angle, float shown, int index)
    {
        var set = new RotationSpriteAnimations([.. Enumerable.Repeat(once, directions)], first);
        Assert.Equal((shown, index), (set.getQuantisedAngle(angle), set.getSpriteIndex(set.getQuantisedAngle(angle))));
    }

    [Fact]
    public void anAnimationRunsToItsEndAndTellsOnce()
    {
        tower.play(once, end => Events.Add($"{end.NormalisedPlaybackFraction}"));
        Assert.Equal("once0.0", Shown);
        runFrames(3, Frame);
        Assert.Equal(("once0.3", ""), (Shown, takeEvents()));
        // The animation stays on its last frame, and the steps past the end do not tell the
        // callback again.
        runFrames(4, Frame);
        Assert.Equal(("once0.3", "1"), (Shown, takeEvents()));

        tower.play(loop, end => Events.Add("never"));
        // Twelve steps on five frames end at frame 2. The fraction counts the shown frame as
        // played: 3 of 5 is 0.6.
        runFrames(12, Frame);
        Assert.Equal(("loop0.2", 0.6f), (Shown, tower.NormalisedPlaybackTime));
        // Playing the same animation again restarts it and drops the former callback unheard. One
        // step later frame 1 is shown, and the cut by another animation reports 2 of 5, or 0.4.
        tower.play(loop, end => Events.Add($"{end.NormalisedPlaybackFraction}"));
        runFrames(1, Frame);
        tower.play(once);
        Assert.Equal("0.4", takeEvents());
    }

    [Fact]
    public void theTagTellsOfStartAndEndButNotOfACut()
    {
        tower.playRotationAnimations(strike);
        // Walking cuts the strike short, so no exit is told.
        tower.playRotationAnimations(walk);
        Assert.Equal("start", takeEvents());

        // A tagged set ends although its sheet loops, and its end is told before the next play begins.
        tower.getAnimationStateExitCallback(AnimatorStateTags.Attacking).add(() => tower.play(once, _ => Events.Add("once")));
        tower.playRotationAnimations(strike);
        runFrames(4, Frame);
        Assert.Equal(("start exit", "once0.0"), (takeEvents(), Shown));
        runFrames(4, Frame);
        Assert.Equal("once", takeEvents());
    }

    [Fact]
    public void callbacksMayStartTheNextPlay()
    {
        tower.play(once, _ => tower.play(loop, _ => Events.Add("second")));
        // The loop begun inside the end callback must show its first frame, not be overwritten by
        // the play that is just ending.
        runFrames(4, Frame);
        Assert.Equal("loop0.0", Shown);
        tower.stop();
        Assert.Equal("second", takeEvents());

        // A moment that is skipped over still counts, once, and may set up the next one.
        int[] moments = [2, 2, 2, 2, 2, 2, 2, 2];
        tower.playRotationAnimations(strike, 1, moments, () =>
        {
            Events.Add("shot");
            tower.playRotationAnimations(strike, 1, moments, () => Events.Add("again"));
        });
        // A step of 0.25 seconds covers two frames at once and reaches frame 2. The restart inside
        // the callback begins at frame 0 with its own moment still to come, and as a cut it brings
        // no exit.
        runFrames(1, 0.25f);
        Assert.Equal(("start shot start", "strike0.0"), (takeEvents(), Shown));
        runFrames(1, 0.25f);
        Assert.Equal("again", takeEvents());
    }

    [Fact]
    public void aTurnKeepsTheProgress()
    {
        tower.OnAnimationRotationChangeCallback.add(angle => Events.Add($"{angle}"));
        tower.AngleAroundLocalYAxis = 10;
        tower.playRotationAnimations(strike);
        runFrames(2, Frame);
        // 30 is nearest to 45, so direction 1 is shown at the same frame 2, and the start is told
        // once more before the angle. A further turn to 44 stays in that direction and tells
        // nothing.
        tower.AngleAroundLocalYAxis = 30;
        Assert.Equal(("strike1.2", "start start 45"), (Shown, takeEvents()));
        tower.AngleAroundLocalYAxis = 44;
        runFrames(2, Frame);
        Assert.Equal(("strike1.3", "exit"), (Shown, takeEvents()));
    }

    [Fact]
    public void aChangedSpeedKeepsFractionsOfFrames()
    {
        tower.playRotationAnimations(walk, 2);
        tower.pauseCurrentAnimation();
        runFrames(3, Frame);
        Assert.Equal("walk0.0", Shown);
        // The value multiplies the speed of 2, giving half a frame per step, and also lifts the
        // pause. Three steps make 1.5 frames and show frame 1; the fourth makes 2, so the half
        // must not be lost.
        tower.overrideAnimationPlaybackSpeed(0.25f);
        runFrames(3, Frame);
        Assert.Equal("walk0.1", Shown);
        runFrames(1, Frame);
        Assert.Equal("walk0.2", Shown);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(-1)]
    [InlineData(float.PositiveInfinity)]
    public void impossibleSpeedsAreRefused(float speed)
    {
        tower.playRotationAnimations(walk);
        // A refused play leaves the current one running, which is why walking has moved on by a
        // frame.
        tower.playRotationAnimations(strike, speed);
        runFrames(1, Frame);
        Assert.Equal("walk0.1", Shown);
        Assert.Contains(Logged, line => line.Contains("Frame rate must be positive"));
    }

    [Fact]
    public void aTurretFiresOnlyWhileItAttacks()
    {
        tower.registerAnimatorBoolParameterChangeEventListener(AnimatorParameters.inflictingDamage, value => Events.Add($"{value}"));
        tower.playRotationAnimation();
        // The flag is false already, so the listener hears nothing. Setting it to true is told,
        // but without Attacking the walk stays.
        tower.InflictingDamage = false;
        tower.InflictingDamage = true;
        Assert.Equal(("walk0.0", "True"), (Shown, takeEvents()));
        tower.InflictingDamage = false;
        tower.Attacking = true;
        tower.InflictingDamage = true;
        Assert.Equal("strike0.0", Shown);
        // Ending the damage returns to walking by a cut, hence no exit in the events.
        tower.InflictingDamage = false;
        Assert.Equal("walk0.0", Shown);
        Assert.Equal("False True start False", takeEvents());

        // Without such an animation the tower goes on at once.
        tower.playDeactivationAnimation(end => Events.Add($"{end.NormalisedPlaybackFraction}"));
        Assert.Equal("0", takeEvents());
    }
}
