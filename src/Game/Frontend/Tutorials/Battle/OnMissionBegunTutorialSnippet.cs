using Redoubt.Engine;

namespace Redoubt;

/// <summary>What this mission has that others before it had not, before the first wave.</summary>
public abstract class OnMissionBegunTutorialSnippet : BattleTutorialSnippet
{
    /// <summary>Until the player has read where he is.</summary>
    private const float Delay = 6;

    protected override void listen() => CameraManager.PlayerOrthographicCameraController?.registerOnCameraControlEnabledCallback(() =>
        startRoutine(startDelayed()));

    protected virtual void startTutorial()
    {
        pauseAndDisableInputs();
        startSequence();
    }

    private IEnumerator<Wait?> startDelayed()
    {
        yield return Yielders.getWaitScaled(Delay);
        claimOrQueue(startTutorial);
    }
}
