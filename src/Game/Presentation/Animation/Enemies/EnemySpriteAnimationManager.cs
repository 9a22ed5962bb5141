namespace Redoubt;

/// <summary>
/// Shows an enemy: it stands, walks as fast as it moves, attacks and dies. The sets for attacking and dying carry the tags
/// of the same name, as the enemy's states wait for their ends.
/// </summary>
public class EnemySpriteAnimationManager : UnitSingleSpriteAnimationManager
{
    private const float LeastSpeed = 0.01f;
    private const float LeastSpeedChange = 0.001f;

    private DynamicOffensiveUnit? dynamicOffensiveUnit;

    public RotationSpriteAnimations? MovingAnimations { get; set; }

    /// <summary>
    /// World units a second at which the feet of <see cref="MovingAnimations"/> keep to the ground; none for those without
    /// feet.
    /// </summary>
    public float? DrawnSpeed { get; set; }

    public RotationSpriteAnimations? IdleAnimations { get; set; }

    public RotationSpriteAnimations? AttackingAnimations { get; set; }

    public RotationSpriteAnimations? DyingAnimations { get; set; }

    public override float Speed
    {
        get => base.Speed;
        set
        {
            base.Speed = value;
            if (IsDying || InflictingDamage) return;
            var isShownMoving = MovingAnimations is not null && CurrentRotationSpriteAnimations == MovingAnimations;
            if (value <= LeastSpeed)
            {
                if (isShownMoving) IsPlaying = false;
            }
            else if (isShownMoving)
            {
                IsPlaying = true;
                matchWalk(dynamicOffensiveUnit?.getFractionOfOriginalSpeed(value) ?? 1);
            }
            else
            {
                playRotationAnimations(MovingAnimations, WalkPace);
            }
        }
    }

    public override bool IsDying
    {
        get => base.IsDying;
        set
        {
            base.IsDying = value;
            if (value) removeAnimationOverridePlaybackSpeed();
            if (value) playRotationAnimations(DyingAnimations);
            else if (InitialiseWithIdleAnimation) playRotationAnimations(IdleAnimations);
        }
    }

    /// <summary>Each time it is set to true the attack plays anew.</summary>
    public override bool InflictingDamage
    {
        get => base.InflictingDamage;
        set
        {
            if (value)
            {
                // That of its last steps.
                removeAnimationOverridePlaybackSpeed();
                playRotationAnimations(AttackingAnimations);
            }

            base.InflictingDamage = value;
        }
    }

    /// <summary>Else the unit shows its authored picture until it first does something.</summary>
    protected virtual bool InitialiseWithIdleAnimation => true;

    public void showIdle() => playRotationAnimations(IdleAnimations);

    public override void onRelease()
    {
        base.onRelease();
        if (InitialiseWithIdleAnimation) playRotationAnimations(IdleAnimations);
    }

    protected override void onCreated()
    {
        base.onCreated();
        dynamicOffensiveUnit = getComponent<DynamicOffensiveUnit>();
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        if (InitialiseWithIdleAnimation && CurrentRotationSpriteAnimations is null) playRotationAnimations(IdleAnimations);
    }

    private float WalkPace => DrawnSpeed is { } drawn && dynamicOffensiveUnit is { MaxSpeed: > 0 } unit ? unit.MaxSpeed / drawn : 1;

    /// <summary>The feet keep to the ground at any speed.</summary>
    private void matchWalk(float fraction)
    {
        if (fraction == 1) removeAnimationOverridePlaybackSpeed();
        else if (OverrideFractionalPlaybackSpeed is not { } current || MathF.Abs(current - fraction) > LeastSpeedChange)
            overrideAnimationPlaybackSpeed(fraction);
    }
}
