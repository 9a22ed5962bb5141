using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Fades graphics and fadeables together and reports once. A new request silently ends the one before. Needs at least one
/// graphic.
/// </summary>
public sealed class GraphicsFadeController : CompRefEnhancedBehaviour
{
    private readonly List<Graphic> graphicsToFade = [];
    private readonly List<IFadeable> fadeables = [];
    private readonly List<Tween> fadeTweens = [];

    public void fadeOut(float fadeTime, Action? onCompleteCallback = null) => fade(0, fadeTime, onCompleteCallback);

    public void fadeIn(float fadeTime, Action? onCompleteCallback = null)
    {
        SceneObject.Active = true;
        fade(1, fadeTime, onCompleteCallback);
    }

    /// <summary>At once. Running fades go on: abort them first for a clean start.</summary>
    public void setAlpha(float alpha)
    {
        foreach (var graphic in graphicsToFade)
            if (graphic.exists()) graphic.Colour = graphic.Colour.withAlpha(alpha);
        foreach (var fadeable in fadeables)
            if (fadeable.exists()) fadeable.setAlpha(alpha);
    }

    public void abortAll()
    {
        foreach (var tween in fadeTweens) tween.kill();
        fadeTweens.Clear();
    }

    public override void onRelease()
    {
        base.onRelease();
        abortAll();
    }

    protected override void onCreated()
    {
        base.onCreated();
        SceneObject.getComponentsInChildren(graphicsToFade, includeInactive: false);
        SceneObject.getComponentsInChildren(fadeables, includeInactive: false);
    }

    private void fade(float alpha, float fadeTime, Action? onComplete)
    {
        if (graphicsToFade.Count == 0)
        {
            logError("Graphic must be set");
            return;
        }

        abortAll();
        foreach (var graphic in graphicsToFade)
            if (graphic.exists()) fadeTweens.Add(graphic.fadeTo(alpha, fadeTime));
        foreach (var fadeable in fadeables)
        {
            if (!fadeable.exists()) continue;
            fadeTweens.Add(Tweens
                .to(fadeable, static item => item.getAlpha(), static (item, value) => item.setAlpha(value), alpha, fadeTime));
        }

        // Last, and of its own: an item that is destroyed on the way reports nothing.
        fadeTweens.Add(Tweens.after(fadeTime, onComplete).boundTo(this));
    }
}
