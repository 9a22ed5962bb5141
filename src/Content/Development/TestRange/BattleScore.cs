using System.Globalization;

namespace Redoubt.Content;

/// <summary>What has happened in a trial battle. The same seed gives the same numbers.</summary>
internal sealed class BattleScore : SingletonManager, IRunResult
{
    public int Spawned { get; set; }

    public int Kills { get; set; }

    /// <summary>All that enemies have lost.</summary>
    public double Damage { get; set; }

    /// <summary>All that the player's side has lost.</summary>
    public double Losses { get; set; }

    public int WallsLost { get; set; }

    public string describe() => string.Create(CultureInfo.InvariantCulture,
        $"battle: kills={Kills} damage={Damage:0.00} spawned={Spawned} alive={Spawned - Kills} losses={Losses:0.00} walls={WallsLost}");
}
