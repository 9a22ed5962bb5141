/*
 * Shows the splash image for two seconds of scaled time, fades it out and then loads the scene
 * named in nextLevel. A routine started in onCreated does it all, without input from the player.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>The game's name, before anything else.</summary>
public sealed class SplashScreenManager : EnhancedBehaviour
{
    private const float FadeTime = 0.5f;

    /// <summary>Seconds before it fades.</summary>
    private const float SplashScreenDisplayTime = 2;

    public string nextLevel = "";
    public CanvasGroup splashScreenImage = null!;

    protected override void onCreated()
    {
        base.onCreated();
        AnalyticsController.onLevelStart();
        startRoutine(show());
    }

    private IEnumerator<Wait?> show()
    {
        yield return Yielders.getWaitScaled(SplashScreenDisplayTime);
        // Loading hangs on the end of the fade, so the image is gone before the scene changes.
        fade(splashScreenImage, FadeTime, 0, onComplete: () => Scenes.load(nextLevel));
    }
}
