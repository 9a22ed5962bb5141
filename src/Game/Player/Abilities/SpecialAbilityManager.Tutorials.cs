using Redoubt.Engine;

namespace Redoubt;

/// <summary>What tutorials do with the panel while they explain something.</summary>
public sealed partial class SpecialAbilityManager
{
    [InjectComponent] private CanvasGroup canvasGroup = null!;

    public void disableInput() => canvasGroup.Interactable = false;

    public void enableInput() => canvasGroup.Interactable = true;

    public void toggleOffAllSpecialAbilities()
    {
        foreach (var button in allSpecialAbilities) (button as ToggleableSpecialAbilityButton)?.toggleOff();
    }
}
