namespace Redoubt;

/// <summary>
/// A component with cached references to its siblings. Each subsystem adds its own getters here
/// in a part of this class.
/// </summary>
public abstract partial class CompRefEnhancedBehaviour : EnhancedBehaviour
{
    private ComponentAggregator? unitComponentAggregator;

    public ComponentAggregator UnitComponentAggregator =>
        unitComponentAggregator ??= getComponent<ComponentAggregator>() ?? SceneObject.add<ComponentAggregator>();
}
