using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Lets its object appear softly each time it is switched on, also while the battle is paused, and go as softly.</summary>
internal sealed class Fader : Component
{
    private const float Duration = 0.2f;

    private Tween tween;

    public CanvasGroup Group { get; set; } = null!;

    public void close()
    {
        tween.kill();
        tween = Group.fadeTo(0, Duration).inRealTime().onComplete(() => SceneObject.Active = false);
    }

    protected override void onEnabled()
    {
        tween.kill();
        Group.Alpha = 0;
        tween = Group.fadeTo(1, Duration).inRealTime();
    }
}
