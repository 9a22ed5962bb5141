namespace Redoubt.Benchmarks;

/// <summary>Who enters a gate comes out of it again.</summary>
internal sealed class GateWatch(Faults faults, FightFigures figures) : IWatch
{
    /// <summary>Seconds, with those in which it is seen to vanish and to appear.</summary>
    private const float LongestStay = 20;

    private readonly Dictionary<(EnemyUnit, int Life, int Gate), StayInGate> stays = [];

    public void look(IReadOnlyList<EnemyUnit> enemies)
    {
        var now = TimeManager.TimeSinceLevelLoaded;
        foreach (var enemy in enemies)
        {
            var isInside = enemy.UnitPrimaryStateManager?.CurrentState is TeleportingToPointOnPathState;
            faults.check(enemy, "stays in a gate", isInside, LongestStay);
            if (!isInside) continue;
            var key = (enemy, enemy.Generation, enemy.PathFollowData.CurrentIndexOfPath);
            if (!stays.TryGetValue(key, out var stay))
            {
                stays[key] = stay = new(now);
                figures.StaysInGates.Add(stay);
            }

            stay.Seconds = now - stay.Beginning;
        }
    }
}
