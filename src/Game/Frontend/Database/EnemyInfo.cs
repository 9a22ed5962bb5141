namespace Redoubt;

public sealed class EnemyInfo : UnitInfo
{
    /// <summary>Shown instead of the word for the speed.</summary>
    public string? SpeedDescOverride { get; init; }

    public string SpeedDesc { get; set; } = "";

    public string ArmourDesc { get; set; } = "";
}
