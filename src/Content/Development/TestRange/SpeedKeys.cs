using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Lets a developer set the pace: 1 to 4.</summary>
internal sealed class SpeedKeys : CompRefEnhancedBehaviour
{
    protected override void onFrame()
    {
        // The loading screen may still lie over the level, and its clock must not run yet.
        if (!SceneManager.Instance.IsStarted || SceneManager.Instance.IsPaused) return;
        for (var key = 0; key < 4; key++)
            if (Input.wasPressed(Key.Digit1 + key)) SceneManager.Instance.fastForwardTime(key + 1);
    }
}
