namespace Redoubt;

/// <summary>
/// A component with cached references to its siblings and to the managers. Each subsystem adds its own getters here
/// in a part of this class.
/// </summary>
public abstract partial class CompRefEnhancedBehaviour : EnhancedBehaviour
{
    private ComponentAggregator? unitComponentAggregator;

    public ComponentAggregator UnitComponentAggregator =>
        unitComponentAggregator ??= getComponent<ComponentAggregator>() ?? SceneObject.add<ComponentAggregator>();

    public UpdateManager? ParentUpdateManager => UnitComponentAggregator.ParentUpdateManager;

    public GlobalUpdateManager GlobalUpdateManager => UnitComponentAggregator.GlobalUpdateManager;

    public ResourceManager ResourceManager => UnitComponentAggregator.ResourceManager;

    public TimeManager TimeManager => UnitComponentAggregator.TimeManager;
}
