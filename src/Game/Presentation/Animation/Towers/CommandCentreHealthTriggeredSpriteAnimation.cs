namespace Redoubt;

/// <summary>
/// Damage that is seen while the health lies in a band: an opening animation, a looping one for as long as it stays there,
/// and a closing one.
/// </summary>
public sealed class CommandCentreHealthTriggeredSpriteAnimation : SingleSpriteAnimationManager
{
    public SpriteAnimation[] animationsToPlayInSequence = [];
    public float playBelowHealth = 0.61f;
    public float playEqualAndAboveHealth = 0.31f;

    private AttackableTarget? attackableTarget;
    private int currentAnimationIndex = -1;

    protected override void onCreated()
    {
        base.onCreated();
        attackableTarget = getComponentInFirstParent<AttackableTarget>();
    }

    protected override void onEnabled()
    {
        base.onEnabled();
        attackableTarget?.registerOnHealthFractionChangedCallback(onHealthChange);
    }

    protected override void onDisabled() => attackableTarget?.deregisterOnHealthFractionChangedCallback(onHealthChange);

    private void onHealthChange(float oldFraction, float newFraction)
    {
        var wasBelow = oldFraction < playBelowHealth;
        var isBelow = newFraction < playBelowHealth;
        if (isBelow && !wasBelow && newFraction >= playEqualAndAboveHealth)
        {
            if (IsPlaying || animationsToPlayInSequence.Length == 0) return;
            SpriteRenderer?.Enabled = true;
            playNext(currentAnimationIndex = 0);
            return;
        }

        var hasLeft = (wasBelow && !isBelow) || (newFraction < playEqualAndAboveHealth && oldFraction >= playEqualAndAboveHealth);
        if (hasLeft && IsPlaying && CurrentAnimation!.Loop) stop();
    }

    private void playNext(int index) => play(animationsToPlayInSequence[index], onAnimationComplete);

    private void onAnimationComplete(AnimationPlaybackState state)
    {
        if (currentAnimationIndex < animationsToPlayInSequence.Length - 1)
        {
            playNext(++currentAnimationIndex);
            return;
        }

        SpriteRenderer?.Sprite = null;
        SpriteRenderer?.Enabled = false;
    }
}
