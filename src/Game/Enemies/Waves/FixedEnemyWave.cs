/*
 * Brings out listed groups in order, each enemy after a random delay of its own. Both announce and
 * spawnWave go through the groups alike and take a path of the spawner for each enemy whose group
 * has none, so both ask for the same path numbers. The boosts return changed copies, as waves are
 * shared.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Groups in their order.</summary>
public sealed record FixedEnemyWave(params IReadOnlyList<EnemyGroupToSpawn> EnemyGroupsToSpawn) : SpawningWave
{
    public override bool DoesUseSpecificPaths => EnemyGroupsToSpawn.Any(group => group.PathToFollow is not null);

    /// <summary>
    /// An upper limit: enemies that fail their probability roll are counted too.
    /// </summary>
    public override int getTotalSpawnCount() => EnemyGroupsToSpawn.Sum(group => group.NumberToSpawn);

    public override IEnumerable<(Template? Kind, UnitPath? Path)> announce(WaveRun run)
    {
        foreach (var group in EnemyGroupsToSpawn)
            for (var i = 0; i < group.NumberToSpawn; i++) yield return (group.Template, group.PathToFollow ?? run.takePath());
    }

    public override IEnumerator<Wait?> spawnWave(WaveRun run)
    {
        // Each delay counts from the moment the last enemy was due: frames don't add to them.
        var due = Time.Scaled;
        foreach (var group in EnemyGroupsToSpawn)
            for (var i = 0; i < group.NumberToSpawn; i++)
            {
                due += Math.Max(0, group.DelayBeforeSpawn.Random);
                while (Time.Scaled < due) yield return null;
                // Taken before the roll: an enemy that stays away still uses up its path, and
                // those after it keep the ones announced for them.
                var path = group.PathToFollow ?? run.takePath();
                if (group.SpawnProbabilityFraction < 1 && GameRandom.value() >= group.SpawnProbabilityFraction) continue;
                run.spawn(group.Template, path);
            }
    }

    /// <summary>It multiplies the delays: above 1 the wave becomes slower.</summary>
    public override SpawningWave boostSpawnRate(float boostFactor) =>
        withGroups(group => group with { DelayBeforeSpawn = group.DelayBeforeSpawn * boostFactor });

    /// <summary>
    /// Halves go to the even number: with a factor of 1.5 a group of 1 becomes 2, but one of 3
    /// (4.5) becomes 4.
    /// </summary>
    public override SpawningWave boostTotalEnemiesSpawned(float boostFactor) =>
        withGroups(group => group with { NumberToSpawn = (int)MathF.Round(group.NumberToSpawn * boostFactor) });

    private FixedEnemyWave withGroups(Func<EnemyGroupToSpawn, EnemyGroupToSpawn> change) =>
        this with { EnemyGroupsToSpawn = [.. EnemyGroupsToSpawn.Select(change)] };
}
