using System.Numerics;

namespace Redoubt.Benchmarks;

/// <summary>Who enters a gate comes out of it again.</summary>
internal sealed class GateWatch(Faults faults, FightFigures figures) : IWatch
{
    /// <summary>Seconds. The end of a queue may reach back to where somebody would arrive.</summary>
    private const float LongestStay = 180;

    /// <summary>The index of a stay in the figures, and when it began.</summary>
    private readonly Dictionary<(EnemyUnit, int Life, int Gate), (int Index, float Beginning)> stays = [];

    public void look(IReadOnlyList<EnemyUnit> enemies)
    {
        foreach (var enemy in enemies)
        {
            var isInside = enemy.UnitPrimaryStateManager?.CurrentState is TeleportingToPointOnPathState;
            faults.check(enemy, "stays in a gate", isInside, LongestStay);
            if (!isInside) continue;
            var key = (enemy, enemy.Generation, enemy.PathFollowData.CurrentIndexOfPath);
            if (!stays.TryGetValue(key, out var stay))
            {
                stays[key] = stay = (figures.StaysInGates.Count, TimeManager.TimeSinceLevelLoaded);
                figures.StaysInGates.Add(0);
            }

            figures.StaysInGates[stay.Index] = TimeManager.TimeSinceLevelLoaded - stay.Beginning;
        }
    }
}
