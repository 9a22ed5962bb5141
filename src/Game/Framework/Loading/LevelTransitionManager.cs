/*
 * Runs the loading screen as one fade of the main canvas group. SceneLoader loads the screen's
 * scene and calls initialise, whose completion action goes on to load the level. Once that is
 * ready, a callback swaps the loading text for the start button, and SceneLoader later fades the
 * screen out before it starts the level. While this manager is registered, SceneManager doesn't
 * start a level by itself.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>The loading screen: tells what awaits the player, and asks for the start when the level is there.</summary>
public sealed class LevelTransitionManager : SingletonManager
{
    private const string MISSION_NUMBER_PREFIX = "|  Mission ";

    /// <summary>Nothing moves while the player reads.</summary>
    private const int FrameRateWhileWaiting = 30;

    private Tween fadeTween;

    /// <summary>Holds the whole screen.</summary>
    public CanvasGroup MainCanvasGroup { get; set; } = null!;

    public Image LoadingBackgroundImage { get; set; } = null!;

    public TextLabel MissionNameText { get; set; } = null!;

    public TextLabel MissionNumberText { get; set; } = null!;

    public TextInputController MissionDescriptionText { get; set; } = null!;

    public TextLabel LoadingText { get; set; } = null!;

    public TextLabel PressToStartText { get; set; } = null!;

    public Button StartButton { get; set; } = null!;

    public void initialise(LevelDesc level, float fadeTime, Action onFadeInComplete)
    {
        MissionNameText.Text = level.MissionName;
        // Mission 3 reads "|  Mission 3".
        MissionNumberText.Text = $"{MISSION_NUMBER_PREFIX}{level.MissionNumber}";
        MissionDescriptionText.Text = level.LevelLoadingDescription;
        LoadingBackgroundImage.Sprite = level.LoadingScreenImage;
        LoadingBackgroundImage.getComponent<ResizeToHorizontallyFillScreenWithImage>()?.execute();
        fadeIn(fadeTime, onFadeInComplete);
    }

    public void fadeIn(float time, Action? onComplete) => fade(1, time, onComplete);

    public void fadeOut(float time, Action? onComplete) => fade(0, time, onComplete);

    protected override void onCreated()
    {
        base.onCreated();
        // Transparent from the start, so that the first fade-in has a way to go.
        MainCanvasGroup.Alpha = 0;
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        SceneLoader.IfPresent?.OnLevelReadyCallbacks.add(onLevelReadyToStart);
    }

    protected override void onDestroyed()
    {
        base.onDestroyed();
        // SceneLoader outlives this screen, so a callback left behind would reach a destroyed one
        // at the next level.
        SceneLoader.IfPresent?.OnLevelReadyCallbacks.remove(onLevelReadyToStart);
    }

    private void onLevelReadyToStart()
    {
        PressToStartText.SceneObject.Active = true;
        LoadingText.SceneObject.Active = false;
        StartButton.SceneObject.Active = true;
        DeviceManager.IfPresent?.TargetFrameRate = FrameRateWhileWaiting;
    }

    /// <summary>A fade that is replaced never calls its action.</summary>
    private void fade(float alpha, float time, Action? onComplete)
    {
        fadeTween.kill();
        // In real time, because a freshly created level sets the time scale to 0 and a scaled
        // fade-out would stand still before the level could start.
        fadeTween = MainCanvasGroup.fadeTo(alpha, time).inRealTime().onComplete(onComplete);
    }
}
