namespace Redoubt;

/// <summary>Tutorials leave the player the platforms and towers that they are about.</summary>
public sealed partial class PlayerUnitManager
{
    /// <summary>The others don't answer to taps.</summary>
    public void onlyAllowSelectionOfTowerPlatforms(params IReadOnlyCollection<TowerPlatform> allowed)
    {
        foreach (var platform in listAllTowerPlatforms())
        {
            if (platform.SceneObject.getComponentInChildren<UnitSelector>(includeInactive: true) is { } selector)
                selector.SceneObject.Active = allowed.Contains(platform);
            else logError($"The platform {platform.Name} has no selector");
        }
    }

    public void allowSelectionOfAllTowerPlatforms() => onlyAllowSelectionOfTowerPlatforms([.. listAllTowerPlatforms()]);
}
