namespace Redoubt;

/// <summary>Shows a turret: it unfolds, turns, fires, and folds again. Callbacks run at once where an animation is missing.</summary>
public class TowerSpriteAnimationManager : UnitSingleSpriteAnimationManager
{
    public RotationSpriteAnimations? TurningAnimations { get; set; }

    public RotationSpriteAnimations? AttackingAnimations { get; set; }

    public SpriteAnimation? ActivatingAnimation { get; set; }

    public SpriteAnimation? DeactivatingAnimation { get; set; }

    public float TowerAnimationAttackingPlaybackSpeed { get; set; } = 1;

    public override bool InflictingDamage
    {
        get => base.InflictingDamage;
        set
        {
            if (value == base.InflictingDamage) return;
            base.InflictingDamage = value;
            if (Attacking) showDamage(value);
        }
    }

    public void playRotationAnimation() => playRotationAnimations(TurningAnimations);

    public void playActivationAnimation(Action<AnimationPlaybackState> onActivationAnimationCompleteCallback) =>
        playIfPresent(ActivatingAnimation, onActivationAnimationCompleteCallback);

    public void playDeactivationAnimation(Action<AnimationPlaybackState> onDeactivationAnimationCompleteCallback) =>
        playIfPresent(DeactivatingAnimation, onDeactivationAnimationCompleteCallback);

    /// <summary>As it stands before anything has been built: folded.</summary>
    public override void reset()
    {
        base.reset();
        if (ActivatingAnimation is { } folded) showStill(folded[0]);
    }

    protected virtual void showDamage(bool isInflictingDamage)
    {
        if (!isInflictingDamage)
        {
            playRotationAnimation();
            return;
        }

        // The weapon waits until the shot has been seen: who fires faster must also show it faster.
        var rate = (Unit as OffensiveUnit)?.CurrentPrimaryWeapon?.RateOfDamageApplicationBoostMultiplier ?? 1;
        playRotationAnimations(AttackingAnimations, TowerAnimationAttackingPlaybackSpeed * rate);
    }

    private void playIfPresent(SpriteAnimation? animation, Action<AnimationPlaybackState> onComplete)
    {
        if (animation is null) onComplete(new AnimationPlaybackState(0));
        else play(animation, onComplete);
    }
}
