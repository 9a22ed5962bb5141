/*
 * Keeps two lists, filled by initialise, and answers each change of the rhythm with one fade per
 * thing in them. The base class holds those tweens, times them and kills them when the flicker
 * stops.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Flickers graphics of the interface and whatever else fades with them.</summary>
public sealed class GraphicFlicker : AlphaFlicker
{
    /// <summary>Otherwise only what is on the object itself.</summary>
    public bool flickerChildGraphics = true;

    private readonly List<Graphic> graphics = [];
    private readonly List<IFadeable> fadeables = [];

    protected override bool IsEmpty => graphics.Count + fadeables.Count == 0;

    public override void initialise()
    {
        graphics.Clear();
        fadeables.Clear();
        if (flickerChildGraphics)
        {
            // Children that are inactive now are left out, and don't flicker until initialise is
            // called again.
            SceneObject.getComponentsInChildren(graphics, includeInactive: false);
            SceneObject.getComponentsInChildren(fadeables, includeInactive: false);
        }
        else
        {
            SceneObject.getComponents(graphics);
            SceneObject.getComponents(fadeables);
        }

        // Touch areas get no fade from this list.
        graphics.RemoveAll(static graphic => graphic is TouchArea);
    }

    protected override void startFades(float alpha, float duration)
    {
        foreach (var graphic in graphics)
            if (graphic.exists()) add(graphic.fadeTo(alpha, duration));
        // Things destroyed since the search are still listed, so each is checked before its fade.
        foreach (var fadeable in fadeables)
            if (fadeable.exists())
                add(Tweens.to(fadeable, static item => item.getAlpha(), static (item, value) => item.setAlpha(value), alpha, duration));
    }
}
