using Redoubt.Engine;

namespace Redoubt;

/// <summary>While the player first looks for a target. He may choose it at once.</summary>
public sealed class OnBomberFirstUsedTutorialSnippet : BattleTutorialSnippet
{
    /// <summary>The road has lit up by then.</summary>
    private const float Delay = 0.5f;

    protected override bool IsTutorialComplete
    {
        get => Progress.IsBomberTutorialComplete;
        set => Progress.IsBomberTutorialComplete = value;
    }

    protected override void listen()
    {
        var bomber = BomberManager.IfPresent;
        bomber?.OnPointOnPathSelectionModeStartedCallback.add(() =>
        {
            if (SceneObject.Active) startRoutine(startDelayed());
        });
        bomber?.OnActionExecutedCallback.add(_ =>
        {
            if (sequencer.IsPlaying) TutorialScreen.onTextClicked();
        });
    }

    private IEnumerator<Wait?> startDelayed()
    {
        yield return Yielders.getWaitScaled(Delay);
        if (InputManager.Instance.InputMode != InputMode.PickPositionOnPath || !tryClaim()) yield break;
        // In colour: he must see whom he aims at.
        holdGame();
        startSequence();
    }
}
