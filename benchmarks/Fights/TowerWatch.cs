using System.Numerics;

namespace Redoubt.Benchmarks;

/// <summary>Towers notice who comes into their range, and fire at whom they can hit. Nobody attacks from where none of them can.</summary>
internal sealed class TowerWatch(Faults faults) : IWatch
{
    /// <summary>What lies between tower and enemy takes long to find out.</summary>
    private const int LooksForEachOwn = 5;

    /// <summary>Seconds. A tower has to unfold and to turn; a wall hides who stands behind it until it has sunk.</summary>
    private const float LongestOversight = 2, LongestRest = 8, LongestCover = 60;

    /// <summary>From the edges of a range, where an enemy may be noticed or not.</summary>
    private const float OuterMargin = 0.35f, InnerMargin = 0.8f;

    private int looks;

    public void look(IReadOnlyList<EnemyUnit> enemies)
    {
        if (++looks % LooksForEachOwn != 0) return;
        var towers = PlayerUnitManager.Instance.listAllTowerPlatforms().Select(static platform => platform.CurrentTower)
            .OfType<TowerUnit>().Where(static tower => tower is { IsActivated: true, CurrentPrimaryWeapon: not null }).ToArray();
        foreach (var tower in towers) check(tower, enemies);
        foreach (var enemy in enemies)
        {
            // Who only waits may do so behind a rock.
            var isAttacking = enemy.UnitPrimaryStateManager?.CurrentState is EnemyAttackingState;
            faults.check(enemy, "attacks from where no tower around can hit it", isAttacking && isCovered(enemy.AttackableTarget!, towers), LongestCover);
        }
    }

    private void check(TowerUnit tower, IReadOnlyList<EnemyUnit> enemies)
    {
        var isReady = tower is { TakesOrders: true, IsSpecialAttackInProgress: false };
        var oversight = isReady ? enemies.FirstOrDefault(enemy => isWellInRange(tower, enemy) && !tower.isTargetInRanged(enemy.AttackableTarget!)) : null;
        faults.check(tower, "doesn't notice who is in its range", oversight is not null, LongestOversight, () => $": {Faults.describe(oversight)}");
        var isIdle = isReady && tower is { IsAttacking: false, CurrentPrimaryTarget: null };
        faults.check(tower, "doesn't fire", isIdle && enemies.Any(enemy => canHit(tower, enemy.AttackableTarget!)), LongestRest);
    }

    private static bool isWellInRange(TowerUnit tower, EnemyUnit enemy)
    {
        if (enemy.IsAirUnit || enemy.AttackableTarget is not { CanBeAttacked: true } target || !tower.canIAttackLayer(target.SecondaryLayerAsInt)) return false;
        var distance = SceneManager.Instance.getProjectionOnToGroundPlane(enemy.Position - tower.Position).Length();
        return distance > tower.MinRange + InnerMargin && distance < tower.MaxRange - OuterMargin;
    }

    private static bool canHit(TowerUnit tower, AttackableTarget target) =>
        target.CanBeAttacked && tower.isTargetInRanged(target) && tower.CurrentPrimaryWeapon!.canTargetBeHit(target);

    /// <summary>Towers reach it, but something is in the way of each.</summary>
    private static bool isCovered(AttackableTarget target, TowerUnit[] towers) =>
        Array.Exists(towers, tower => tower.isTargetInRanged(target)) && !Array.Exists(towers, tower => canHit(tower, target));
}
