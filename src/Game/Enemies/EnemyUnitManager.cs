using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Creates the enemies of a battle and counts them. Those of primary waves are tagged: a wave is cleared when they are dead.
/// Enemies that a level's author has placed stand below its object until the battle begins.
/// </summary>
public sealed partial class EnemyUnitManager : SingletonManager
{
    private const float LongestKillDelay = 1;

    public Audio? allEnemiesDeadAudio;
    public Audio? firstEnemySpawnedAudio;

    /// <summary>Not for the first wave.</summary>
    public Audio? newWaveAudio;

    public EnemyWaveSpawnClassificationToTemplateMapping? enemyClassificationToTemplateMapping;

    /// <summary>Not in Survival.</summary>
    public bool endMissionOnBossDeath;

    private readonly List<SceneObject> taggedEnemies = [];
    private bool isBossKilled;

    public bool IsWonByDeathOfBoss => endMissionOnBossDeath && DifficultyManager.Instance.DifficultyLevel != DifficultyLevel.Survival;

    public int TotalEnemiesKilled { get; private set; }

    public Callback OnEliteUnitSpawnedCallback { get; } = new();

    public Callback OnAirUnitSpawnedCallback { get; } = new();

    public Callback OnPrimaryEnemySpawnedCallback { get; } = new();

    public int NumberOfAlivePrimaryWaveEnemies
    {
        get;
        set
        {
            field = notNegative(value);
            if (field == 0) OnAllPrimaryWaveEnemiesDeadCallback.invoke();
        }
    }

    public int TotalNumberOfAliveEnemies
    {
        get;
        set
        {
            var isFirst = field == 0 && value == 1;
            field = notNegative(value);
            if (isFirst) firstEnemySpawnedAudio?.playRandom(SceneObject);
            // Who dies before the first wave is no victory.
            if (field != 0 || EnemyWaveSpawnManager.Instance.CurrentWaveNumber <= 0) return;
            allEnemiesDeadAudio?.playRandom(SceneObject);
            OnAllEnemiesDeadCallback.invoke();
        }
    }

    public Callback OnAllEnemiesDeadCallback { get; } = new();

    public Callback OnAllPrimaryWaveEnemiesDeadCallback { get; } = new();

    public IReadOnlyList<Template>? getEnemyTemplatesForGroupKey(EnemyGroupKey enemyGroupKey) =>
        enemyClassificationToTemplateMapping?.getList(enemyGroupKey);

    /// <param name="isPrimaryInWave">The wave is over only when all of these are dead.</param>
    public EnemyUnit loadInstance(Template templateToInstantiate, Vector3 position, bool isPrimaryInWave)
    {
        var enemy = ResourceManager.Instance.loadInstance(templateToInstantiate, position).getComponent<EnemyUnit>()!;
        (enemy.AttackableTarget as TargetOfPlayerUnit)?.takeHealthOfWave();
        discover(enemy);
        if (enemy.IsAirUnit) OnAirUnitSpawnedCallback.invoke();
        enemy.SceneObject.Tag = isPrimaryInWave ? GlobalTags.IN_PRIMARY_WAVE : GlobalTags.IN_SECONDARY_WAVE;
        if (isPrimaryInWave)
        {
            NumberOfAlivePrimaryWaveEnemies++;
            OnPrimaryEnemySpawnedCallback.invoke();
            addOffScreenTracker(enemy);
        }

        TotalNumberOfAliveEnemies++;
        // Such as one from an egg that a dying enemy has still laid.
        if (isBossKilled) killSoon(enemy.SceneObject);
        return enemy;
    }

    public void registerDeath(TargetOfPlayerUnit targetOfPlayerKilled)
    {
        // In this order: the next wave may start with the first line, and then this death doesn't end the mission.
        if (targetOfPlayerKilled.SceneObject.Tag == GlobalTags.IN_PRIMARY_WAVE) NumberOfAlivePrimaryWaveEnemies--;
        TotalEnemiesKilled++;
        TotalNumberOfAliveEnemies--;
    }

    public void onEliteUnitSpawn() => OnEliteUnitSpawnedCallback.invoke();

    /// <summary>Within a second, and without credits. Sleepers too, or nobody could ever clear the level.</summary>
    public void killAllRemainingSecondaryEnemies() => killAll(GlobalTags.IN_SECONDARY_WAVE);

    public void killAllEnemies()
    {
        killAll(GlobalTags.IN_PRIMARY_WAVE);
        killAllRemainingSecondaryEnemies();
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        EnemyWaveSpawnManager.Instance.OnWaveNumberChangeCallback.add(onWaveNumberChange);
        SceneManager.Instance.OnLevelStartCallback.add(registerAndEnableEnemiesPresentOnStart);
        if (IsWonByDeathOfBoss) EnemyBossEventBroker.IfPresent?.OnBossDeadCallback.add(onBossKilled);
    }

    private int notNegative(int count)
    {
        if (count < 0) logError($"Number of enemies cannot be negative [{count}]");
        return Math.Max(0, count);
    }

    private void onWaveNumberChange(int newWaveNumber)
    {
        if (newWaveNumber >= 2) newWaveAudio?.playRandom(SceneObject);
    }

    private void registerAndEnableEnemiesPresentOnStart()
    {
        var enemies = new List<EnemyUnit>();
        SceneObject.getComponentsInChildren(enemies, includeInactive: true);
        foreach (var enemy in enemies)
        {
            enemy.SceneObject.Tag = GlobalTags.IN_SECONDARY_WAVE;
            enemy.SceneObject.setParent(null);
            enemy.SceneObject.Active = true;
            TotalNumberOfAliveEnemies++;
        }
    }

    private void onBossKilled()
    {
        isBossKilled = true;
        EnemyWaveSpawnManager.Instance.abortAllWavesAndStopSpawners();
        killAllEnemies();
    }

    private void killAll(string tag)
    {
        Scenes.findWithTag(tag, taggedEnemies);
        foreach (var enemy in taggedEnemies) killSoon(enemy);
        taggedEnemies.Clear();
    }

    private static void killSoon(SceneObject enemy) =>
        enemy.getComponent<TargetOfPlayerUnit>()?.kill(LongestKillDelay * (1 - GameRandom.value()));
}
