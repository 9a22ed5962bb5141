namespace Redoubt;

public sealed class EnemyInfo : UnitInfo
{
    public string SpeedDesc { get; set; } = "";

    /// <summary>Shown instead, for those whom the usual words don't describe well.</summary>
    public string? SpeedDescOverride { get; init; }

    public string ArmourDesc { get; set; } = "";
}
