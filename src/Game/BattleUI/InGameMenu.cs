using Redoubt.Engine;

namespace Redoubt;

/// <summary>The panel that unfolds over the paused battle.</summary>
public sealed partial class InGameMenu : CompRefEnhancedBehaviour
{
    private const float TimeToTransitionMenu = 0.2f;

    private Tween gameMenuScaleTween;

    /// <summary>The part that unfolds.</summary>
    public RectTransform Panel { get; set; } = null!;

    public void display()
    {
        SceneObject.Active = true;
        Panel.Transform.LocalScale = new(1, 0, 1);
        unfold(1);
    }

    public void hide(Action onHidden)
    {
        getComponent<CanvasGroup>()?.fadeTo(0, TimeToTransitionMenu).inRealTime();
        unfold(0).onComplete(() =>
        {
            SceneObject.Active = false;
            onHidden();
        });
    }

    private Tween unfold(float height)
    {
        gameMenuScaleTween.kill();
        return gameMenuScaleTween = Panel.Transform.scaleTo(new System.Numerics.Vector3(1, height, 1),
            TimeToTransitionMenu).inRealTime();
    }
}
