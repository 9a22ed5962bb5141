/*
 * Spends the player's extras about once per scaled second of battle, judged by where ground
 * enemies crowd. play() is the loop: lookAround() refills walkers first, then walls, special
 * attacks and the bombing run weigh enemy health against WorthwhileCrowd in that one snapshot. It
 * isn't refreshed within a round, so enemies already hit by a special attack still count with
 * their earlier health for the bombing run.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>What a real player has beside his towers: walls, special attacks and abilities. Uses them when many enemies are near.</summary>
internal sealed class Reserve : EnhancedBehaviour
{
    private const float Pause = 1;

    /// <summary>Before a wall.</summary>
    private const float WallDepth = 5;

    /// <summary>How far a strike reaches.</summary>
    private const float Crater = 2;

    /// <summary>So much health of enemies at one place is worth a strike in the first wave, and more later.</summary>
    private const float WorthwhileHealth = 250;

    private const float HealthForRepair = 0.75f;

    private readonly List<SceneObject> found = [];
    private readonly List<(Vector3 Place, float Health)> walkers = [];

    /// <summary>
    /// Rises by a quarter of the base for each wave: 250 at wave number 0, 312.5 at 1, 500 at 4.
    /// </summary>
    private float WorthwhileCrowd => WorthwhileHealth * (1 + EnemyWaveSpawnManager.Instance.CurrentWaveNumber / 4f);

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        startRoutine(play());
    }

    private IEnumerator<Wait?> play()
    {
        while (!SceneManager.Instance.IsStarted) yield return null;
        while (!SceneManager.Instance.IsBattleOver)
        {
            yield return Yielders.getWaitScaled(Pause);
            lookAround();
            // An empty list ends the round, the repair included, and would make MaxBy below throw.
            if (walkers.Count == 0) continue;
            raiseWalls();
            useSpecialAttacks();
            if (SceneManager.Instance.UnitToProtect is { HealthFraction: < HealthForRepair }
                && Scenes.findFirst<CommandCentreQuickRepairButton>(includeInactive: true) is { IsLocked: false, IsFullyCharged: true } repair)
                repair.Button.click();
            // Skips the rest of the round, so a step that doesn't need the bombing run must stand
            // above this line.
            if (Scenes.findFirst<BombingRunButton>(includeInactive: true) is not { IsLocked: false, IsFullyCharged: true }) continue;
            var target = walkers.MaxBy(walker => getCrowd(walker.Place));
            if (getCrowd(target.Place) > WorthwhileCrowd)
                BomberManager.Instance.executeBombingRun(target.Place);
        }
    }

    private void lookAround()
    {
        walkers.Clear();
        found.Clear();
        Scenes.findWithTag(GlobalTags.IN_PRIMARY_WAVE, found);
        // Flyers drop out here, and so does an enemy whose entry isn't in Enemies.All.
        foreach (var enemy in found)
            if (enemy.getComponent<TargetOfPlayerUnit>() is { CanBeAttacked: true, Unit.UnitInfo: { } entry } target
                && Enemies.All.Any(kind => kind.Values.Entry == entry && !kind.Values.IsFlyer))
                walkers.Add((enemy.Transform.Position, target.Health));
    }

    /// <summary>
    /// Counts a walker at the place itself too: two with 150 health each, 1 apart, give 300, while
    /// one exactly 2 away adds nothing.
    /// </summary>
    private float getCrowd(Vector3 place) => walkers.Where(walker => Vector3.Distance(walker.Place, place) < Crater).Sum(walker => walker.Health);

    private void raiseWalls()
    {
        foreach (var place in PlayerUnitManager.Instance.FortificationPlatformBases)
            if (place.FractionCharged >= 1 && walkers.Where(walker => Vector3.Distance(walker.Place, place.Position) < WallDepth).Sum(walker => walker.Health)
                > WorthwhileCrowd)
                place.tryRaiseWall();
    }

    private void useSpecialAttacks()
    {
        foreach (var place in PlayerUnitManager.Instance.listAllTowerPlatforms())
            if (place.CurrentTower is { IsSpecialAttackAvailable: true } tower)
            {
                var targets = walkers.Where(walker =>
                    tower.SpecialAttackWeapon?.canTargetPositionBeHit(walker.Place, tower.SpecialAttackWeaponRangeBoostMultiplier) == true).ToArray();
                if (targets.Length == 0) continue;
                // Only walkers that the weapon can hit are candidates, but the crowd around them
                // also counts those it can't.
                var best = targets.MaxBy(target => getCrowd(target.Place));
                if (getCrowd(best.Place) < WorthwhileCrowd) continue;
                if (PlanningPlayer.needsPlace(tower)) tower.attackSpecial(best.Place);
                else tower.attackSpecial();
            }
    }
}
