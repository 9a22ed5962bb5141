/*
 * Checks the tables of levels and enemies without running a battle, and gathers what is wrong as
 * lines of text. The public findFaults first compares whole tables, looking for shared numbers or
 * codes and for gaps among the missions, then takes the missions on offer one at a time. For those
 * it looks at roads, walls, baked pictures and waves, whose groups are parsed and judged singly.
 */
using System.Numerics;
using Redoubt.Content.Grounds;

namespace Redoubt.Content;

/// <summary>Finds what a mission can't do without, before anybody plays it.</summary>
public static class LevelCheck
{
    /// <summary>Enemies attack the command centre from the end of their road.</summary>
    private const float NearestRoadEnd = 3;

    /// <summary>A line for each fault; none when all is well.</summary>
    public static IEnumerable<string> findFaults(IReadOnlyList<Level> levels, IReadOnlyList<EnemyKind> enemies) =>
    [
        .. findTwins(levels, level => level.Number, level => level.Name, "levels have the number"),
        .. findTwins(enemies, enemy => enemy.Values.Entry.UniqueId, enemy => enemy.Name, "enemies have the database entry"),
        .. findTwins(TacticalDatabase.All, entry => entry.UniqueId, entry => entry.TitleName, "entries of the database have the number"),
        .. findTwins(enemies, enemy => enemy.Values.Code, enemy => enemy.Name, "enemies have the code"),
        .. findGaps([.. levels.Where(isOffered).Select(level => level.Number)]),
        .. levels.Where(isOffered).SelectMany(findFaults),
    ];

    /// <summary>
    /// The same condition as in Levels.Campaign, so the two must change together. An unfinished
    /// mission counts as missing in findGaps: with 1, 2 and 4 on offer, 3 is reported.
    /// </summary>
    private static bool isOffered(Level level) => level is { IsMission: true, IsFinished: true };

    /// <summary>Each mission opens with a victory in the one before.</summary>
    private static IEnumerable<string> findGaps(int[] missions) =>
        Enumerable.Range(1, missions.DefaultIfEmpty().Max()).Except(missions).Select(number => $"No mission has the number {number}, so none after it ever opens");

    private static IEnumerable<string> findFaults(Level level)
    {
        // The empty case comes first because Paths[0] would throw. Only the first road is
        // measured: in Ochre Gate it ends at (0, 6.4), 1.6 from the centre.
        if (level.Ground.Paths.Length == 0) yield return $"{level.Name} has no road";
        else if (Vector2.Distance(level.Ground.Paths[0][^1], level.Ground.CommandCentre) > NearestRoadEnd)
            yield return $"{level.Name}: the road doesn't lead to the command centre";
        if (level.Ground.TowerSites.Length == 0) yield return $"{level.Name} has no platforms";
        foreach (var (place, angle) in level.Walls)
        {
            if (level.Ground.TroddenPaths.Any(path => comesFromBehind(path, place, angle)))
                yield return $"{level.Name}: the wall at {place} turns its back to those who come";
        }

        if (level.Waves.Length == 0) yield return $"{level.Name} has no waves";
        if (!isBaked(level)) yield return $"{level.Name} has no pictures yet: ./studio level \"{level.Name}\"";
        if (level.LowWay is (var low, _) && !level.Ground.Trails.ContainsKey(low)) yield return $"{level.Name}: there is no trail {low} for a low way";
        for (var i = 0; i < level.Waves.Length; i++)
            foreach (var fault in findFaults(level, level.Waves[i])) yield return $"{level.Name}, wave {i + 1}: {fault}";
        // Ends the check for a level without side waves, so whatever concerns all levels has to
        // stand above.
        if (level.SideWaves is not { } side) yield break;
        foreach (var way in side.Ways)
            if (SideWaves.findWay(level.Ground, way) is null) yield return $"{level.Name}, side waves: there is no way {way}";
        foreach (var fault in side.Hard.Concat(side.Survival).SelectMany(groups => findFaults(level, groups)))
            yield return $"{level.Name}, side waves: {fault}";
    }

    private static bool comesFromBehind(Vector2[] path, Vector2 wall, float angle)
    {
        var steps = SmoothPath.through(path);
        // Without the first step, nearest.Index - 1 can't fall below zero.
        var nearest = steps.Index().Skip(1).MinBy(step => Vector2.Distance(step.Item, wall));
        var outwards = new Vector2(MathF.Sin(float.DegreesToRadians(angle)), MathF.Cos(float.DegreesToRadians(angle)));
        // Angle 0 faces +Y, 90 faces +X. A positive product means that enemies walk the way the
        // wall faces, into its back. Ochre Gate's wall at (0, 3.5) has 180, hence (0, -1), while
        // the road there climbs in Y: negative, so it passes.
        return Vector2.Distance(nearest.Item, wall) < 1 && Vector2.Dot(nearest.Item - steps[nearest.Index - 1], outwards) > 0;
    }

    /// <summary>
    /// The three paths must match the folders and names that Level opens.
    /// </summary>
    private static bool isBaked(Level level) =>
        level.GroundPictures is { IsComplete: true }
        && new[] { $"maps/{level.FileName}.webp", $"planets/{level.FileName}.webp", $"outlooks/{level.FileName}.webp" }
            .All(file => File.Exists(Path.Combine(AppContext.BaseDirectory, "assets", file)));

    /// <summary>
    /// No iterator, since C# forbids yield return in a try block with a catch. An unreadable wave
    /// gives just the parser's message, and the waves after it are still checked.
    /// </summary>
    private static IEnumerable<string> findFaults(Level level, string wave)
    {
        WaveGroup[] groups;
        try
        {
            groups = WaveGroup.parse(wave);
        }
        catch (FormatException exception)
        {
            return [exception.Message];
        }

        return groups.Select(@group => findFault(level, @group)).OfType<string>();
    }

    private static string? findFault(Level level, WaveGroup group)
    {
        if (group.Kind is not { } kind) return $"no enemy has the code {group.Code}";
        // A group with a trail is settled here, so a flyer on one needs no air line.
        if (group.Trail is { } trail) return level.Ground.Trails.ContainsKey(trail) ? null : $"there is no trail {trail}";
        return kind.Values.IsFlyer && level.Ground.AirLines.Length == 0 ? $"{kind.Name} needs an air line" : null;
    }

    /// <summary>
    /// One line for each shared key, with the names of all who share it.
    /// </summary>
    private static IEnumerable<string> findTwins<T, TKey>(IEnumerable<T> all, Func<T, TKey> getKey, Func<T, string> getName, string what) =>
        from twins in all.GroupBy(getKey)
        where twins.Count() > 1
        select $"Several {what} {twins.Key}: {string.Join(", ", twins.Select(getName))}";
}
