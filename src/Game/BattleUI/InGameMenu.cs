using Redoubt.Engine;

namespace Redoubt;

/// <summary>The panel that unfolds over the paused battle.</summary>
public sealed partial class InGameMenu : CompRefEnhancedBehaviour
{
    private const float TimeToTransitionMenu = 0.2f;

    private Tween gameMenuScaleTween;
    private Tween fadeTween;

    /// <summary>The part that unfolds.</summary>
    public RectTransform Panel { get; set; } = null!;

    /// <summary>All of it, with what dims the battle.</summary>
    public CanvasGroup Group { get; set; } = null!;

    public void display()
    {
        if (!SceneObject.Active)
        {
            SceneObject.Active = true;
            Group.Alpha = 0;
            Panel.Transform.LocalScale = new(1, 0, 1);
        }

        unfold(1).onComplete(static () => GlobalManagerRegistry.getManager<DeviceManager>()?.startLowPowerMode());
    }

    public void hide(Action onHidden)
    {
        GlobalManagerRegistry.getManager<DeviceManager>()?.startGameMode();
        unfold(0).onComplete(() =>
        {
            SceneObject.Active = false;
            onHidden();
        });
    }

    private Tween unfold(float height)
    {
        fadeTween.kill();
        fadeTween = Group.fadeTo(height, TimeToTransitionMenu).inRealTime();
        gameMenuScaleTween.kill();
        return gameMenuScaleTween = Panel.Transform.scaleTo(new System.Numerics.Vector3(1, height, 1),
            TimeToTransitionMenu).inRealTime();
    }
}
