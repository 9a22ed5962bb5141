/*
 * Gathers the wall bases below this object, inactive ones included, and listens to all of them
 * until the first wall is deployed, which it passes to discover.
 */
namespace Redoubt;

/// <summary>The places where the player can raise walls.</summary>
public sealed partial class PlayerUnitManager
{
    private readonly List<FortificationPlatformBase> fortificationPlatformBases = [];

    public IReadOnlyList<FortificationPlatformBase> FortificationPlatformBases => fortificationPlatformBases;

    protected override void onCreated()
    {
        base.onCreated();
        SceneObject.getComponentsInChildren(fortificationPlatformBases, includeInactive: true);
        foreach (var wallBase in fortificationPlatformBases) wallBase.OnWallDeployedCallback.add(discoverFirstWall);
    }

    private void discoverFirstWall(FortificationPlatformWall? wall)
    {
        // A call without a wall keeps the listeners, so a later wall is still discovered.
        if (wall is null) return;
        discover(wall);
        foreach (var wallBase in fortificationPlatformBases) wallBase.OnWallDeployedCallback.remove(discoverFirstWall);
    }
}
