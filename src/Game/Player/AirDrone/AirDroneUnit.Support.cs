/*
 * Strengthens the units inside a trigger on the ground and lists them in supportedUnits.
 * startSupporting places the trigger and listens to it, its events add and drop units, and
 * stopSupporting removes it and drops whoever is left. Units can also be dropped from outside, as
 * when a tower is removed, so a unit may be reported twice and both handlers must bear that.
 */
using System.Globalization;
using Redoubt.Engine;

namespace Redoubt;

public sealed partial class AirDroneUnit
{
    private const float WeaponDamageBoostFraction = 0.3f;

    /// <summary>Tells at a unit how much stronger or weaker it has become.</summary>
    public TemplateDesc<TextAwardVisualisationController> powerUpVisualisationControllerTemplate = null!;

    /// <summary>Notices whom the drone flies over; lies on the ground below the orbit while there is one.</summary>
    public TemplateInstance<ISupportableByAirDroneTriggerEventRedirector> unitTriggerEventRedirectorTemplateInstance = null!;

    private readonly List<ISupportableByAirDrone> supportedUnits = new(4);
    /// <summary>
    /// Held in fields so that the same delegates are handed to add and later to remove.
    /// </summary>
    private readonly Action<ISupportableByAirDrone> onPlayerUnitEnterAbilityRangeAction;
    private readonly Action<ISupportableByAirDrone> onPlayerUnitExitAbilityRangeAction;

    public IReadOnlyList<ISupportableByAirDrone> SupportedUnits => supportedUnits;

    /// <summary>
    /// May be null, so calls through it are skipped when there is no such manager.
    /// </summary>
    private static SpecialAbilityManager? SpecialAbilities => SpecialAbilityManager.IfPresent;

    public bool doAnySupportedUnitsHaveTargetsInRange()
    {
        foreach (var unit in supportedUnits)
            if (unit.NumberOfTargetsInRange > 0) return true;
        return false;
    }

    /// <summary>The drone has reached its orbit.</summary>
    public void startSupporting()
    {
        // The centre on the ground must be known by now, as the trigger is placed there.
        var trigger = ResourceManager.Instance.loadInstance(unitTriggerEventRedirectorTemplateInstance, centreOfOrbitOnGroundPlane)!;
        trigger.OnTriggerEnterCallbacks.add(onPlayerUnitEnterAbilityRangeAction);
        trigger.OnTriggerExitCallbacks.add(onPlayerUnitExitAbilityRangeAction);
    }

    public void stopSupporting()
    {
        // Not while the level is being taken down.
        if (!SceneObject.ActiveInHierarchy) return;
        if (unitTriggerEventRedirectorTemplateInstance.Instance is { } trigger)
        {
            // The handlers come off before the trigger is released, so that a reused instance
            // doesn't report to this drone.
            trigger.OnTriggerEnterCallbacks.remove(onPlayerUnitEnterAbilityRangeAction);
            trigger.OnTriggerExitCallbacks.remove(onPlayerUnitExitAbilityRangeAction);
            ResourceManager.Instance.release(trigger.SceneObject);
            unitTriggerEventRedirectorTemplateInstance.Instance = null;
        }

        // Backwards, as each call removes its unit from this very list; going forwards would skip
        // every second one.
        for (var i = supportedUnits.Count - 1; i >= 0; i--) onPlayerUnitExitAbilityRange(supportedUnits[i]);
    }

    /// <summary>Of no effect on units that it doesn't support.</summary>
    public void onPlayerUnitExitAbilityRange(ISupportableByAirDrone unit)
    {
        // Remove also tells whether the unit was listed, so the boost is taken back once for each
        // time it was given.
        if (!supportedUnits.Remove(unit)) return;
        // The unit's answer decides only about the text shown; the manager and the callback are
        // told in either case.
        if (unit.removeWeaponDamageBoost()) displayPowerUpOrDownVisualisation(-WeaponDamageBoostFraction, unit);
        SpecialAbilities?.onUnitSupportedBySpecialAbilityEnd(unit.Unit!);
        AirDroneManager.OnUnitExitsSupportRangeCallback.invoke(unit);
    }

    private void onPlayerUnitEnterAbilityRange(ISupportableByAirDrone unit)
    {
        // A second entry without an exit between them would otherwise boost the unit twice.
        if (supportedUnits.Contains(unit)) return;
        supportedUnits.Add(unit);
        if (unit.applyWeaponDamageBoost(WeaponDamageBoostFraction)) displayPowerUpOrDownVisualisation(WeaponDamageBoostFraction, unit);
        SpecialAbilities?.onUnitSupportedBySpecialAbilityStart(unit.Unit!);
        AirDroneManager.OnUnitEntersSupportRangeCallback.invoke(unit);
    }

    private void displayPowerUpOrDownVisualisation(float change, ISupportableByAirDrone unit)
    {
        var award = ResourceManager.Instance.loadInstance(powerUpVisualisationControllerTemplate, unit.Unit!.Position)!;
        Span<char> text = stackalloc char[8];
        // 0.3 becomes +30% and -0.3 becomes -30%, which fits well into the eight characters.
        // Rounding comes before the cast, which would cut off a fraction such as that of 29.99.
        // The buffer lives on the stack, so the text is valid only until this method returns.
        text.TryWrite(CultureInfo.InvariantCulture, $"{(int)MathF.Round(change * 100):+0;-0}%", out var length);
        if (change > 0) award.displayAwardAddedVisualisation(text[..length]);
        else award.displayAwardRemovedVisualisation(text[..length]);
    }
}
