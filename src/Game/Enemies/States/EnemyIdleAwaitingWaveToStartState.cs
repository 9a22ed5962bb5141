/*
 * Holds an enemy until the primary wave given by withTriggerSpawningWave starts. Entering
 * subscribes to that wave's start and makes the unit unattackable; the callback then picks a path,
 * counts the unit into the wave and sends it off. Wave and path must be set before execution, and
 * resetInternalState clears both.
 */
namespace Redoubt;

/// <summary>Sleeps out of harm's way until a certain wave starts, and then sets out with it.</summary>
public sealed class EnemyIdleAwaitingWaveToStartState : IdleState
{
    private readonly Action<EnemySpawner> onTriggerWaveStartedAction;
    private SpawningWave? triggerSpawningWave;
    private IPath? ownPath;

    /// <summary>
    /// An own path goes before a random one of the starting spawner. If there is neither, the unit
    /// sleeps on.
    /// </summary>
    public EnemyIdleAwaitingWaveToStartState()
    {
        onTriggerWaveStartedAction = spawner =>
        {
            if ((ownPath ?? spawner.getRandomPath()) is { } path) startMovingDownPath(path);
        };
    }

    private EnemyUnit EnemyUnit => field ??= UnitSceneObject.getComponent<EnemyUnit>()!;

    private static EnemyWaveSpawnManager Waves => EnemyWaveSpawnManager.Instance;

    public EnemyIdleAwaitingWaveToStartState withTriggerSpawningWave(SpawningWave? spawningWave)
    {
        triggerSpawningWave = spawningWave;
        return this;
    }

    /// <param name="path">None for one of the spawner that starts the wave.</param>
    public EnemyIdleAwaitingWaveToStartState withOwnPath(IPath? path)
    {
        ownPath = path;
        return this;
    }

    public override bool isValidForExecution()
    {
        if (!base.isValidForExecution()) return false;
        // Entering and leaving both look up the callback by this wave, so the state must not run
        // without it.
        if (triggerSpawningWave is not null) return true;
        EnemyUnit.logError("Trigger spawning wave must be provided");
        return false;
    }

    public override void resetInternalState()
    {
        base.resetInternalState();
        (triggerSpawningWave, ownPath) = (null, null);
    }

    public override void onStateEnter()
    {
        base.onStateEnter();
        Waves.getPrimarySpawningWaveStartCallback(triggerSpawningWave!).add(onTriggerWaveStartedAction);
        EnemyUnit.forceCannotBeAttacked();
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        // Needs the same wave as onStateEnter, so the field must not be changed or reset while the
        // state runs.
        Waves.getPrimarySpawningWaveStartCallback(triggerSpawningWave!).remove(onTriggerWaveStartedAction);
    }

    private void startMovingDownPath(IPath path)
    {
        // The wave is over only when this one is dead, too.
        EnemyUnit.SceneObject.Tag = GlobalTags.IN_PRIMARY_WAVE;
        EnemyUnitManager.Instance.NumberOfAlivePrimaryWaveEnemies++;
        EnemyUnit.playSpawnAudio();
        if (EnemyUnit.getComponent<EnemyBossUnitEventController>() is { SendSpawnEventOnStart: false } boss) boss.onBossSpawned();

        // Takes back what onStateEnter did, before the unit walks into the battle.
        EnemyUnit.forceCanBeAttacked();
        EnemyUnit.moveAlongPathFromSpawnPoint(path);
    }
}
