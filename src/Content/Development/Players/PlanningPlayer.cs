using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>
/// Plays a mission by a plan, with the same steps as the menus but without looking at them. It only builds; see <see cref="Reserve"/>
/// for all else that a real player has.
/// </summary>
internal sealed class PlanningPlayer : EnhancedBehaviour
{
    /// <summary>Scaled seconds.</summary>
    private const float TimeBeforeFirstWave = 5;

    private const float Pause = 1;

    /// <summary>A careless player looks at his credits only now and then.</summary>
    private const float CarelessPurchases = 0.35f;

    /// <summary>When no place is left, towers whose last step cost this much make room for heavy ones.</summary>
    private const int HighestPriceOfLightTowers = 60;

    private const int LowestPriceOfHeavyTowers = 90;

    /// <summary>Who is nearer to the end of the road gnaws at the command centre, or will soon.</summary>
    private const float SiegeDistance = 6;

    private static EnemyWaveSpawnManager Waves => EnemyWaveSpawnManager.Instance;

    private static readonly IReadOnlyDictionary<UnitInfo, TowerValues> valuesByEntry =
        Towers.Buildable.SelectMany(family => family.Levels).ToDictionary(level => (UnitInfo)level.Values.Entry, level => level.Values);

    private readonly List<SceneObject> enemies = [];
    private readonly List<(EnemyValues Enemy, Vector3 Place)> besiegers = [];

    private TowerRating rating = null!;
    private TowerPlatform[] places = [];

    /// <summary>What shall stand where a tower has just been sold.</summary>
    private (TowerPlatform Place, TowerValues Tower)? replacement;

    public Level Level { get; set; } = null!;

    public BuildingPlan Plan { get; set; } = null!;

    private bool IsFull => places.All(place => place.CurrentTower is not null);

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        rating = new(Level, DifficultyManager.Instance.MissionMode, Plan.EntranceValue);
        places = [.. PlayerUnitManager.Instance.listAllTowerPlatforms()];
        startRoutine(play());
    }

    /// <summary>The special attack of the tower falls on a place.</summary>
    internal static bool needsPlace(TowerUnit tower) => tower.UnitInfo is { } entry
        && valuesByEntry[entry].SpecialAttack?.MenuEntry is { } menu && (menu == UnitMenus.SpecialAttackAtPlace || menu == UnitMenus.SpecialAttackAtEnemy);

    private static TowerValues? getTower(TowerPlatform place) =>
        place.CurrentTower is { UnitInfo: { } entry } ? valuesByEntry.GetValueOrDefault(entry) : null;

    private IEnumerator<Wait?> play()
    {
        while (!SceneManager.Instance.IsStarted) yield return null;
        for (var time = 0f; ; time += Pause)
        {
            lookAround();
            while (tryBuy())
            {
                // Until nothing is worth it or affordable.
            }

            if (Waves.CurrentWaveNumber == 0 ? time >= TimeBeforeFirstWave : Plan.CallsEarly && Waves.ScheduledTimeUntilNextWave > 0)
                Waves.tryCallNextWave();
            yield return Yielders.getWaitScaled(Pause);
        }
    }

    private void lookAround()
    {
        besiegers.Clear();
        Scenes.findWithTag(GlobalTags.IN_PRIMARY_WAVE, enemies);
        foreach (var enemy in enemies)
            if (enemy.getComponent<TargetOfPlayerUnit>() is { CanBeAttacked: true, Unit.UnitInfo: { } entry } target
                && target.getTotalRemainingDistanceAlongCurrentPath() < SiegeDistance)
                besiegers.Add((Enemies.All.First(kind => kind.Values.Entry == entry).Values, enemy.Transform.Position));
        enemies.Clear();
        rating.lookAhead(Waves.CurrentWaveNumber, besiegers);
    }

    private bool tryBuy()
    {
        if (replacement is { } wish) return tryReplace(wish.Place, wish.Tower);
        var steps = listSteps();
        if (steps.Count == 0) return false;
        if (Plan.IsCareless) return GameRandom.value() < CarelessPurchases && take(steps[GameRandom.range(0, steps.Count)]);
        var best = steps.MaxBy(getValue);
        return best.Price <= ScoreManager.Instance.Credits && getValue(best) > 0 && take(best);
    }

    private float getValue(Step step)
    {
        var replaced = getTower(step.Place);
        var defence = places.Select(place => (Tower: getTower(place)!, place.Position)).Where(tower => tower.Tower is not null);
        return rating.rate(step.Tower, replaced, step.Place.Position, defence) / (step.Price + (replaced is null ? Plan.PlaceValue : 0));
    }

    /// <summary>All that can be had now or soon.</summary>
    private List<Step> listSteps()
    {
        var steps = new List<Step>();
        foreach (var place in places)
        {
            if (!place.IsAvailableForSelection || !place.IsMenuActionAllowed || place.CurrentTower is not null && !place.CanUpgrade) continue;
            foreach (var upgrade in place.TowerMenuController!.AvailableMenuActions.OfType<TowerUpgrade>())
                if (upgrade is { IsInteractable: true, TowerInfo: { } entry })
                    steps.Add(new(place, valuesByEntry[entry], upgrade.Cost, upgrade));
        }

        if (!Plan.IsCareless && (IsFull || rating.IsUnderSiege)) addReplacements(steps);
        var limit = ScoreManager.Instance.Credits * (rating.IsUnderSiege ? 1 : Plan.Patience);
        steps.RemoveAll(step => step.Price > limit);
        return steps;
    }

    private void addReplacements(List<Step> steps)
    {
        foreach (var place in places)
            if (place is { IsAvailableForSelection: true, CanBeSold: true } && getTower(place) is { } old)
                foreach (var family in Towers.Buildable)
                    if (family.Levels[0] is var first && Level.HighestTowers[first.Values.UnitClass] > 0 && isWorthSelling(old, first.Values))
                        steps.Add(new(place, first.Values, first.Step.read<TowerUpgrade>()!.Cost, Upgrade: null));
    }

    private bool isWorthSelling(TowerValues old, TowerValues tower) =>
        IsFull && old is { Price: <= HighestPriceOfLightTowers } && tower is { Price: >= LowestPriceOfHeavyTowers } && tower.UnitClass != old.UnitClass
        // A single flyer that nobody reaches would bring the command centre down in the end.
        || rating.IsUnderSiege && !old.Targets.HasFlag(SecondaryLayer.EnemyAirUnit) && tower.Targets.HasFlag(SecondaryLayer.EnemyAirUnit);

    private bool take(Step step)
    {
        if (step.Upgrade is not null) return buy(step.Place, step.Upgrade);
        step.Place.sell(UpgradeManager.TowerSaleFractionOfOriginalCost);
        replacement = (step.Place, step.Tower);
        return false;
    }

    /// <summary>Nothing else is bought before, or the credits might be gone.</summary>
    private bool tryReplace(TowerPlatform place, TowerValues tower)
    {
        if (place.CurrentTower is not null || !place.IsAvailableForSelection || !place.IsMenuActionAllowed) return false;
        replacement = null;
        return buy(place, place.TowerMenuController!.AvailableMenuActions.OfType<TowerUpgrade>().First(step => step.TowerInfo == tower.Entry));
    }

    private static bool buy(TowerPlatform place, TowerUpgrade step) =>
        (place.CurrentTower is null ? Purchase.build(place, step) : Purchase.improve(place, step)) is null;

    /// <param name="Upgrade">None if the present tower has to be sold first.</param>
    private readonly record struct Step(TowerPlatform Place, TowerValues Tower, int Price, TowerUpgrade? Upgrade);
}
