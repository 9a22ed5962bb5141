/*
 * Follows the input mode: when picking begins, each eligible unit gets an effect, and when it
 * ends, all effects are released. In between, registerActiveTower and deregisterActiveTower add
 * and remove single highlights as towers come and go. Both paths share
 * activeHighlightEffectInstances, which holds the effects that still have to be released.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>While the player picks a unit for an ability, those that he can pick are lit up.</summary>
public sealed partial class PlayerUnitManager
{
    private readonly List<EffectBundle> activeHighlightEffectInstances = new(20);

    /// <summary>Laid over each unit that can be picked.</summary>
    public Template? HighLightEffectTemplate { get; set; }

    private bool IsPickingUnit => InputManager.IfPresent is { InputMode: InputMode.SelectPlayerUnitForSpecialAbility };

    public int getNumberOfUnitsEligibleForSupportBySpecialAbility() => listUnitsEligibleForSupport().Count();

    public void tryStopHighlightingPlayerUnit(SceneObject unit)
    {
        // For a tower, the object to pass is its platform's, as that is what was lit. A unit
        // without a highlight is passed over quietly.
        if (activeHighlightEffectInstances.FindLast(effect => effect.SceneObjectToApplyEffectTo == unit) is not { } highlight) return;
        activeHighlightEffectInstances.Remove(highlight);
        ResourceManager.Instance.release(highlight.SceneObject);
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        InputManager.IfPresent?.OnInputModeChangeCallback.add(onInputModeChange);
    }

    private void onInputModeChange(InputMode oldMode, InputMode newMode)
    {
        if (newMode == InputMode.SelectPlayerUnitForSpecialAbility)
        {
            foreach (var unit in listUnitsEligibleForSupport()) highlight(unit);
        }
        else if (oldMode == InputMode.SelectPlayerUnitForSpecialAbility)
        {
            foreach (var effect in activeHighlightEffectInstances) ResourceManager.Instance.release(effect.SceneObject);
            activeHighlightEffectInstances.Clear();
        }
    }

    /// <summary>
    /// Those that no ability supports already. Towers are shown by their platforms, as those are what the player picks.
    /// </summary>
    private IEnumerable<SceneObject> listUnitsEligibleForSupport()
    {
        // Runs lazily over the live list, so no tower may be registered or removed while a caller
        // enumerates. With three towers on platforms, one of them supported, and an unsupported
        // command centre, it yields three objects.
        foreach (var tower in activeTowerUnits)
            if (tower.OwningTowerPlatform is { } platform && !isSupported(tower)) yield return platform.SceneObject;
        if (CommandCentreManager.IfPresent?.CommandCentre is { } centre && !isSupported(centre)) yield return centre.SceneObject;
    }

    /// <summary>
    /// Without a SpecialAbilityManager, a unit counts as unsupported.
    /// </summary>
    private static bool isSupported(Unit unit) =>
        SpecialAbilityManager.IfPresent?.isUnitSupportedBySpecialAbility(unit) is true;

    private void highlight(SceneObject unit)
    {
        if (HighLightEffectTemplate is null)
        {
            logError("No highlight effect template is set");
            return;
        }

        var effect = ResourceManager.Instance.loadInstance(HighLightEffectTemplate, unit.Transform.Position).getRequiredComponent<EffectBundle>();
        // The effect must not release itself, because the list releases it later.
        effect.apply(unit, automaticallyReleaseOnCompletion: false);
        activeHighlightEffectInstances.Add(effect);
    }
}
