using System.Globalization;
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Benchmarks;

/// <summary>Tells of each broken rule of a battle, once for each unit.</summary>
internal sealed class Faults(Fight fight)
{
    private const float Told = float.PositiveInfinity;

    private readonly Dictionary<(Unit? Unit, int Life, string Fault), float> beginnings = [];

    /// <param name="unit">None for what concerns the whole battle.</param>
    /// <param name="longest">Seconds for which it is nothing unusual.</param>
    /// <param name="details">Asked only when it is told.</param>
    public void check(Unit? unit, string fault, bool isBroken, float longest = 0, Func<string>? details = null)
    {
        var key = (unit, unit?.Generation ?? 0, fault);
        var now = TimeManager.TimeSinceLevelLoaded;
        if (!beginnings.TryGetValue(key, out var beginning))
        {
            if (!isBroken) return;
            beginnings[key] = beginning = now;
        }

        if (beginning == Told) return;
        if (!isBroken) beginnings.Remove(key);
        if (!isBroken || now - beginning < longest) return;
        beginnings[key] = Told;
        Log.error(string.Create(CultureInfo.InvariantCulture, $"{describe(unit)} {fault}{details?.Invoke()}, {now:0} s after the start of {fight}"));
    }

    public static string describe(Unit? unit)
    {
        if (unit is null) return "The game";
        var (right, ahead) = (SceneManager.Instance.BaseRightVector, SceneManager.Instance.BaseForwardVector);
        var place = unit is EnemyUnit enemy ? enemy.PositionOnGround : unit.Position;
        return string.Create(CultureInfo.InvariantCulture,
            $"{unit.Name} at ({Vector3.Dot(place, right):0.0}, {Vector3.Dot(place, ahead):0.0}) in {unit.UnitPrimaryStateManager?.CurrentState?.GetType().Name}");
    }
}
