using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Says for a moment why a menu refuses something, in a line of its own.</summary>
internal sealed class RefusalLine : CompRefEnhancedBehaviour
{
    private const float Height = 40;

    private TextLabel? text;

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        text = SceneObject.addText("", Lettering.Button, 0, 0, 0, Height, Palette.Red, TextAlign.Centre);
        text.SceneObject.Active = false;
        text.SceneObject.add<CanvasGroup>();
        text.SceneObject.add<FadeOutCanvasGroupOnEnable>(fade => (fade.fadeDelay, fade.fadeTime) = (2, 0.5f));
        InGameUIManager.Instance.OnMenuActionRefusedCallback.add(explain);
    }

    /// <summary>The next box begins without it.</summary>
    protected override void onDisabled() => text?.SceneObject.Active = false;

    private void explain(RefusalReason reason)
    {
        // The other boxes hear of it as well.
        if (!SceneObject.ActiveInHierarchy) return;
        text!.Text = reason switch
        {
            RefusalReason.NotEnoughCredits => "NOT ENOUGH CREDITS",
            RefusalReason.NotCharged => "STILL CHARGING",
            RefusalReason.OutOfReach => "OUT OF REACH",
            _ => "NOT POSSIBLE RIGHT NOW",
        };
        // Once more from the start.
        text.SceneObject.Active = false;
        text.SceneObject.Active = true;
    }
}
