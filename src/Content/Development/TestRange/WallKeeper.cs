namespace Redoubt.Content;

/// <summary>Raises each wall as soon as it is charged.</summary>
internal sealed class WallKeeper : InjectableEnhancedBehaviour
{
    [InjectManager] private PlayerUnitManager playerUnits = null!;
    [InjectManager] private BattleScore score = null!;

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        playerUnits.registerOnAnyFortificationWallFullyCharged(wallBase => wallBase.tryRaiseWall());
        foreach (var wallBase in playerUnits.FortificationPlatformBases)
        {
            wallBase.OnWallDeployedCallback += wall => wall?.SceneObject.getOrCreateComponent<ScoredBuilding>();
            wallBase.OnWallDestroyedCallback += () => score.WallsLost++;
        }
    }
}
