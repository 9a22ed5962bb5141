using Redoubt.Engine;

namespace Redoubt;

/// <summary>Fades the renderers of its own object; 1 shows them as they were made.</summary>
public abstract class FadeableRenderer<T> : EnhancedBehaviour, IFadeable where T : Renderer
{
    private readonly List<T> renderers = [];
    private readonly List<float> maxAlphas = [];
    private float currentAlpha = 1;

    public float getAlpha() => currentAlpha;

    public void setAlpha(float alpha)
    {
        currentAlpha = alpha;
        findRenderers();
        for (var i = 0; i < renderers.Count; i++) setAlphaOf(renderers[i], maxAlphas[i] * Math.Clamp(alpha, 0, 1));
    }

    protected abstract float getAlphaOf(T renderer);

    protected abstract void setAlphaOf(T renderer, float alpha);

    protected override void onCreated()
    {
        base.onCreated();
        findRenderers();
    }

    // Others may fade it before its own creation hook has run.
    private void findRenderers()
    {
        if (renderers.Count > 0) return;
        SceneObject.getComponents(renderers);
        foreach (var renderer in renderers) maxAlphas.Add(getAlphaOf(renderer));
    }
}
