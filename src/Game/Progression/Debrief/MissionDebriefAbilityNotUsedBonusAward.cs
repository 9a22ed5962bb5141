/*
 * Given if the chosen ability was available and used zero times; without a SpecialAbilityManager
 * both comparisons with null fail, so it is neither available nor awarded.
 */
namespace Redoubt;

/// <summary>For doing without an ability that the player had.</summary>
public sealed class MissionDebriefAbilityNotUsedBonusAward : MissionDebriefBonusAward
{
    public AbilityClass abilityClass;

    public override bool IsAvailable => Abilities?.isAbilityAvailable(abilityClass) == true;

    public override bool IsAwarded => Abilities?.getNumberOfTimesAbilityUsed(abilityClass) == 0;

    private static SpecialAbilityManager? Abilities => SpecialAbilityManager.IfPresent;
}
