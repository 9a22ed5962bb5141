using Redoubt.Engine;

namespace Redoubt;

/// <summary>Marks a unit by sprites of its own and leaves the unit's looks alone.</summary>
public abstract class SpriteHighlightEffect : Effect, IFadeable
{
    private readonly List<FadeableSpriteRenderer> fadeableSpriteRenderers = [];
    private float currentAlpha = 1;

    public float getAlpha() => currentAlpha;

    public void setAlpha(float alpha)
    {
        foreach (var sprite in fadeableSpriteRenderers) sprite.setAlpha(alpha);
        currentAlpha = alpha;
    }

    protected override void onCreated()
    {
        base.onCreated();
        SceneObject.getComponentsInChildren(fadeableSpriteRenderers, includeInactive: true);
    }
}
