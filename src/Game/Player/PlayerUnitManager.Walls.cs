namespace Redoubt;

/// <summary>The places where the player can raise walls.</summary>
public sealed partial class PlayerUnitManager
{
    private readonly List<FortificationPlatformBase> fortificationPlatformBases = [];

    public IReadOnlyList<FortificationPlatformBase> FortificationPlatformBases => fortificationPlatformBases;

    public void registerOnAnyFortificationWallFullyCharged(Action<FortificationPlatformBase> handler)
    {
        foreach (var wallBase in fortificationPlatformBases) wallBase.OnFullyChargedCallback.add(handler);
    }

    public void deregisterOnAnyFortificationWallFullyCharged(Action<FortificationPlatformBase> handler)
    {
        foreach (var wallBase in fortificationPlatformBases) wallBase.OnFullyChargedCallback.remove(handler);
    }

    protected override void onCreated()
    {
        base.onCreated();
        SceneObject.getComponentsInChildren(fortificationPlatformBases, includeInactive: true);
        foreach (var wallBase in fortificationPlatformBases) wallBase.OnWallDeployedCallback.add(discoverFirstWall);
    }

    private void discoverFirstWall(FortificationPlatformWall? wall)
    {
        if (wall is null) return;
        discover(wall);
        foreach (var wallBase in fortificationPlatformBases) wallBase.OnWallDeployedCallback.remove(discoverFirstWall);
    }
}
