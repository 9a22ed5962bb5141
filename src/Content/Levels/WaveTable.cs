using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>What comes in each wave of a level.</summary>
internal static class WaveTable
{
    /// <summary>By how much each repetition of a Survival wave is larger than the last one.</summary>
    public const float SurvivalGrowth = 1.15f;

    /// <summary>As <see cref="Level.GrowthOfHealth"/>.</summary>
    public const float SurvivalGrowthOfHealth = 0.045f;

    public const int SurvivalRepetitions = 5;

    /// <summary>Seconds in which even a large group arrives.</summary>
    private const float LongestArrival = 18;

    /// <summary>How much the time between two enemies varies.</summary>
    private const float GapSpread = 0.2f;

    /// <summary>The same on every map. Each comes five times; meant to be lost in the end.</summary>
    private static readonly string[] survival =
    [
        "6R 2P",
        "5R+ 2C 4F",
        "8C 8R+ 3B 5F+",
        "6C+ 16H 20R+ 8K",
        "20C+ 20C 40F+ 16K",
        "64C+ 160F+ 50K 14T",
    ];

    public static IReadOnlyList<WaveGroup[]> read(Level level, MissionMode mode) =>
        [.. (mode == MissionMode.Survival ? readSurvival(level) : level.Waves.Select(WaveGroup.parse)).Select(groups => sendLowWay(level, groups))];

    /// <param name="findPath">The way of a group; none for any road.</param>
    public static FixedEnemyWave toWave(IEnumerable<WaveGroup> groups, Func<WaveGroup, UnitPath?> findPath) =>
        new([.. from @group in groups
                let kind = @group.Kind
                where kind is not null
                let gap = MathF.Min(kind.Values.Gap, LongestArrival / @group.Number)
                select new EnemyGroupToSpawn(@group.Template!, @group.Number)
                {
                    DelayBeforeSpawn = new(gap * (1 - GapSpread), gap * (1 + GapSpread)),
                    PathToFollow = findPath(@group),
                }]);

    /// <summary>Who has survived all waves meets their walkers once more, in no order and ever faster.</summary>
    public static RandomEnemyWave createLastStand() => new()
    {
        EnemyTemplatesToSpawn = [.. survival.SelectMany(WaveGroup.parse).Select(group => group.Kind!)
            .Where(kind => !kind.Values.IsFlyer).Select(kind => kind.Template)],
        TotalEnemiesSpawnedByTime = Curve.linear((0, 0), (30, 60), (60, 180), (90, 400)),
    };

    private static WaveGroup[] sendLowWay(Level level, WaveGroup[] groups) => level.LowWay is (var trail, var codes)
        ? [.. groups.Select(group => codes.Contains(group.Code) ? group with { Trail = trail } : group)]
        : groups;

    private static List<WaveGroup[]> readSurvival(Level level)
    {
        var waves = new List<WaveGroup[]>();
        foreach (var groups in survival.Select(WaveGroup.parse))
            for (var i = 0; i < SurvivalRepetitions; i++)
            {
                var growth = MathF.Pow(SurvivalGrowth, i);
                waves.Add([.. groups.Where(@group => level.Ground.AirLines.Length > 0 || @group.Kind is not { Values.IsFlyer: true })
                    .Select(@group => @group with { Number = (int)MathF.Round(@group.Number * growth) })]);
            }

        return waves;
    }
}
