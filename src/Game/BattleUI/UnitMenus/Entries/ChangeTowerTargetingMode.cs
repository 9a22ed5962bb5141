namespace Redoubt;

/// <summary>Whom the tower attacks first.</summary>
public sealed class ChangeTowerTargetingMode : UnitMenuAction
{
    /// <summary>Every mode exactly once, in the order in which clicks go through them.</summary>
    public TargetingModeToButtonSpriteMapping[] targetingModeToButtonSpriteMappings = [];

    /// <summary>Also off until tutorials have taught it.</summary>
    public override bool IsInteractable
    {
        get => base.IsInteractable
            && TowerBehaviourAssistant.IfPresent is not { CanChangeTargetingMode: false };
        set => base.IsInteractable = value;
    }

    public TargetingModeToButtonSpriteMapping getTargetingModeMapping(TargetingMode targetingMode) =>
        targetingModeToButtonSpriteMappings[getIndex(targetingMode)];

    public TargetingModeToButtonSpriteMapping getNextTargetingModeMapping(TargetingMode currentTargetingMode) =>
        targetingModeToButtonSpriteMappings[(getIndex(currentTargetingMode) + 1) % targetingModeToButtonSpriteMappings.Length];

    private int getIndex(TargetingMode targetingMode) =>
        Array.FindIndex(targetingModeToButtonSpriteMappings, mapping => mapping.TargetingMode == targetingMode);
}
