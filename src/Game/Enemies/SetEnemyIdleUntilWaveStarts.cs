namespace Redoubt;

/// <summary>For an enemy that is on the battlefield from the start: it sleeps there until its wave comes.</summary>
public sealed class SetEnemyIdleUntilWaveStarts : CompRefEnhancedBehaviour
{
    /// <summary>Degrees.</summary>
    private const float IdleRotationAngle = 135;

    /// <summary>No repetition of another wave.</summary>
    public SpawningWave? SpawningWave { get; set; }

    /// <summary>None for one of the wave's own paths.</summary>
    public IPath? Path { get; set; }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        var enemy = (EnemyUnit)Unit!;
        enemy.CurrentAngleAroundYAxis = IdleRotationAngle;
        var sleep = enemy.UnitPrimaryStateManager!.getStateInstance<EnemyIdleAwaitingWaveToStartState>()
            .withTriggerSpawningWave(SpawningWave).withOwnPath(Path);
        sleep.OnStateExitCallback.add(_ =>
        {
            // Its sleep also ends when the player leaves the battle.
            if (enemy.IsActiveAndEnabled) EnemyUnitManager.discover(enemy);
        });

        sleep.executeImmediately();
    }
}
