/*
 * Plays the same mission anew for each level of each tower family and prints the damage a second
 * that the tower really does, set against its price and its intended figure. For each level,
 * measure loads the scene, build puts up the tower and cuts out the road near it, and then walkers
 * of each armour class are sent along that road. The static platform, road and walkers tie the
 * methods together: build must run before send or step, and a measurement lasts until walkers is
 * empty. All damage and time is counted in step, one frame at a time.
 */
using System.Globalization;
using System.Numerics;
using Redoubt.Content;
using Redoubt.Engine;

namespace Redoubt.Benchmarks;

/// <summary>
/// What each level of the towers does to whoever walks past, for the credits of all steps up to it. A tower stands at a usual place
/// beside the road of the first mission. Time counts while it has somebody in range, also when the tower unfolds or turns.
/// </summary>
internal static class TowerBenchmark
{
    private const int FramesPerSecond = 30;
    /// <summary>
    /// Index from zero into the platforms that the manager lists.
    /// </summary>
    private const int Site = 1;
    /// <summary>
    /// Added to the tower's reach when the road is cut, so that walkers start outside its range and
    /// have to come in.
    /// </summary>
    private const float RoadBeforeReach = 1.5f;

    /// <summary>Of the road: artillery sees nearly all of it.</summary>
    private const float MostReach = 4.6f;

    /// <summary>Between two walkers of a group, in seconds.</summary>
    private const float Gap = 0.7f;
    private const int GroupSize = 14;

    /// <summary>Of each walker in a group: so many seconds of the damage that the tower is meant to do.</summary>
    private const float GroupHealth = 1.9f;

    /// <summary>
    /// The order of this array sets the columns, and each value also indexes the Penetration lists,
    /// so a new armour class needs a number there for each family.
    /// </summary>
    private static readonly ArmourClass[] armours = Enum.GetValues<ArmourClass>();

    /// <summary>Damage a second to one target without armour, as the towers were designed, and what armour lets through.</summary>
    private static readonly Dictionary<string, (float[] PerSecond, int[] Penetration)> intended = new()
    {
        ["Machine gun"] = ([5 / 0.5f, 9 / 0.45f, 14 / 0.4f, 14 / 0.4f + 6 * 35 / 8f, 145], [100, 95, 75, 50, 30]),
        // Of 4.2 seconds the cannon's wall burns for 3.2.
        ["Flame thrower"] = ([17, 30, 52, 70 * 3.2f / 4.2f, 160], [100, 100, 75, 50, 30]),
        ["Plasma gun"] = ([65 / 2.4f, 105 / 2.3f, 150 / 2.2f, 210 / 2f, 340 / 1.9f], [100, 95, 90, 80, 65]),
        ["Artillery"] = ([85 / 3.2f, 145 / 3.1f, 240 / 3f, 390 / 3f, 560 / 3.2f], [100, 95, 90, 85, 75]),
    };

    /// <summary>
    /// Health is what the target had after the last frame, and the next step finds the damage as
    /// the difference.
    /// </summary>
    private static readonly List<(TargetOfPlayerUnit Target, float Health)> walkers = [];

    private static TowerPlatform platform = null!;
    private static VectorPath road = null!;

    private static TowerUnit Tower => platform.CurrentTower!;

    public static void run()
    {
        Device.SaveFolder = Directory.CreateTempSubdirectory("redoubt-").FullName;
        GameContent.define();
        Log.Written += (_, text) => Console.WriteLine(text);
        Console.WriteLine("""
            Damage a second for 100 credits, and in brackets percent of what the tower is meant to do to one target.
            First line: one thick walker at a time. Second line: groups of small ones, who die.

            """);
        // The name and credits take 17 + 8 = 25 characters, which the second line of a level
        // leaves blank. Each armour column has 15: 8 for the number, a space, and 6 for the
        // brackets.
        Console.WriteLine($"{"",-17}{"credits",8}{string.Concat(armours.Select(armour => $"{armour,15}"))}");
        foreach (var family in Towers.All)
            for (var level = 1; level <= family.Levels.Count; level++) measure(family, level);
        Directory.Delete(Device.SaveFolder, recursive: true);
    }

    private static void measure(TowerFamily family, int level)
    {
        // The same seed and a freshly loaded scene give each level the same start, whatever was
        // measured before it.
        GameRandom.seed(1);
        Scenes.load(Levels.KarstLanding.Name);
        play(0.5f);
        build(family.Levels[level - 1]);
        // A third level costs the prices of steps one, two and three together, since a player pays
        // for all of them.
        var credits = family.Levels.Take(level).Sum(step => step.Values.Price);
        var (perSecond, penetration) = intended[family.Name];
        foreach (var isGroup in (bool[])[false, true])
        {
            var line = isGroup ? $"{"",25}" : $"{family.Levels[level - 1].Name,-17}{credits,8}";
            foreach (var armour in armours)
            {
                // For the machine gun at level 1 that is 5 / 0.5 = 10 a second, and a penetration
                // of 95 leaves 9.5. A walker in a group then gets 9.5 * 1.9 = 18.05 health.
                var meant = perSecond[level - 1] * penetration[(int)armour] / 100;
                var real = isGroup ? measureGroups(armour, meant * GroupHealth) : measureSingle(armour);
                line += string.Create(CultureInfo.InvariantCulture, $"{real / credits * 100,8:0.0} {$"({real / meant * 100:0})",-6}");
            }

            Console.WriteLine(line);
        }
    }

    private static void build(TowerLevel level)
    {
        var sites = PlayerUnitManager.Instance.listAllTowerPlatforms();
        platform = sites.ElementAt(Site);
        platform.deploy(ResourceManager.Instance.loadInstance(level.Step, Vector3.Zero).getComponent<TowerUpgrade>()!);
        while (platform.CurrentTower is not { IsActivated: true }) play(0.1f);
        var points = Scenes.findFirst<EnemyPrimaryWaveSpawner>(includeInactive: false)!.getRandomPath()!.PathPointPositions;
        // A range of 3 gives 4.5, while a range of 6 is first cut to 4.6 and gives 6.1.
        var reach = MathF.Min(Tower.MaxRange, MostReach) + RoadBeforeReach;
        var nearest = Enumerable.Range(0, points.Count).MinBy(i => distance(points[i]));
        // Both ends move outwards from the nearest point until they are out of reach or the path
        // ends. The end points themselves are kept, hence the + 1 below.
        int first = nearest, last = nearest;
        while (first > 0 && distance(points[first]) < reach) first--;
        while (last < points.Count - 1 && distance(points[last]) < reach) last++;
        road = new([.. points.Skip(first).Take(last - first + 1)]);
    }

    /// <summary>Whoever is hurt is healed at once.</summary>
    private static float measureSingle(ArmourClass armour)
    {
        var (damage, time) = (0f, 0f);
        for (var i = 0; i < 2; i++)
        {
            send(Enemies.Crusher, armour, health: 8000);
            while (walkers.Count > 0) step(heals: true, ref damage, ref time);
        }

        return damage / time;
    }

    private static float measureGroups(ArmourClass armour, float health)
    {
        var (damage, time) = (0f, 0f);
        for (var group = 0; group < 2; group++)
        {
            for (var i = 0; i < GroupSize; i++)
            {
                send(Enemies.Ripper, armour, health);
                // 0.7 seconds are 21 frames, so the fight is already counted while the group is
                // still arriving.
                for (var frame = 0; frame < Gap * FramesPerSecond; frame++) step(heals: false, ref damage, ref time);
            }

            while (walkers.Count > 0) step(heals: false, ref damage, ref time);
        }

        return damage / time;
    }

    private static void send(EnemyKind kind, ArmourClass armour, float health)
    {
        var start = road.PathPointPositions[0];
        var enemy = EnemyUnitManager.Instance.loadInstance(kind.Template, start, isPrimaryInWave: false);
        enemy.Position += enemy.getOffsetFromPath();
        (enemy.PathFollowData.Path, enemy.PathFollowData.CurrentIndexOfPath) = (road, 1);
        enemy.moveAlongPathFromSpawnPoint(road);
        var target = (TargetOfPlayerUnit)enemy.AttackableTarget!;
        (target.ArmourClass, target.baseHealth) = (armour, health);
        target.setMaxHealth(health);
        walkers.Add((target, health));
    }

    private static void step(bool heals, ref float damage, ref float time)
    {
        play(1f / FramesPerSecond);
        var isSomebodyInReach = false;
        // Backwards, because RemoveAt shifts whatever comes after the removed walker.
        for (var i = walkers.Count - 1; i >= 0; i--)
        {
            var (target, health) = walkers[i];
            damage += health - target.Health;
            if (heals && target.Health < health) target.regenerateHealth(health - target.Health);
            // The tuple is a copy, so the new health, after any healing, must be written back or
            // the same damage would count again in the next frame.
            walkers[i] = (target, target.Health);
            // Walls of fire also burn who isn't in range yet.
            isSomebodyInReach |= Tower.isTargetInRanged(target) || target.Health < health;
            if (target.Health > 0 && target.getComponent<PathFollowData>()!.CurrentIndexOfPath < road.Count - 1) continue;
            target.kill(0);
            walkers.RemoveAt(i);
        }

        // Once a frame, however many walkers are in reach.
        if (isSomebodyInReach) time += 1f / FramesPerSecond;
    }

    private static float distance(Vector3 place) => Vector3.Distance(place, platform.Position);

    private static void play(float seconds)
    {
        // Rounding keeps float error from costing a frame: 0.1 seconds are 3 frames.
        for (var i = 0; i < MathF.Round(seconds * FramesPerSecond); i++) GameLoop.runFrame(1f / FramesPerSecond);
    }
}
