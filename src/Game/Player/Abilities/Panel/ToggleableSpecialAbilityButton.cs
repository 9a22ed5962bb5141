namespace Redoubt;

/// <summary>Stays chosen until the player has done something more, or chooses another one.</summary>
public abstract class ToggleableSpecialAbilityButton : RechargeableSpecialAbilityButton
{
    public abstract void toggleOff();
}
