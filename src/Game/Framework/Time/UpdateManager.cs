using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Calls the updateable components of its object and of the objects below that have no nearer update manager,
/// in the order of the hierarchy.
/// </summary>
public sealed class UpdateManager : CompRefEnhancedBehaviour
{
    private readonly List<IUpdateableBehaviour> updateables = [];
    private readonly HashSet<IUpdateableBehaviour> updateablesRegistry = [];
    private bool isInitialised;
    private bool isWalked;

    public void register(IUpdateableBehaviour updateable)
    {
        initialise();
        if (updateablesRegistry.Add(updateable)) updateables.Add(updateable);
    }

    public void deregister(IUpdateableBehaviour updateable)
    {
        if (updateablesRegistry.Remove(updateable)) updateables.Remove(updateable);
    }

    /// <summary>
    /// Walks the live list: who joins during the walk is still called in it, and who follows a component that
    /// leaves from at or before the current place has to wait for the next frame.
    /// </summary>
    internal void managedUpdate()
    {
        for (var i = 0; i < updateables.Count; i++)
        {
            var updateable = updateables[i];
            try
            {
                if (updateable.isEnabled()) updateable.managedUpdate();
            }
            catch (Exception exception)
            {
                Log.exception(exception, updateable);
            }
        }
    }

    protected override void onCreated()
    {
        base.onCreated();
        initialise();
    }

    protected override void onEnabled()
    {
        // One that has nothing to call when it is enabled is left out until it is enabled again.
        if (IsProcessingPreCacheWarmUp || updateables.Count == 0 || GlobalUpdateManager.IfPresent is not { } updates) return;
        updates.register(this);
        isWalked = true;
    }

    protected override void onDisabled()
    {
        if (isWalked) GlobalUpdateManager.IfPresent?.deregister(this);
        isWalked = false;
    }

    private void initialise()
    {
        if (isInitialised) return;
        isInitialised = true;
        SceneObject.getComponentsInChildren(updateables, includeInactive: true);
        updateables.RemoveAll(updateable => updateable.Owner.getComponentInParents<UpdateManager>(includeSelf: true) != this);
        updateablesRegistry.UnionWith(updateables);
    }
}
