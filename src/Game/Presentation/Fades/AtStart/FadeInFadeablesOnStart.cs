using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Lets all fadeable sprites, lines and texts of its object appear softly, each time the object comes into play. A tween of its
/// own for each of them keeps what was made half transparent so.
/// </summary>
public sealed class FadeInFadeablesOnStart : EnhancedBehaviour
{
    public float fadeTime = 0.2f;
    public float fadeDelay = 1;

    private readonly List<IFadeable> fadeables = [];
    private readonly List<float> endAlphas = [];
    private readonly List<Tween> fades = [];

    public override void onRelease()
    {
        base.onRelease();
        stopFades();
    }

    public override void onLoadFromCacheComplete()
    {
        base.onLoadFromCacheComplete();
        fadeIn();
    }

    protected override void onCreated()
    {
        base.onCreated();
        SceneObject.getComponentsInChildren(fadeables, includeInactive: true);
        foreach (var fadeable in fadeables) endAlphas.Add(fadeable.getAlpha());
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        fadeIn();
    }

    private void fadeIn()
    {
        stopFades();
        for (var i = 0; i < fadeables.Count; i++)
        {
            fadeables[i].setAlpha(0);
            fades.Add(Tweens.to(fadeables[i], static item => item.getAlpha(), static (item, alpha) => item.setAlpha(alpha),
                endAlphas[i], fadeTime).withDelay(fadeDelay));
        }
    }

    private void stopFades()
    {
        foreach (var fade in fades) fade.kill();
        fades.Clear();
    }
}
