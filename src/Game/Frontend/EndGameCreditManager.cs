/*
 * Runs the ending as a chain in which each step starts the next. The screen fades in, typeSummary
 * reveals the text and then offers the credits button, whose click swaps the summary for the
 * credits and starts scroll. The end of the roll and the skip button both finish in leave, which
 * fades out and loads the main menu. Two flags keep the swap and the leaving from starting twice.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>The end of the campaign: a last dispatch is typed, then the credits roll by, and the main menu opens again.</summary>
public sealed class EndGameCreditManager : SingletonManager
{
    private const int CharactersPerStep = 2;
    private const float ScrollDelay = 1;
    private const int FrameRate = 60;
    private const float TotalScrollTime = 40;
    private const float EnableSkipCreditButtonDelay = 5;
    private const float SecondsPerCharacterToType = 0.02f;

    /// <summary>Of the panels and of the whole screen, in seconds.</summary>
    private const float FadeOutTime = 0.5f;

    /// <summary>The whole screen.</summary>
    public CanvasGroup mainCanvas = null!;

    public CanvasGroup missionSummaryCanvasGroup = null!;
    public TextLabel missionCompleteText = null!;
    public Button showCreditsButton = null!;
    public CanvasGroup creditsCanvasGroup = null!;
    public ScrollView creditsView = null!;
    public Button skipCreditsButton = null!;

    private bool areCreditsShown;
    private bool isLeaving;

    public void onShowCreditsButtonClicked()
    {
        if (areCreditsShown) return;
        // Set before the fade, so that a second click during it can't start the credits again.
        areCreditsShown = true;
        fade(missionSummaryCanvasGroup, FadeOutTime, 0, onComplete: () =>
        {
            missionSummaryCanvasGroup.SceneObject.Active = false;
            creditsCanvasGroup.Alpha = 0;
            creditsCanvasGroup.SceneObject.Active = true;
            fade(creditsCanvasGroup, FadeOutTime, 1, onComplete: scroll);
        });
    }

    public void onSkipCreditsButtonClicked() => leave();

    protected override void onRegistered()
    {
        base.onRegistered();
        missionCompleteText.VisibleCharacters = 0;
        mainCanvas.Alpha = 0;
        showCreditsButton.SceneObject.Active = skipCreditsButton.SceneObject.Active = creditsCanvasGroup.SceneObject.Active = false;
        // The waits below run in scaled time, so a scale of 0 left from before would stop the
        // typing.
        Time.TimeScale = 1;
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        Device.StaysAwake = true;
        Device.TargetFrameRate = FrameRate;
        fade(mainCanvas, FadeOutTime, 1, onComplete: () => startRoutine(typeSummary()));
    }

    private IEnumerator<Wait?> typeSummary()
    {
        var length = missionCompleteText.Text.Length;
        // Overshoots the end on purpose of the condition: a text of 5 goes 2, 4, 6, and one of 4
        // also takes the step to 6, so the last characters are shown for odd lengths too.
        for (var visible = 0; visible <= length;)
        {
            visible += CharactersPerStep;
            missionCompleteText.VisibleCharacters = visible;
            yield return Yielders.getWaitScaled(SecondsPerCharacterToType);
        }

        showCreditsButton.SceneObject.Active = true;
    }

    private void scroll()
    {
        creditsView.Position = new(0, 1);
        // Runs from 1, the top, to 0 and then leaves by itself, about 41 seconds after the start
        // with the delay.
        Tweens.to(() => 1f, part => creditsView.Position = new(0, part), 0, TotalScrollTime)
            .withEase(Ease.Linear).withDelay(ScrollDelay).boundTo(this).onComplete(leave);
        startRoutine(offerToSkip());
    }

    private IEnumerator<Wait?> offerToSkip()
    {
        yield return Yielders.getWaitScaled(EnableSkipCreditButtonDelay);
        skipCreditsButton.SceneObject.Active = true;
    }

    private void leave()
    {
        // The roll goes on while the screen fades out after a skip, so its end may call this
        // again.
        if (isLeaving) return;
        isLeaving = true;
        fade(mainCanvas, FadeOutTime, 0, onComplete: () => Scenes.load(SceneLoader.MAIN_MENU_SCENE));
    }
}
