using Redoubt.Engine;

namespace Redoubt;

/// <summary>What this mission has that others before it had not, before the first wave.</summary>
public abstract class OnMissionBegunTutorialSnippet : BattleTutorialSnippet
{
    /// <summary>Until the player has read where he is.</summary>
    private const float Delay = 6;

    protected override void listen() => CameraManager.Instance.PlayerOrthographicCameraController?.OnCameraControlEnabledCallback.add(() =>
        startRoutine(startDelayed()));

    /// <summary>Nothing is asked of the player, so he may build meanwhile.</summary>
    protected virtual void startTutorial() => startSequence();

    private IEnumerator<Wait?> startDelayed()
    {
        yield return Yielders.getWaitScaled(Delay);
        startWhenPlayerIsFree(isQuietAtCommandCentre, startTutorial);
    }
}
