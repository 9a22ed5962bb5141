namespace Redoubt;

/// <summary>What a targeting mode that the player chooses means for towers.</summary>
public sealed class TowerBehaviourAssistant : SingletonManager
{
    /// <summary>Every mode but the default one, exactly once.</summary>
    public Dictionary<TargetingMode, TowerTargetPrioritisationHierarchy> TargetingModeToTargetPrioritisationHierarchy { get; } = [];

    /// <summary>Tutorials switch the choice off.</summary>
    public bool CanChangeTargetingMode { get; set; } = true;

    public TowerTargetPrioritisationHierarchy getTargetPrioritisationHierarchy(TargetingMode targetingMode) =>
        TargetingModeToTargetPrioritisationHierarchy[targetingMode];
}
