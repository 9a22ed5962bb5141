namespace Redoubt;

/// <summary>Drives all units: walks the enabled update managers once a frame.</summary>
public sealed class GlobalUpdateManager : SingletonManager
{
    private readonly List<UpdateManager> updateManagers = [];

    public void register(UpdateManager updateManager) => updateManagers.Add(updateManager);

    public void deregister(UpdateManager updateManager) => updateManagers.Remove(updateManager);

    protected override void onFrame()
    {
        // The live list, on purpose: who joins during the walk is still called in it.
        for (var i = 0; i < updateManagers.Count; i++) updateManagers[i].managedUpdate();
    }
}
