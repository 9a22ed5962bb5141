namespace Redoubt;

public sealed class EnemyInfo : UnitInfo
{
    public string SpeedDesc { get; set; } = "";

    public string ArmourDesc { get; set; } = "";
}
