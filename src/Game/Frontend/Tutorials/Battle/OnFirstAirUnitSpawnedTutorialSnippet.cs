/*
 * Shows the player his first flying enemies. A spawn starts a delayed routine, which waits until
 * he has stopped aiming, looks for flyers that are still there, pauses and moves the camera to one
 * of them before the sequence starts.
 */
using Redoubt.Engine;

namespace Redoubt;

public sealed class OnFirstAirUnitSpawnedTutorialSnippet : BattleTutorialSnippet
{
    /// <summary>Until there is something to see.</summary>
    private const float Delay = 4.5f;

    protected override bool IsTutorialComplete
    {
        get => Progress.IsAirUnitEnemyTutorialComplete;
        set => Progress.IsAirUnitEnemyTutorialComplete = value;
    }

    protected override void listen() => EnemyUnitManager.Instance.OnAirUnitSpawnedCallback.add(onAirUnitSpawned);

    private void onAirUnitSpawned()
    {
        if (SceneObject.Active && !GlobalTutorialCoordinator.IsTutorialPlaying) startRoutine(startDelayed());
    }

    private IEnumerator<Wait?> startDelayed()
    {
        yield return Yielders.getWaitScaled(Delay);
        // Nobody loses his aim to a lesson.
        while (IsPlayerAiming) yield return null;
        // They may have been shot by now: then the next ones count.
        var flyers = listFlyers();
        // The claim comes last, so it isn't made for an empty sky.
        if (flyers.Length == 0 || !tryClaim()) yield break;
        pauseAndDisableInputs();
        // The first flyer only decides where the camera goes; all those listed keep their colour.
        moveCameraTo(flyers[0].Transform.Position, () =>
        {
            TutorialScreen.desaturateAllBut(flyers);
            startSequence();
        });
    }

    private static SceneObject[] listFlyers()
    {
        var enemies = new List<SceneObject>();
        Scenes.findWithTag(GlobalTags.IN_PRIMARY_WAVE, enemies);
        // An object without an EnemyUnit doesn't match the pattern and is left out.
        return [.. enemies.Where(enemy => enemy.getComponent<EnemyUnit>() is { IsAirUnit: true })];
    }
}
