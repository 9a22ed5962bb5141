namespace Redoubt;

/// <summary>For an enemy that is on the battlefield from the start: it sleeps there until its wave comes.</summary>
public sealed class SetEnemyIdleUntilWaveStarts : CompRefEnhancedBehaviour
{
    public bool isPrimaryWaveEnemy = true;

    /// <summary>Degrees.</summary>
    public float idleRotationAngle = 135;

    /// <summary>It is announced when it sets out.</summary>
    public bool triggerSpawnProcessingOnStartMoving = true;

    public bool discoverOnIdleExit = true;

    /// <summary>No repetition of another wave.</summary>
    public SpawningWave? SpawningWave { get; set; }

    /// <summary>None for one of the wave's own paths.</summary>
    public IPath? Path { get; set; }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        var enemy = (EnemyUnit)Unit!;
        enemy.CurrentAngleAroundYAxis = idleRotationAngle;
        var sleep = enemy.UnitPrimaryStateManager!.getStateInstance<EnemyIdleAwaitingWaveToStartState>()
            .withTriggerSpawningWave(SpawningWave).withPrimaryEnemy(isPrimaryWaveEnemy).withOwnPath(Path);
        if (triggerSpawnProcessingOnStartMoving) sleep.withTreatStartMovingAsSpawnEvent();
        if (discoverOnIdleExit)
        {
            sleep.withStateExitCallback(_ =>
            {
                // Its sleep also ends when the player leaves the battle.
                if (enemy.IsActiveAndEnabled) EnemyUnitManager.discover(enemy);
            });
        }

        sleep.executeImmediately();
    }
}
