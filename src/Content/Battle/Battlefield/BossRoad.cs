using System.Numerics;

namespace Redoubt.Content;

/// <summary>
/// A boss with a road of its own holds its weapon, but for one attack at each marked point. Behind the last one its weapon is free,
/// and it wants nothing but the command centre.
/// </summary>
internal static class BossRoad
{
    /// <summary>Parts of the road.</summary>
    private static readonly float[] marks = [0.2f, 0.35f, 0.5f, 0.65f, 0.8f];

    /// <summary>The level's first road, which a sleeping boss joins where it is nearest.</summary>
    public static Vector3[] find(Level level)
    {
        var road = BattleGround.along(level.Ground.Paths[0]);
        if (level.BossBed is not { } bed) return road;
        var place = BattleGround.at(bed);
        var nearest = Array.IndexOf(road, road.MinBy(point => Vector3.DistanceSquared(point, place)));
        return [place, .. road.AsSpan(nearest + 1)];
    }

    /// <summary>The road's points must be evenly spread.</summary>
    public static UnitPath mark(UnitPath road)
    {
        var points = new List<UnitPathPoint>();
        road.SceneObject.getComponentsInChildren(points, includeInactive: true);
        points[0].PointArrivalActionsToApply.Add(new ChangeEnemyUnitWeaponsFree(false));
        foreach (var mark in marks) at(mark).Add(new OneOffAttackInRangePlayerUnitAction());
        at(marks[^1]).AddRange([
            new ChangeEnemyUnitAttackableLayerMaskAction(SecondaryLayer.CommandCentre | SecondaryLayer.FortificationWall),
            new ChangeEnemyUnitWeaponsFree(true),
        ]);
        return road;

        List<EnemyUnitAction> at(float part) => points[(int)MathF.Round(part * (points.Count - 1))].PointArrivalActionsToApply;
    }
}
