using Redoubt.Engine;

namespace Redoubt;

/// <summary>Lets a part of the interface appear softly each time it is switched on, in a pause as well.</summary>
public sealed class FadeInCanvasGroupOnEnable : EnhancedBehaviour
{
    public float fadeTime = 0.2f;

    private Tween fading;

    protected override void onEnabled()
    {
        var group = getComponent<CanvasGroup>()!;
        group.Alpha = 0;
        fading = group.fadeTo(1, fadeTime).inRealTime();
    }

    protected override void onDisabled() => fading.kill();
}
