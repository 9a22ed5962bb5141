/*
 * Watches a mission from its first activation until it is won or lost, and puts the outcome into
 * one line. A routine looks at the battle twice per scaled second and keeps the lowest health and,
 * for each wave, how far it got and how low the centre fell; destroyed towers are counted by a
 * callback instead. The lists for waves share one index, the wave number less one. describe can be
 * called while the mission is still open, but only after the first activation, which finds the
 * debrief.
 */
using System.Globalization;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>How a player made of code has fared in a mission. The same seed gives the same numbers.</summary>
public sealed class MissionReport : EnhancedBehaviour, IRunResult
{
    /// <summary>
    /// Scaled seconds between two looks. A dip in health that is over before the next look is not
    /// recorded.
    /// </summary>
    private const float Interval = 0.5f;

    /// <summary>
    /// Filled and emptied again at each look, to spare a new list.
    /// </summary>
    private readonly List<SceneObject> walkers = [];

    /// <summary>The wave with which each enemy on the field came.</summary>
    private Dictionary<SceneObject, int> arrivals = [];
    /// <summary>
    /// Filled during a look, then swapped with arrivals.
    /// </summary>
    private Dictionary<SceneObject, int> nextArrivals = [];

    /// <summary>How far along its way each wave got.</summary>
    private readonly List<float> fronts = [];

    /// <summary>The lowest health of the command centre from the start of each wave to that of the next one.</summary>
    private readonly List<float> lows = [];

    /// <summary>Towers destroyed in each wave.</summary>
    private readonly List<int> losses = [];
    private float lowestHealth = 1;
    private float seconds;
    private MissionDebriefController debrief = null!;

    public string Player { get; set; } = "";

    /// <summary>Won or lost, and the score is counted.</summary>
    public bool IsOver => debrief.exists() && debrief.IsComplete;

    private static SceneManager Battle => SceneManager.Instance;

    private static EnemyWaveSpawnManager Waves => EnemyWaveSpawnManager.Instance;

    private string Result => Battle.IsMissionComplete ? "won" : Battle.IsMissionFailed ? "lost" : "open";

    /// <summary>
    /// Health is a fraction, or 0 without a centre. Fronts and lows are whole percentages in the
    /// order of the waves: 0.75 appears as 75.
    /// </summary>
    public string describe() => string.Create(CultureInfo.InvariantCulture,
        $"mission: scene=[{Scenes.Active.Name}] mode={DifficultyManager.Instance.MissionMode} bot={Player} result={Result}"
            + $" waves={Waves.CurrentWaveNumber}/{Waves.TotalWaveCount} centre={Battle.UnitToProtect?.HealthFraction ?? 0:0.00} lowest={lowestHealth:0.00}"
            + $" credits={ScoreManager.Instance.Credits} earned={ScoreManager.Instance.TotalExperiencePointsEarnedFromKillingEnemies}"
            + $" kills={EnemyUnitManager.Instance.TotalEnemiesKilled} score={debrief.TotalScore.FinalScore} seconds={seconds:0}"
            + $" fronts={string.Join(',', fronts.Select(front => $"{100 * front:0}"))}"
            + $" lows={string.Join(',', lows.Select(low => $"{100 * low:0}"))} losses={string.Join(',', losses)}");

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        // Inactive objects are searched too, so the debrief is found even before it is shown.
        debrief = Scenes.findFirst<MissionDebriefController>(includeInactive: true)!;
        PlayerUnitManager.Instance.OnTowerRemovedCallback.add(tower =>
        {
            // Towers that go with health left, as when sold, don't count, nor do any lost before
            // the first wave, which has no entry yet.
            if (losses.Count > 0 && tower.AttackableTarget is { Health: <= 0 }) losses[^1]++;
        });
        startRoutine(watch());
    }

    private IEnumerator<Wait?> watch()
    {
        while (!Battle.IsMissionComplete && !Battle.IsMissionFailed)
        {
            seconds = TimeManager.TimeSinceLevelLoaded;
            if (Battle.UnitToProtect is { } centre) lowestHealth = MathF.Min(lowestHealth, centre.HealthFraction);
            followWaves();
            yield return Yielders.getWaitScaled(Interval);
        }

        // The last look may have been before the final blow, so a lost mission is set to 0 here.
        if (Battle.IsMissionFailed) lowestHealth = 0;
    }

    /// <summary>
    /// The lists first grow to the current wave number, by several entries if more than one wave
    /// has come since the last look. Only then is there an entry for each wave to write to.
    /// </summary>
    private void followWaves()
    {
        while (fronts.Count < Waves.CurrentWaveNumber) fronts.Add(0);
        while (lows.Count < Waves.CurrentWaveNumber) lows.Add(1);
        while (losses.Count < Waves.CurrentWaveNumber) losses.Add(0);
        // Only the latest wave's entry changes, so damage done by stragglers counts for the wave
        // now running.
        if (lows.Count > 0) lows[^1] = MathF.Min(lows[^1], Battle.UnitToProtect?.HealthFraction ?? 0);
        Scenes.findWithTag(GlobalTags.IN_PRIMARY_WAVE, walkers);
        foreach (var walker in walkers)
        {
            var enemy = walker.getComponent<EnemyUnit>()!;
            // A path without length is passed over, as the length is a divisor below.
            if (enemy.AttackableTarget is not { CanBeAttacked: true } target || enemy.PathFollowData.Path is not { TotalLength: > 0 and var length })
                continue;
            // Used instances come back with a later wave.
            var wave = arrivals.GetValueOrDefault(walker, Waves.CurrentWaveNumber);
            // Only enemies met in this look are carried over. One first seen in wave 2 stays with
            // wave 2 when wave 3 comes; one that was missing for a look is counted as new.
            nextArrivals[walker] = wave;
            // With 30 left of a path of 120 the enemy has got to 0.75. The maximum keeps the
            // furthest point after that enemy has died.
            fronts[wave - 1] = MathF.Max(fronts[wave - 1], 1 - target.getTotalRemainingDistanceAlongCurrentPath() / length);
        }

        walkers.Clear();
        (arrivals, nextArrivals) = (nextArrivals, arrivals);
        // After the swap this holds the entries of the look before, which must not leak into the
        // next one.
        nextArrivals.Clear();
    }
}
