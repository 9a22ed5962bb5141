namespace Redoubt;

/// <summary>By what the health of one side is multiplied.</summary>
public sealed record DifficultySettingGroup(float MediumHealthFraction, float HardHealthFraction, float SurvivalHealthFraction)
{
    public float this[DifficultyLevel level] => level switch
    {
        DifficultyLevel.Hard => HardHealthFraction,
        DifficultyLevel.Survival => SurvivalHealthFraction,
        _ => MediumHealthFraction,
    };
}
