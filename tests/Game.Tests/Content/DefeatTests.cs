/*
 * Brings a battle into some awkward state, then destroys the unit to protect and waits for the
 * debrief. The constructor starts one level with lessons switched on, and a test may load another
 * over it. Most of the tests end in loseAndSeeResults, which holds the shared checks: no new wave,
 * the right damage, a silent alarm and an empty log.
 */
using System.Numerics;
using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Engine.Tests;
using Lessons = Redoubt.Content.Tutorials;

namespace Redoubt.Tests.Content;

/// <summary>A lost battle always reaches its results, whatever was under way.</summary>
public sealed class DefeatTests : EngineTest
{
    public DefeatTests()
    {
        GameContent.define();
        Lessons.AreShown = true;
        Scenes.load(Levels.Dustwater.Name);
        runFrames(60);
    }

    private static InGameUIManager Interface => InGameUIManager.Instance;

    private static SceneManager Level => SceneManager.Instance;

    /// <summary>
    /// Looked up afresh at each use, so after another Scenes.load it is a platform of the new
    /// level.
    /// </summary>
    private static TowerPlatform Platform => PlayerUnitManager.Instance.listAllTowerPlatforms().Last();

    public override void Dispose()
    {
        // AreShown is static and would otherwise stay on for tests that run later.
        Lessons.AreShown = false;
        base.Dispose();
    }

    [Fact]
    public void beforeTheFirstWave() => loseAndSeeResults();

    [Theory]
    [InlineData(5)]
    [InlineData(450)]
    public void inTheScriptOfTheFirstMission(int frames)
    {
        Scenes.load(Levels.KarstLanding.Name);
        runFrames(frames);
        loseAndSeeResults();
    }

    [Fact]
    public void whoLeavesDuringASpecialAttackLeavesNothingBehind()
    {
        Scenes.load(Levels.FernHollow.Name);
        runFrames(60);
        // Four upgrades one after the other, the last on offer each time. The platform must be
        // interactive and hold a tower again before its menu is asked for the next.
        for (var level = 0; level < 4; level++)
        {
            Platform.deploy(Platform.TowerMenuController!.AvailableMenuActions.OfType<UnitUpgrade>().Last());
            while (Platform is not { IsInteractable: true, CurrentTower: not null }) runFrames();
        }

        Assert.True(Platform.CurrentTower!.attackSpecial(Platform.Position + Vector3.UnitX));
        // The scene changes 100 frames after the attack has begun. Two frames in the menu then
        // give anything left over the chance to complain in the log.
        runFrames(100);
        Scenes.load(SceneLoader.MAIN_MENU_SCENE);
        runFrames(2);
        Assert.Empty(Logged);
    }

    [Fact]
    public void inFastForwardWithThePauseMenuOpen()
    {
        Level.fastForwardTime(4);
        Interface.toggleMainInGameMenu();
        loseAndSeeResults();
    }

    [Fact]
    public void whileATargetIsPicked()
    {
        InputManager.Instance.switchToPickPointOnPathInputMode(static _ => { }, static () => { });
        loseAndSeeResults();
    }

    /// <param name="frames">From the moment when the lesson is due: it waits, moves the view, speaks.</param>
    [Theory]
    [InlineData(0)]
    [InlineData(20)]
    [InlineData(60)]
    [InlineData(150)]
    public void whileALessonBegins(int frames)
    {
        Platform.deploy(Platform.TowerMenuController!.AvailableMenuActions.OfType<UnitUpgrade>().First());
        while (Platform is not { IsInteractable: true, CurrentTower: not null }) runFrames();
        var waves = EnemyWaveSpawnManager.Instance;
        // The second call has to wait until a next wave is scheduled, which shows in a time above
        // zero.
        waves.tryCallNextWave();
        while (waves.ScheduledTimeUntilNextWave <= 0) runFrames();
        waves.tryCallNextWave();
        ScoreManager.Instance.Credits = 100;
        runFrames(frames);
        // With 0 frames nothing has run since the second wave was called, so the game isn't paused
        // yet. From 20 frames on the lesson has paused it, and the defeat must get through that
        // pause.
        Assert.Equal(frames > 0, Level.IsPaused);
        loseAndSeeResults();
    }

    private void loseAndSeeResults()
    {
        // Fetched before the blow, so that the same player can be checked for silence at the end.
        var alarm = Level.UnitToProtect!.healthLevelLinkedAudio!;
        Level.UnitToProtect.applyDamage(1e6f, applyCreditsIfKilled: false, showHealthBar: false);
        var wave = EnemyWaveSpawnManager.Instance.CurrentWaveNumber;
        Assert.Null(EnemyWaveSpawnManager.Instance.tryCallNextWave());
        var damage = Level.UnitToProtectTotalDamageReceived;
        // The blow of 1,000,000 counts only as far as there was health to lose.
        Assert.Equal(Level.UnitToProtect.FullHealthValue, damage);
        for (var frame = 0; !Interface.MissionDebrief!.IsComplete; frame++)
        {
            // The debrief has 1800 frames to complete, so a battle that hangs fails here instead
            // of looping for ever.
            Assert.True(frame < 60 * 30);
            runFrames();
        }

        Assert.Equal(wave, EnemyWaveSpawnManager.Instance.CurrentWaveNumber);
        Assert.False(alarm.IsPlaying);
        Assert.Empty(Logged);
    }
}
