using Redoubt.Engine;

namespace Redoubt;

/// <summary>Lets a part of the interface appear softly each time it is switched on, in a pause as well.</summary>
public sealed class FadeInCanvasGroupOnEnable : EnhancedBehaviour
{
    private const float FadeTime = 0.2f;

    private Tween fading;

    protected override void onEnabled()
    {
        var group = getComponent<CanvasGroup>()!;
        group.Alpha = 0;
        fading = group.fadeTo(1, FadeTime).inRealTime();
    }

    protected override void onDisabled() => fading.kill();
}
