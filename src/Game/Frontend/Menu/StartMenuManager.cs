/*
 * Switches between the start panel and the credits, or leaves for the main menu. Each action
 * passes startChange, which refuses while another is running, and then fades the old groups out
 * before others appear. The switches end in endChange, which accepts input again and sets the
 * frame rate for the panel now shown.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>The first screen on which the player can do something.</summary>
public sealed class StartMenuManager : SingletonManager
{
    private const float FadeTime = 0.5f;

    /// <summary>The player reads or thinks: few frames are enough.</summary>
    private const int FrameRate = 30;

    /// <summary>For a list that moves.</summary>
    private const int CreditsFrameRate = 60;

    /// <summary>The start panel.</summary>
    public CanvasGroup startMenuGroup = null!;

    public CanvasGroup creditsMenuGroup = null!;
    public CanvasGroup backButtonGroup = null!;
    public ScrollView credits = null!;

    /// <summary>Holds the whole screen.</summary>
    public CanvasGroup masterGroup = null!;

    public Audio uiToggleSfx = new();
    public Audio uiSuccessfulSfx = new();

    /// <summary>
    /// Leaving for the main menu doesn't clear it, so no other change can begin during that fade.
    /// </summary>
    private bool isChanging;

    public void loadMainMenu()
    {
        if (!startChange(uiSuccessfulSfx)) return;
        // The planet goes as softly as it comes.
        if (Camera.Main is { } camera)
            Tweens.to(camera, static camera => camera.Fade.A, static (camera, value) => camera.Fade = Colour.Black.withAlpha(value), 1, FadeTime)
                .inRealTime();
        fade(masterGroup, FadeTime, 0, onComplete: static () => Scenes.load(SceneLoader.MAIN_MENU_SCENE));
    }

    public void showCredits()
    {
        // The panel is tested first because startChange already sets the flag; in the other order,
        // a call with the panel hidden would leave it set with no fade to clear it.
        if (!startMenuGroup.SceneObject.Active || !startChange(uiToggleSfx)) return;
        fade(startMenuGroup, FadeTime, 0, onComplete: () =>
        {
            startMenuGroup.SceneObject.Active = false;
            appear(creditsMenuGroup);
            // Back to the beginning of the list, wherever the player left it last time.
            credits.Position = new(0, 1);
            // Both groups fade in for the same time; the one started last reports the end for
            // both.
            appear(backButtonGroup, () => endChange(CreditsFrameRate));
        });
    }

    public void hideCredits()
    {
        if (!creditsMenuGroup.SceneObject.Active || !startChange(uiToggleSfx)) return;
        fade(creditsMenuGroup, FadeTime, 0);
        // Only this second fade has a completion, which switches off both groups; they share one
        // duration.
        fade(backButtonGroup, FadeTime, 0, onComplete: () =>
        {
            creditsMenuGroup.SceneObject.Active = backButtonGroup.SceneObject.Active = false;
            appear(startMenuGroup, () => endChange(FrameRate));
        });
    }

    protected override void onRegistered()
    {
        base.onRegistered();
        AnalyticsController.onLevelStart();
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        DeviceManager.IfPresent?.TargetFrameRate = FrameRate;
    }

    /// <summary>One at a time: a second tap during a fade does nothing.</summary>
    private bool startChange(Audio sound)
    {
        if (isChanging) return false;
        isChanging = true;
        sound.playRandom(SceneObject);
        return true;
    }

    private void endChange(int frameRate)
    {
        isChanging = false;
        DeviceManager.IfPresent?.TargetFrameRate = frameRate;
    }

    private void appear(CanvasGroup group, Action? onComplete = null)
    {
        // Transparent before it is switched on, or the group could flash at its old alpha.
        group.Alpha = 0;
        group.SceneObject.Active = true;
        fade(group, FadeTime, 1, onComplete: onComplete);
    }
}
