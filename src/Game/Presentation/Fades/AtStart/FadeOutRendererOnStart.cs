using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Fades all renderers of its object out, be they sprites, lines or particles, each time the object comes into play.
/// </summary>
public sealed class FadeOutRendererOnStart : CompRefEnhancedBehaviour
{
    private readonly List<Renderer> fading = [];
    private readonly List<Tween> fades = [];
    private readonly Action startAction;
    private readonly Action completeAction;
    private RendererGroupController rendererGroupController = null!;
    private Tween delay;

    public float fadeTime = 0.2f;
    public float fadeDelay = 1;

    /// <summary>Whether the object returns to the pool when all have gone.</summary>
    public bool releaseOnFadeOut = true;

    public FadeOutRendererOnStart() => (startAction, completeAction) = (fadeOut, complete);

    public override void onRelease()
    {
        base.onRelease();
        delay.kill();
        foreach (var fade in fades) fade.kill();
        fades.Clear();
        // The group has taken its materials back by itself.
        foreach (var renderer in fading) renderer.Enabled = true;
        fading.Clear();
    }

    public override void onLoadFromCacheComplete()
    {
        base.onLoadFromCacheComplete();
        wait();
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        rendererGroupController = getRequiredComponent<RendererGroupController>();
        wait();
    }

    private void wait() => delay = Tweens.after(fadeDelay, startAction).boundTo(this);

    private void fadeOut()
    {
        foreach (var renderer in rendererGroupController.listRenderers())
        {
            if (rendererGroupController.requestStartUsingInstanceMaterial(renderer) is not { } material) continue;
            fading.Add(renderer);
            fades.Add(material.fadeTo(0, fadeTime).boundTo(renderer));
        }

        delay = Tweens.after(fadeTime, completeAction).boundTo(this);
    }

    private void complete()
    {
        foreach (var renderer in fading) renderer.Enabled = false;
        if (releaseOnFadeOut) ResourceManager.Instance.release(SceneObject);
    }
}
