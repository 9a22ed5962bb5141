/*
 * Runs the short life of a pooled text: start launches a fade and a growth while onFrame lifts the
 * object, and the end of the fade hands it back to ResourceManager. onFirstActivated starts the
 * first showing, onLoadFromCacheComplete the later ones. onRelease has to undo what the tweens
 * changed, or the next showing would begin transparent and enlarged.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>What a killed enemy has paid floats up from it.</summary>
public sealed class DeathCredits : CompRefEnhancedBehaviour
{
    private const float FadeDelay = 0.5f;
    private const float FadeTime = 1;
    private const float GrowTime = 0.8f;
    private const float Growth = 1.5f;

    /// <summary>Units a second.</summary>
    private const float Drift = 0.5f;

    private readonly Action releaseAction;
    private TextLabel text = null!;
    private Tween fadeTween;
    private Tween scaleTween;

    public DeathCredits() => releaseAction = () => ResourceManager.Instance.release(SceneObject);

    public int CreditValue
    {
        set => text.set($"<sprite=credits>{value}");
    }

    public override void onRelease()
    {
        base.onRelease();
        // An early release would otherwise leave the fade running, and its end would release the
        // object again.
        fadeTween.kill();
        scaleTween.kill();
        text.Colour = text.Colour.withAlpha(1);
        LocalScale = Vector3.One;
    }

    public override void onLoadFromCacheComplete()
    {
        base.onLoadFromCacheComplete();
        start();
    }

    protected override void onCreated()
    {
        base.onCreated();
        text = SceneObject.getComponentInChildren<TextLabel>(includeInactive: true)!;
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        start();
    }

    protected override void onFrame()
    {
        if (!IsInCacheOrIsBeingPreparedForCached) Position += SceneManager.Instance.BaseUpVector * (Drift * TimeManager.DeltaTime);
    }

    private void start()
    {
        // At normal speed the text lasts 0.5 + 1 = 1.5 seconds and drifts 0.75 units.
        fadeTween = text.fadeTo(0, FadeTime).withDelay(FadeDelay).onComplete(releaseAction);
        scaleTween = Transform.scaleTo(Growth, GrowTime);
    }
}
