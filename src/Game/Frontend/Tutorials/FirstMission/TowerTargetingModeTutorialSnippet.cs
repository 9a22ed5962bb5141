/*
 * Holds the targeting lesson back until the tower on one remembered platform can be used.
 * startWhenTowerDeployed stores the platform and subscribes; the callback unsubscribes, unlocks
 * the mode change and starts a routine that queues the lesson after one scaled second.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Explains the choice of targets with the heavy tower that the player has just built.</summary>
public sealed class TowerTargetingModeTutorialSnippet : TowerMenuTutorialSnippet
{
    private TowerPlatform? subjectTowerPlatform;

    protected override bool IsTutorialComplete
    {
        get => Progress.IsTowerAiTutorialComplete;
        set => Progress.IsTowerAiTutorialComplete = value;
    }

    private static PlayerUnitManager PlayerUnits => PlayerUnitManager.Instance;

    public void startWhenTowerDeployed(TowerPlatform platform)
    {
        if (IsTutorialComplete) return;
        subjectTowerPlatform = platform;
        PlayerUnits.OnNewlyBuiltTowerBecameInteractableCallback.add(onNewTowerBecameInteractable);
    }

    public void enableChangeTowerTargetingMode() => TowerBehaviourAssistant.Instance.CanChangeTargetingMode = true;

    /// <summary>It waits for <see cref="startWhenTowerDeployed"/>.</summary>
    protected override void listen() { }

    private void onNewTowerBecameInteractable(TowerUnit tower)
    {
        // Towers finished elsewhere leave the subscription in place, so the wait goes on.
        if (tower.OwningTowerPlatform != subjectTowerPlatform) return;
        PlayerUnits.OnNewlyBuiltTowerBecameInteractableCallback.remove(onNewTowerBecameInteractable);
        // Done before the check below, so that the choice is unlocked even when no lesson follows.
        enableChangeTowerTargetingMode();
        // The battle may have been decided while the tower was being built.
        if (SceneObject.Active) startRoutine(startAfterALook());
    }

    private IEnumerator<Wait?> startAfterALook()
    {
        yield return Yielders.getWaitScaled(1);
        // The condition looks at the platform anew, as the tower may have gone since the callback.
        startWhenPlayerIsFree(
            () => subjectTowerPlatform is { CurrentTower: not null, IsInteractable: true } && isQuietAt(subjectTowerPlatform.Position),
            () => explain<ChangeTowerTargetingMode>(subjectTowerPlatform!));
    }
}
