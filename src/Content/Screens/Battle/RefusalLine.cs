using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Says for a moment why a menu refuses something, in a line of its own.</summary>
internal sealed class RefusalLine : CompRefEnhancedBehaviour
{
    private const float Height = 40;

    /// <summary>Real seconds.</summary>
    private const float ShownTime = 2.5f;

    private TextLabel text = null!;
    private float timeLeft;

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        text = SceneObject.addText("", Lettering.Button, 0, 0, 0, Height, Palette.Red, TextAlign.Centre);
        text.SceneObject.Active = false;
        InGameUIManager.OnMenuActionRefusedCallback.add(explain);
    }

    protected override void onFrame()
    {
        if (timeLeft > 0 && (timeLeft -= Time.RealDeltaTime) <= 0) text.SceneObject.Active = false;
    }

    protected override void onDisabled()
    {
        timeLeft = 0;
        text.SceneObject.Active = false;
    }

    private void explain(RefusalReason reason)
    {
        if (!IsActiveAndEnabled) return;
        text.Text = reason switch
        {
            RefusalReason.NotEnoughCredits => "NOT ENOUGH CREDITS",
            RefusalReason.NotCharged => "STILL CHARGING",
            _ => "NOT POSSIBLE RIGHT NOW",
        };
        text.SceneObject.Active = true;
        timeLeft = ShownTime;
    }
}
