using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// The references that all components of one scene object share, each looked up once. Every subsystem adds its own
/// getters in a part of this class and a getter of the same name to <see cref="CompRefEnhancedBehaviour"/>.
/// </summary>
public sealed partial class ComponentAggregator : Component
{
    private ComponentRef<UpdateManager>? parentUpdateManager;
    private ManagerRef<GlobalUpdateManager>? globalUpdateManager;
    private ManagerRef<ResourceManager>? resourceManager;
    private ManagerRef<TimeManager>? timeManager;

    /// <summary>On the own object, else on the nearest ancestor.</summary>
    public UpdateManager? ParentUpdateManager => (parentUpdateManager ??= new(this, findSelfOrFirstParent: true)).Component;

    public GlobalUpdateManager GlobalUpdateManager => onceRegistered(ref globalUpdateManager);

    public ResourceManager ResourceManager => onceRegistered(ref resourceManager);

    public TimeManager TimeManager => atFirstUse(ref timeManager);

    /// <summary>A component of the same object; it may be added later.</summary>
    private T? sibling<T>(ref ComponentRef<T>? holder) where T : class
    {
        holder ??= new(this);
        return holder.Component ?? (holder.Component = getComponent<T>());
    }

    /// <summary>
    /// A manager that is none until it has registered. The result is not marked as nullable, since from first
    /// activation on it is there: ask <c>exists()</c> where it may be too early or too late.
    /// </summary>
    private static T onceRegistered<T>(ref ManagerRef<T>? holder) where T : SingletonManager
    {
        if (holder is null && !GlobalManagerRegistry.isManagerRegistered<T>()) return null!;
        return atFirstUse(ref holder);
    }

    /// <summary>A manager that must have registered before the first call; else it is logged and stays missing.</summary>
    private static T atFirstUse<T>(ref ManagerRef<T>? holder) where T : SingletonManager => (holder ??= new()).Component!;
}
