namespace Redoubt;

/// <summary>Knows how often the player has used each ability in this battle.</summary>
public sealed partial class SpecialAbilityManager : SingletonManager
{
    private readonly Dictionary<AbilityClass, int> abilityUsageByClass = [];

    /// <summary>The player has clicked one of the command centre's abilities: who waits for a place on the map gives way.</summary>
    public Callback OnAbilityClickedCallback { get; } = new();

    public void onSpecialAbilityExecuted(AbilityClass abilityClass) =>
        abilityUsageByClass[abilityClass] = getNumberOfTimesAbilityUsed(abilityClass) + 1;

    public int getNumberOfTimesAbilityUsed(AbilityClass abilityClass) => abilityUsageByClass.GetValueOrDefault(abilityClass);
}
