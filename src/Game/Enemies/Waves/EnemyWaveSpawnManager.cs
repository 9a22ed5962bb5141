using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Runs the mission's waves, one after another, until none is left and nobody lives. The spawners stand below its object.
/// </summary>
public sealed partial class EnemyWaveSpawnManager : SingletonManager
{
    private const int ExperiencePointsPerWaveSurvived = 100;

    public NextWaveSpawnTrigger nextWaveSpawnTrigger;

    /// <summary>By how much the health of enemies grows from wave to wave, as a part of that in the first one.</summary>
    public float growthOfHealth;

    public float survivalGrowthOfHealth;

    private readonly List<EnemyPrimaryWaveSpawner> enemyPrimarySpawners = [];
    private readonly List<EnemySecondaryWaveSpawner> enemySecondarySpawners = [];
    private readonly Action<EnemyWaveSpawner, int> onPrimaryWaveSpawningCompleteAction;
    private bool isStartingWave;

    public EnemyWaveSpawnManager() => onPrimaryWaveSpawningCompleteAction = onPrimaryWaveSpawningComplete;

    /// <summary>Counted from 1; 0 before the first.</summary>
    public int CurrentWaveNumber { get; private set; }

    /// <summary>What the health of enemies that come now is multiplied by.</summary>
    public float Toughness => getToughness(CurrentWaveNumber);

    public int TotalWaveCount { get; private set; }

    /// <summary>The spawners of the chosen mission mode are in place, and the waves are counted.</summary>
    public bool IsInitialised { get; private set; }

    public Callback OnInitialisedCallback { get; } = new();

    /// <summary>A spawner has brought out all that it has.</summary>
    public Callback OnFinalPrimaryEnemySpawnedCallback { get; } = new();

    /// <summary>Nobody will come after the current wave.</summary>
    public bool IsLastWave => tryGetNextPrimaryWaveThatCanBeSpawned(CurrentWaveNumber + 1) is null;

    public int WavesSurvived => SceneManager.Instance.IsMissionComplete ? CurrentWaveNumber : Math.Max(0, CurrentWaveNumber - 1);

    public int TotalExperiencePointsEarnedFromWavesCompleted => WavesSurvived * ExperiencePointsPerWaveSurvived;

    /// <summary>Handlers get the number of a wave that has just started.</summary>
    public Callback<int> OnWaveNumberChangeCallback { get; } = new();

    public Callback OnFirstWaveStartCallback { get; } = new();

    private bool IsPrimaryWaveInProgress
    {
        get
        {
            foreach (var spawner in enemyPrimarySpawners)
                if (spawner.IsWaveInProgress) return true;
            return isStartingWave;
        }
    }

    /// <summary>What the health of those who come with the wave is multiplied by.</summary>
    public float getToughness(int waveNumber) => 1 + Math.Max(0, waveNumber - 1)
        * (DifficultyManager.Instance.DifficultyLevel == DifficultyLevel.Survival ? survivalGrowthOfHealth : growthOfHealth);

    public int getTotalPrimaryEnemiesInWave(int waveNumber)
    {
        var total = 0;
        foreach (var spawner in enemyPrimarySpawners) total += spawner.getTotalEnemiesInWave(waveNumber);
        return total;
    }

    /// <param name="expectedWaveNumber">
    /// For those who decide now and call later: nothing happens when the wave has started meanwhile.
    /// </param>
    public void spawnNextWave(int? expectedWaveNumber = null)
    {
        // Who comes now would count as a wave survived.
        if (SceneManager.Instance.IsMissionFailed) return;
        if (expectedWaveNumber is { } expected && expected != CurrentWaveNumber + 1) return;
        if (tryGetNextPrimaryWaveThatCanBeSpawned(CurrentWaveNumber + 1) is not { } waveNumber) return;
        AnalyticsController.onWaveStart(waveNumber, DifficultyManager.Instance.MissionMode);
        invokeWaveStartCallbacks(waveNumber);
        spawnWave(waveNumber);
    }

    /// <summary>Nobody comes any more.</summary>
    public void abortAllWavesAndStopSpawners()
    {
        stopCountdown();
        stopDisplayingNextWaveVisualisations();
        foreach (var spawner in enemyPrimarySpawners) spawner.SceneObject.Active = false;
        foreach (var spawner in enemySecondarySpawners) spawner.SceneObject.Active = false;
        goOnWhenWaveIsCleared();
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        EnemyUnitManager.Instance.OnAllPrimaryWaveEnemiesDeadCallback.add(goOnWhenWaveIsCleared);
        EnemyUnitManager.Instance.OnAllEnemiesDeadCallback.add(goOnWhenWaveIsCleared);
        enableSpawners();
        IsInitialised = true;
        OnInitialisedCallback.invoke();
    }

    private void enableSpawners()
    {
        var spawners = new List<EnemySpawner>();
        SceneObject.getComponentsInChildren(spawners, includeInactive: true);
        foreach (var spawner in spawners)
        {
            var takesPart = canTakePart(spawner);
            spawner.SceneObject.Active = takesPart;
            if (!takesPart) continue;
            if (spawner is EnemyPrimaryWaveSpawner primary) enemyPrimarySpawners.Add(primary);
            else if (spawner is EnemySecondaryWaveSpawner secondary) enemySecondarySpawners.Add(secondary);
        }

        TotalWaveCount = enemyPrimarySpawners.Select(spawner => spawner.TotalNumberOfWaves).DefaultIfEmpty().Max();
    }

    private bool canTakePart(EnemySpawner spawner)
    {
        if (spawner.SceneObject.Parent is { ActiveInHierarchy: false }) return false;
        if (spawner.SceneObject.getComponentInChildren<MissionModeMask>(includeInactive: true) is not { } mask)
        {
            logError($"No mission mode mask on [{spawner.Name}] ignoring");
            return false;
        }

        if ((mask.MissionModes & DifficultyManager.Instance.MissionMode) == 0) return false;
        if (spawner.DoesHaveAtLeastOneAvailablePath) return true;
        logError($"No path for [{spawner.Name}] ignoring");
        return false;
    }

    private int? tryGetNextPrimaryWaveThatCanBeSpawned(int firstWaveToCheck)
    {
        for (var waveNumber = firstWaveToCheck; waveNumber <= TotalWaveCount; waveNumber++)
            foreach (var spawner in enemyPrimarySpawners)
                if (spawner.canSpawnWave(waveNumber)) return waveNumber;
        return null;
    }

    private void spawnWave(int waveNumber)
    {
        // First: a wave that comes all at once starts the next countdown in here.
        stopCountdown();
        stopDisplayingNextWaveVisualisations();
        CurrentWaveNumber = waveNumber;
        OnFirstWaveStartCallback.invokeOnce();
        isStartingWave = true;
        foreach (var spawner in enemyPrimarySpawners)
            if (spawner.canSpawnWave(waveNumber)) spawner.spawnWave(waveNumber, onPrimaryWaveSpawningCompleteAction);
        foreach (var spawner in enemySecondarySpawners)
        {
            spawner.abortCurrentWave();
            if (spawner.canSpawnWave(waveNumber)) spawner.spawnWave(waveNumber);
        }

        isStartingWave = false;
        OnWaveNumberChangeCallback.invoke(waveNumber);
        if (CurrentWaveNumber == waveNumber && !IsPrimaryWaveInProgress) onWaveSpawned();
    }

    private void onPrimaryWaveSpawningComplete(EnemyWaveSpawner spawner, int waveNumber)
    {
        if (waveNumber == spawner.TotalNumberOfWaves) OnFinalPrimaryEnemySpawnedCallback.invoke();
        if (!IsPrimaryWaveInProgress) onWaveSpawned();
    }

    /// <summary>The last enemy of the wave has come.</summary>
    private void onWaveSpawned()
    {
        if (IsLastWave)
        {
            foreach (var spawner in enemySecondarySpawners) spawner.abortCurrentWave();
        }
        else if (!SceneManager.Instance.IsMissionFailed)
        {
            if (nextWaveSpawnTrigger == NextWaveSpawnTrigger.LastEnemySpawned) startCountdown(CurrentWaveNumber + 1);
            displayAllNextWaveVisualisations(CurrentWaveNumber + 1, ScheduledTimeUntilNextWave);
        }

        // All may have died before, or nobody came at all.
        goOnWhenWaveIsCleared();
    }

    /// <summary>
    /// Asked whenever the last enemy falls and whenever the last one has come, as either may happen first. A death lowers the
    /// count of primary enemies before that of all: a wave started by it is under way when nobody else is left.
    /// </summary>
    private void goOnWhenWaveIsCleared()
    {
        if (CurrentWaveNumber == 0 || IsPrimaryWaveInProgress || SceneManager.Instance.IsMissionComplete) return;
        var isCleared = EnemyUnitManager.Instance.NumberOfAlivePrimaryWaveEnemies == 0;
        if (!IsLastWave)
        {
            if (isCleared && nextWaveSpawnTrigger == NextWaveSpawnTrigger.LastEnemyDead) spawnNextWave();
            return;
        }

        if (EnemyUnitManager.Instance.TotalNumberOfAliveEnemies == 0) SceneManager.Instance.onLevelCompleted();
        else if (isCleared) EnemyUnitManager.Instance.killAllRemainingSecondaryEnemies();
    }
}
