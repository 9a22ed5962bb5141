using Redoubt.Engine;

namespace Redoubt;

/// <summary>Shows a part of the interface for a moment each time it is switched on, and switches it off again.</summary>
public sealed class FadeOutCanvasGroupOnEnable : EnhancedBehaviour
{
    public float fadeTime = 0.2f;

    /// <summary>Seconds to read it.</summary>
    public float fadeDelay;

    private Tween fading;

    protected override void onEnabled()
    {
        var group = getComponent<CanvasGroup>()!;
        group.Alpha = 1;
        fading = group.fadeTo(0, fadeTime).withDelay(fadeDelay).onComplete(() => SceneObject.Active = false);
    }

    protected override void onDisabled() => fading.kill();
}
