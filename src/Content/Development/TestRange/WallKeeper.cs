namespace Redoubt.Content;

/// <summary>Raises each wall as soon as it is charged.</summary>
internal sealed class WallKeeper : EnhancedBehaviour
{
    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        PlayerUnitManager.Instance.registerOnAnyFortificationWallFullyCharged(wallBase => wallBase.tryRaiseWall());
        foreach (var wallBase in PlayerUnitManager.Instance.FortificationPlatformBases)
        {
            wallBase.OnWallDeployedCallback.add(wall => wall?.SceneObject.getOrCreateComponent<ScoredBuilding>());
            wallBase.OnWallDestroyedCallback.add(() => BattleScore.Instance.WallsLost++);
        }
    }
}
