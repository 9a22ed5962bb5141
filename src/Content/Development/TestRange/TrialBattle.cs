using System.Numerics;
using Redoubt.Content.Grounds;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>An endless battle with a developer's controls.</summary>
internal static class TrialBattle
{
    /// <summary>In this order, so that one who follows another doesn't walk behind it.</summary>
    private static readonly float[] lanes = [-0.4f, 0.4f, 0];

    /// <param name="level">Its roads and air lines are used.</param>
    /// <param name="roads">By their indices, the busier ones more than once; all alike if not given.</param>
    /// <param name="start">The middle of the first view.</param>
    public static void build(Level level, int[]? roads = null, Vector2 start = default)
    {
        var plan = level.Ground;
        roads ??= [.. Enumerable.Range(0, plan.Paths.Length)];
        UnitCard.build();
        var battle = new SceneObject("Battle");
        battle.add<TrialCamera>(camera =>
        {
            camera.FieldSize = plan.PictureSize;
            camera.StartPlace = start;
        });
        battle.add<BattleScore>();
        battle.add<EnemyStream>(stream =>
        {
            stream.Paths = getLanes(plan, roads);
            stream.Roads = roads.Length;
            stream.AirPaths = [.. plan.AirLines.Select(line =>
                new VectorPath([.. SmoothPath.through(line, 1).Select(point => BattleGround.at(point))]))];
            stream.Kinds = [(Enemies.Ripper.Template, 5), (Enemies.Spitter.Template, 2)];
            if (plan.AirLines.Length > 0) stream.Kinds = [.. stream.Kinds, (Enemies.Shrike.Template, 2)];
        });
    }

    /// <summary>Several ways side by side on each road, so that walkers don't go in single file.</summary>
    private static VectorPath[] getLanes(GroundPlan plan, int[] roads)
    {
        var ways = new List<VectorPath>();
        foreach (var aside in lanes)
        {
            foreach (var road in roads)
            {
                var points = SmoothPath.through(plan.Paths[road], 1);
                ways.Add(new([.. points.Select((point, i) =>
                {
                    var way = Vector2.Normalize(points[Math.Min(i + 1, points.Length - 1)] - points[Math.Max(i - 1, 0)]);
                    return BattleGround.at(point + new Vector2(way.Y, -way.X) * aside);
                })]));
            }
        }

        return [.. ways];
    }
}
