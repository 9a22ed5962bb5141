/*
 * Subscribes on first activation to the callbacks of each platform base listed at that moment: a
 * full charge raises the wall, deployment makes it a ScoredBuilding, and destruction adds to
 * WallsLost.
 */
namespace Redoubt.Content;

/// <summary>Raises each wall as soon as it is charged.</summary>
internal sealed class WallKeeper : EnhancedBehaviour
{
    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        foreach (var wallBase in PlayerUnitManager.Instance.FortificationPlatformBases)
        {
            wallBase.OnFullyChargedCallback.add(charged => charged.tryRaiseWall());
            wallBase.OnWallDeployedCallback.add(wall => wall?.SceneObject.getOrCreateComponent<ScoredBuilding>());
            wallBase.OnWallDestroyedCallback.add(() => BattleScore.Instance.WallsLost++);
        }
    }
}
