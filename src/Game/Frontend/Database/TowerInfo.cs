using Redoubt.Engine;

namespace Redoubt;

/// <summary>A kind of tower, or a step of the command centre.</summary>
public sealed class TowerInfo : UnitInfo
{
    public string Level { get; init; } = "";

    /// <summary>Describes rate of fire, range and damage.</summary>
    public Func<Weapon?>? PrimaryWeapon { get; set; }

    /// <summary>The kind of enemy that the tower is best against.</summary>
    public Func<EnemyInfo>? BestAgainst { get; init; }

    /// <summary>The price in the info box; written just before it is shown.</summary>
    public int Cost { get; set; }
}
