using Redoubt.Engine;

namespace Redoubt;

/// <summary>What tutorials do with the panel while they explain something.</summary>
public sealed partial class SpecialAbilityManager
{
    [InjectComponent] private CanvasGroup canvasGroup = null!;

    public void hideInstantly() => canvasGroup.Alpha = 0;

    public void showInstantly() => canvasGroup.Alpha = 1;

    public void disableInput() => canvasGroup.Interactable = false;

    public void enableInput() => canvasGroup.Interactable = true;

    public void toggleOffAllSpecialAbilities()
    {
        foreach (var button in allSpecialAbilities) (button as ToggleableSpecialAbilityButton)?.toggleOff();
    }

    /// <summary>To one that is still drawn while the rest has lost its colours, and back.</summary>
    public void changeLayerOnGraphics(int layer)
    {
        var graphics = new List<Graphic>();
        SceneObject.getComponentsInChildren(graphics, includeInactive: false);
        foreach (var graphic in graphics) graphic.SceneObject.Layer = layer;
    }
}
