namespace Redoubt;

/// <summary>Knows how often the player has used each ability in this battle.</summary>
public sealed partial class SpecialAbilityManager : SingletonManager
{
    private readonly Dictionary<AbilityClass, int> abilityUsageByClass = [];

    public void onSpecialAbilityExecuted(AbilityClass abilityClass) =>
        abilityUsageByClass[abilityClass] = getNumberOfTimesAbilityUsed(abilityClass) + 1;

    public int getNumberOfTimesAbilityUsed(AbilityClass abilityClass) => abilityUsageByClass.GetValueOrDefault(abilityClass);
}
