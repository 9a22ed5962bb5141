using System.Numerics;
using Redoubt.Content.Grounds;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>An endless battle with a developer's controls.</summary>
internal static class TrialBattle
{
    /// <param name="level">Its roads and air lines are used.</param>
    /// <param name="roads">By their indices, the busier ones more than once; all alike if not given.</param>
    public static void build(Level level, int[]? roads = null)
    {
        var plan = level.Ground;
        roads ??= [.. Enumerable.Range(0, plan.Paths.Length)];
        UnitCard.build();
        var battle = new SceneObject("Battle");
        battle.add<SpeedKeys>();
        battle.add<BattleScore>();
        battle.add<EnemyStream>(stream =>
        {
            stream.Paths = [.. from offset in RoadLanes.Offsets
                from road in roads
                select new VectorPath(RoadLanes.along(plan.Paths[road], offset))];
            stream.Roads = roads.Length;
            stream.AirPaths = [.. plan.AirLines.Select(line =>
                new VectorPath([.. SmoothPath.through(line, 1).Select(point => BattleGround.at(point))]))];
            stream.Kinds = [(Enemies.Ripper.Template, 5), (Enemies.Spitter.Template, 2)];
            if (plan.AirLines.Length > 0) stream.Kinds = [.. stream.Kinds, (Enemies.Shrike.Template, 2)];
        });
    }
}
