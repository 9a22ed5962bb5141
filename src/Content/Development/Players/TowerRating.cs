using System.Numerics;
using Redoubt.Content.Grounds;

namespace Redoubt.Content;

/// <summary>
/// Tells what a tower is worth at its place: the damage that it would do to the enemies of the next waves along their way.
/// </summary>
internal sealed class TowerRating
{
    private const int StepsPerUnit = 4;

    /// <summary>Attackers of the command centre stay in range, so its surroundings count like this many units of road.</summary>
    private const float EndOfRoad = 5;

    /// <summary>What those are worth who gnaw at the command centre, where they really are.</summary>
    private const float EndOfRoadUnderSiege = 60;

    /// <summary>From the middle of the command centre that they attack.</summary>
    private const float DistanceOfFlyers = 1.6f;

    /// <summary>Against this much defence the first tower is measured, so that the first purchase isn't everything.</summary>
    private const float FirstDefence = 100;

    /// <summary>Nobody can be hurt before he is inside the field.</summary>
    private const int PeacefulDepth = 4;

    /// <summary>The part of a road that is its entrance.</summary>
    private const float Entrance = 0.35f;

    private readonly float entranceValue;
    private readonly Traffic walkers;
    private readonly Traffic flyers;

    /// <summary>Each needs a defence of its own.</summary>
    private readonly Dictionary<char, Traffic> trails;
    private readonly IReadOnlyList<WaveGroup[]> waves;
    private IReadOnlyList<(EnemyValues Enemy, Vector3 Place)> besiegers = [];

    public TowerRating(Level level, MissionMode mode, float entranceValue)
    {
        this.entranceValue = entranceValue;
        walkers = new([.. level.Ground.Paths.Select(follow)]);
        // Flyers end up before the building's face.
        var hovering = BattleGround.at(level.Ground.CommandCentre - new Vector2(0, DistanceOfFlyers));
        flyers = new([.. level.Ground.AirLines.Select(line => (Vector3[])[.. follow(line), hovering])], isInTheAir: true);
        trails = level.Ground.Trails.ToDictionary(trail => trail.Key, trail => new Traffic([[.. trail.Value.SelectMany(follow)]]));
        waves = WaveTable.read(level, mode);
    }

    /// <summary>Somebody gnaws at the command centre, or will soon.</summary>
    public bool IsUnderSiege => besiegers.Count > 0;

    /// <summary>
    /// The player knows who comes: from the waves on the field to the one after the next. Besiegers together count as much.
    /// </summary>
    public void lookAhead(int currentWave, IReadOnlyList<(EnemyValues Enemy, Vector3 Place)> besiegers)
    {
        this.besiegers = besiegers;
        foreach (var traffic in listTraffic()) Array.Clear(traffic.Shares);
        var groups = waves.Skip(currentWave - 1).Take(currentWave == 0 ? 3 : 4).SelectMany(wave => wave)
            .Where(group => group.Kind is not null).Select(group => (Enemy: group.Kind!.Values, group.Number, group.Trail)).ToArray();
        var total = groups.Sum(group => group.Enemy.Health * group.Number);
        foreach (var (enemy, number, trail) in groups)
            (trail is { } letter ? trails[letter] : getTraffic(enemy)).Shares[(int)enemy.Armour] += enemy.Health * number / total;
        foreach (var (enemy, _) in besiegers) getTraffic(enemy).Shares[(int)enemy.Armour] += 1f / besiegers.Count;
    }

    /// <summary>What a step would add, seen against the defence that stands already.</summary>
    public float rate(TowerValues step, TowerValues? replaced, Vector3 place, IEnumerable<(TowerValues Tower, Vector3 Place)> defence)
    {
        var value = 0f;
        foreach (var traffic in listTraffic())
        {
            var present = FirstDefence + defence.Sum(standing => getDamage(standing.Tower, standing.Place, traffic));
            var gain = getDamage(step, place, traffic) - (replaced is null ? 0 : getDamage(replaced, place, traffic));
            value += traffic.Shares.Sum() * gain / present;
        }

        return value;
    }

    private static Vector3[] follow(Vector2[] corners) =>
        [.. SmoothPath.through(corners, StepsPerUnit).Select(point => BattleGround.at(point))];

    /// <summary>More than one enemy suffers from most shots.</summary>
    private static float getVictims(TowerValues tower) => tower switch
    {
        // Who walks through a wall of fire burns on.
        { UnitClass: UnitClass.FlameThrower, Cycle: > 0 } => 2.2f,
        // A jet burns all of the queue that stands in it.
        { UnitClass: UnitClass.FlameThrower } => 1.8f,
        { UnitClass: UnitClass.Plasma } => 2,
        _ => 1.1f,
    };

    /// <summary>A wall of fire burns for most of the time until the next one; shots do their damage at once.</summary>
    private static float getPartOfTime(TowerValues tower) => tower switch
    {
        { Cycle: 0 } => 1,
        { UnitClass: UnitClass.FlameThrower } => 0.6f,
        _ => 1 / tower.Cycle,
    };

    private IEnumerable<Traffic> listTraffic() => [walkers, flyers, .. trails.Values];

    private Traffic getTraffic(EnemyValues enemy) => enemy.IsFlyer ? flyers : walkers;

    private float getDamage(TowerValues tower, Vector3 place, Traffic traffic)
    {
        if (traffic.IsInTheAir && !tower.Targets.HasFlag(SecondaryLayer.EnemyAirUnit)) return 0;
        var perSecond = tower.Damage * getPartOfTime(tower) * getVictims(tower);
        var penetration = 0f;
        for (var i = 0; i < traffic.Shares.Length; i++) penetration += traffic.Shares[i] * tower.Penetration[i] / 100;

        var covered = 0f;
        foreach (var way in traffic.Ways)
        {
            for (var i = PeacefulDepth * StepsPerUnit; i < way.Length; i++)
                if (reaches(way[i])) covered += (i < way.Length * Entrance ? entranceValue : 1) / StepsPerUnit;
            if (reaches(way[^1])) covered += EndOfRoad;
        }

        foreach (var (enemy, position) in besiegers)
            if (getTraffic(enemy) == traffic && reaches(position)) covered += EndOfRoadUnderSiege / besiegers.Count;

        return traffic.Ways.Length == 0 ? 0 : perSecond * penetration * covered / MathF.Sqrt(traffic.Ways.Length);

        bool reaches(Vector3 point)
        {
            var distance = Vector3.Distance(point, place);
            return distance >= tower.Range.Min && distance <= tower.Range.Max;
        }
    }

    /// <summary>Those who take any of the same ways, with their shares of the health that comes next, by armour.</summary>
    private sealed class Traffic(Vector3[][] ways, bool isInTheAir = false)
    {
        public Vector3[][] Ways => ways;

        public bool IsInTheAir => isInTheAir;

        public float[] Shares { get; } = new float[Enum.GetValues<ArmourClass>().Length];
    }
}
