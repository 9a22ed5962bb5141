namespace Redoubt;

/// <summary>Shows a unit by one sprite, drawn from a fixed set of directions; it keeps its progress when the unit turns.</summary>
public abstract class UnitSingleSpriteAnimationManager : SingleSpriteAnimationManager
{
    private float angleAroundLocalYAxis;
    private float quantisedAngleAroundLocalYAxis;

    /// <summary>Set to where the unit faces; reading answers the direction on show.</summary>
    public override float AngleAroundLocalYAxis
    {
        get => quantisedAngleAroundLocalYAxis;
        set
        {
            if (value is < 0 or > 360) logError($"angle is not valid [{value}]");
            angleAroundLocalYAxis = value;
            if (CurrentRotationSpriteAnimations is not { } animations) return;
            var shown = animations.getQuantisedAngle(value);
            if (shown == quantisedAngleAroundLocalYAxis) return;
            var standsStill = !IsPlaying && CurrentAnimation is { Loop: true };
            play(animations.getRotationAnimation(shown), CurrentAnimationTag, CurrentFractionalPlaybackSpeed, NormalisedPlaybackTime);
            if (standsStill) IsPlaying = false;
            quantisedAngleAroundLocalYAxis = shown;
            OnAnimationRotationChangeCallback.invoke(shown);
        }
    }

    /// <summary>Called with the direction when another one is shown.</summary>
    public Callback<float> OnAnimationRotationChangeCallback { get; } = new();

    protected RotationSpriteAnimations? CurrentRotationSpriteAnimations { get; private set; }

    /// <summary>The drawn direction for an angle; none before the first animation that has directions.</summary>
    public float? getQuantisedRotationAngleForActual(float actualAngle) =>
        CurrentRotationSpriteAnimations?.getQuantisedAngle(actualAngle);

    /// <param name="eventFramePerSpriteAnimation">For each direction the frame at which to call <paramref name="eventCallback"/>.</param>
    public void playRotationAnimations(
        RotationSpriteAnimations? rotationSpriteAnimations, float fractionalPlaybackSpeed = 1,
        int[]? eventFramePerSpriteAnimation = null, Action? eventCallback = null)
    {
        if (rotationSpriteAnimations is not { } animations)
        {
            logError("No sprite animation passed");
            return;
        }

        var shown = animations.getQuantisedAngle(angleAroundLocalYAxis);
        quantisedAngleAroundLocalYAxis = shown;
        AnimationFrameCallback? frameCallback = eventFramePerSpriteAnimation is { } frames && eventCallback is not null
            ? new(frames[animations.getSpriteIndex(shown)], eventCallback)
            : null;
        CurrentRotationSpriteAnimations = animations;
        play(animations.getRotationAnimation(shown), animations.Tag, fractionalPlaybackSpeed, 0, null, frameCallback);
    }

    /// <summary>Multiplies the speed of whatever plays until it is removed. Frames in between are not skipped.</summary>
    public void overrideAnimationPlaybackSpeed(float fractionalPlaybackSpeed)
    {
        if (CurrentRotationSpriteAnimations is not null) OverrideFractionalPlaybackSpeed = fractionalPlaybackSpeed;
    }

    public void removeAnimationOverridePlaybackSpeed() => OverrideFractionalPlaybackSpeed = null;

    public void pauseCurrentAnimation() => overrideAnimationPlaybackSpeed(0);

    public void resumeCurrentAnimation() => removeAnimationOverridePlaybackSpeed();
}
