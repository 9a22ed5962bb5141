namespace Redoubt;

/// <summary>The drone's lamps are green while a unit that it supports has somebody to shoot at, else red.</summary>
public sealed class AirDroneLightSpriteAnimationManager : UnitStateLinkedSpriteAnimationManager
{
    /// <summary>The base's own mappings have the red lamps.</summary>
    public StateTypeToRotationAnimationMapping[] greenLightStateTypeToRotationAnimationMappings = [];

    private AirDroneUnit airDroneUnit = null!;
    private bool isTargetInRangeLast;

    public override void managedUpdate()
    {
        base.managedUpdate();
        var isTargetInRange = airDroneUnit.doAnySupportedUnitsHaveTargetsInRange();
        if (isTargetInRange == isTargetInRangeLast) return;
        isTargetInRangeLast = isTargetInRange;
        showCurrentState();
    }

    protected override void onCreated()
    {
        base.onCreated();
        airDroneUnit = getComponentInFirstParent<AirDroneUnit>()!;
    }

    protected override RotationSpriteAnimations? findAnimations(Type stateType)
    {
        if (!isTargetInRangeLast) return base.findAnimations(stateType);
        foreach (var mapping in greenLightStateTypeToRotationAnimationMappings)
            if (mapping.State == stateType) return mapping.RotationSpriteAnimations;
        return null;
    }
}
