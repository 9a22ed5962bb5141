/*
 * Draws one of the player's buildings at random and destroys or silences it if it is a tower that
 * enemies can attack and suppress. A draw that meets a wall's place or an empty platform has no
 * effect.
 */
using Redoubt.Engine;

namespace Redoubt.Benchmarks;

/// <summary>What befalls any of the player's buildings.</summary>
internal static class Mishaps
{
    private const float SecondsOfSilence = 5;

    public static void destroyTower(Random chance) =>
        pickTower(chance)?.AttackableTarget!.applyDamage(1e9f, applyCreditsIfKilled: false, showHealthBar: true);

    public static void silenceTower(Random chance) => pickTower(chance)?.suppressOffensiveCapabilities(SecondsOfSilence);

    /// <summary>
    /// Platforms and wall places have equal chances. There must be at least one, or the index
    /// fails.
    /// </summary>
    public static Unit pickBuilding(Random chance)
    {
        Unit[] buildings = [.. PlayerUnitManager.Instance.listAllTowerPlatforms(), .. PlayerUnitManager.Instance.FortificationPlatformBases];
        return buildings[chance.Next(buildings.Length)];
    }

    /// <summary>One that enemies could harm.</summary>
    private static TowerUnit? pickTower(Random chance) =>
        pickBuilding(chance) is TowerPlatform { CurrentTower: { AttackableTarget: { CanBeAttacked: true, CanBeSuppressed: true } } tower } ? tower : null;
}
