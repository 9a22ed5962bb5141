namespace Redoubt;

/// <summary>A class of enemies, for those who ask for strength instead of a kind.</summary>
public readonly record struct EnemyGroupKey(ArmourClass ArmourClass, EnemyUnitLevel EnemyUnitLevel)
{
    public override string ToString() => $"{ArmourClass} - {EnemyUnitLevel}";
}
