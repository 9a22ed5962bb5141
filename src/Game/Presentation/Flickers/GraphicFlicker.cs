using Redoubt.Engine;

namespace Redoubt;

/// <summary>Flickers graphics of the interface and whatever else fades with them.</summary>
public class GraphicFlicker : AlphaFlicker
{
    /// <summary>Otherwise only what is on the object itself.</summary>
    public bool flickerChildGraphics = true;

    /// <summary>The first item's alpha counts as fully visible.</summary>
    public bool limitAlphaToStartValue;

    private readonly List<Graphic> graphics = [];
    private readonly List<IFadeable> fadeables = [];
    private float maxAlpha = 1;

    protected override bool IsEmpty => graphics.Count + fadeables.Count == 0;

    public override void initialise() => find(SceneObject);

    protected void find(SceneObject target)
    {
        graphics.Clear();
        fadeables.Clear();
        if (flickerChildGraphics)
        {
            target.getComponentsInChildren(graphics, includeInactive: false);
            target.getComponentsInChildren(fadeables, includeInactive: false);
        }
        else
        {
            target.getComponents(graphics);
            target.getComponents(fadeables);
        }

        graphics.RemoveAll(static graphic => graphic is TouchArea);
        if (!limitAlphaToStartValue) maxAlpha = 1;
        else if (graphics.Count > 0) maxAlpha = graphics[0].Colour.A;
        else if (fadeables.Count > 0) maxAlpha = fadeables[0].getAlpha();
    }

    protected override void startFades(float alpha, float duration)
    {
        foreach (var graphic in graphics)
            if (graphic.exists()) add(graphic.fadeTo(alpha * maxAlpha, duration));
        foreach (var fadeable in fadeables)
            if (fadeable.exists())
                add(Tweens.to(fadeable, static item => item.getAlpha(), static (item, value) => item.setAlpha(value), alpha * maxAlpha, duration));
    }
}
