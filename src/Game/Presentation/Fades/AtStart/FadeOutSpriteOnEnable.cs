/*
 * Runs on a pooled object: onCreated records the sprite's alpha, each onEnabled starts a delayed
 * fade to 0, and its completion releases the object. onRelease puts the recorded alpha back,
 * without which the next use would start invisible.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Fades its sprite out after each activation, then returns the object to the pool: the way home of stains.</summary>
public sealed class FadeOutSpriteOnEnable : CompRefEnhancedBehaviour
{
    private readonly Action releaseAction;
    private SpriteRenderer spriteRenderer = null!;
    private float startAlpha;
    private Tween tween;

    public float fadeTime = 0.2f;
    public float fadeDelay = 1;

    public FadeOutSpriteOnEnable() => releaseAction = () => ResourceManager.Instance.release(SceneObject);

    public override void onRelease()
    {
        base.onRelease();
        tween.kill();
        spriteRenderer.Alpha = startAlpha;
    }

    protected override void onCreated()
    {
        base.onCreated();
        spriteRenderer = SceneObject.getComponentInChildren<SpriteRenderer>(includeInactive: true)!;
        startAlpha = spriteRenderer.Alpha;
    }

    protected override void onEnabled() =>
        tween = spriteRenderer.fadeTo(0, fadeTime).withDelay(fadeDelay).onComplete(releaseAction);

    /// <summary>
    /// Leaves the alpha where the fade had got to; onRelease resets it.
    /// </summary>
    protected override void onDisabled() => tween.kill();
}
