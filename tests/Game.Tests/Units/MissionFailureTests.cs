/*
 * Checks that a battle is decided once, by whichever comes first: the loss of the protected target
 * or the completed level. The constructor makes that target known to the SceneManager, and the
 * test then plays both events in either order.
 */
using Redoubt.Engine;

namespace Redoubt.Tests.Units;

public sealed class MissionFailureTests : UnitTest
{
    private readonly SceneManager level;
    private readonly TargetOfEnemyUnit protectedTarget;

    public MissionFailureTests()
    {
        level = SceneManager.Instance;
        // Stays inactive until its components are complete and its health is set.
        var centre = new SceneObject("Command centre", active: false);
        centre.add<SpriteRenderer>();
        centre.add<UpdateManager>();
        centre.add<TestUnit>();
        protectedTarget = centre.add<TargetOfEnemyUnit>(target => target.baseHealth = 10);
        centre.add<TestStateManager>();
        centre.add<TestAnimationManager>();
        centre.Active = true;
        level.UnitToProtect = protectedTarget;
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void lossOfTheCommandCentreEndsTheBattleUnlessItIsWon(bool isWonBefore)
    {
        runFrames(2);
        protectedTarget.applyDamage(3, applyCreditsIfKilled: false, showHealthBar: false);
        if (isWonBefore) level.onLevelCompleted();

        protectedTarget.applyDamage(100, applyCreditsIfKilled: false, showHealthBar: false);
        // After the loss, completing the level must no longer count as a win.
        if (!isWonBefore) level.onLevelCompleted();
        Assert.Equal(isWonBefore, level.IsMissionComplete);
        runFrames(70);
        // The pause follows the loss with a delay that ends between 70 and 80 frames.
        Assert.False(level.IsPaused);
        runFrames(10);
        Assert.Equal(!isWonBefore, level.IsPaused);
        // A failed mission stays paused in spite of this call.
        level.unPause();
        Assert.Equal((!isWonBefore, !isWonBefore), (level.IsMissionFailed, level.IsPaused));
    }
}
