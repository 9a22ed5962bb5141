using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Fades graphics and fadeables together and reports once. A new request silently ends the one before. Needs at least one
/// graphic.
/// </summary>
public sealed class GraphicsFadeController : CompRefEnhancedBehaviour
{
    private readonly List<Tween> fadeTweens = [];
    private readonly Action disableAction;

    /// <summary>Whether what is not listed is also looked for on the active descendants.</summary>
    public bool includeChildren = true;

    /// <summary>Found when left empty.</summary>
    public List<Graphic> graphicsToFade = [];

    /// <summary>Found when left empty.</summary>
    public List<IFadeable> fadeables = [];

    /// <summary>Fades go on while the battle is paused for choosing towers.</summary>
    public bool canFlickerWhenPaused;

    public GraphicsFadeController() => disableAction = () => SceneObject.Active = false;

    public void fadeOut(float fadeTime, Action? onCompleteCallback = null) => fade(0, fadeTime, onCompleteCallback);

    public void fadeIn(float fadeTime, Action? onCompleteCallback = null)
    {
        SceneObject.Active = true;
        fade(1, fadeTime, onCompleteCallback);
    }

    public void fadeOutAndDisable(float fadeTime) => fade(0, fadeTime, disableAction);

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
        find(graphicsToFade);
        find(fadeables);
    }

    private void find<T>(List<T> items) where T : class
    {
        if (items.Count > 0) return;
        if (includeChildren) SceneObject.getComponentsInChildren(items, includeInactive: false);
        else SceneObject.getComponents(items);
    }

    private void fade(float alpha, float fadeTime, Action? onComplete)
    {
        if (graphicsToFade.Count == 0)
        {
            logError("Graphic must be set");
            return;
        }

        abortAll();
        var isReal = canFlickerWhenPaused
            && InGameUIManager.IfPresent is { DoAllowTowerSelectionWhenPaused: true };
        foreach (var graphic in graphicsToFade)
            if (graphic.exists()) fadeTweens.Add(graphic.fadeTo(alpha, fadeTime).inRealTime(isReal));
        foreach (var fadeable in fadeables)
        {
            if (!fadeable.exists()) continue;
            fadeTweens.Add(Tweens
                .to(fadeable, static item => item.getAlpha(), static (item, value) => item.setAlpha(value), alpha, fadeTime)
                .inRealTime(isReal));
        }

        // Last, and of its own: an item that is destroyed on the way reports nothing.
        fadeTweens.Add(Tweens.after(fadeTime, onComplete).boundTo(this).inRealTime(isReal));
    }
}
