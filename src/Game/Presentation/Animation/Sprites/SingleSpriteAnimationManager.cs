using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Plays flip-books on one sprite renderer by the level's clock, seen or not: attacks and deaths
/// wait for them.
/// </summary>
public abstract class SingleSpriteAnimationManager : UnitAnimationManager, IUpdateableBehaviour
{
    private AnimationFrameCallback? currentAnimationFrameCallback;
    private Action<AnimationPlaybackState>? onCurrentAnimationCompleteCallback;
    private float secondsPerFrame;
    private float currentAnimationStartTime;
    private int startingFrameIndex;
    private int cumulativeFrameNumber;
    private int playNumber;

    // The part of a frame that an update under a changed speed had left.
    private float frameDeltaRoundingToCarryOver;

    public SceneObject Owner => SceneObject;

    /// <summary>The first one on the object or below it unless set.</summary>
    public SpriteRenderer? SpriteRenderer { get; set; }

    /// <summary>Shows the shadow that was baked with each sprite.</summary>
    public SpriteRenderer? ShadowRenderer { get; set; }

    /// <summary>Setting it freezes or resumes the play without ending it.</summary>
    public bool IsPlaying
    {
        get;
        set
        {
            if (value && !field) goOnFromFrameOnShow();
            field = value;
        }
    }

    /// <summary>What plays or was played to its end; none after it was cut short.</summary>
    public SpriteAnimation? CurrentAnimation { get; private set; }

    /// <summary>The share of the animation that has been shown, with the frame on show.</summary>
    public float NormalisedPlaybackTime => CurrentAnimation is { } animation ? (CurrentFrameIndex + 1f) / animation.Frames : 0;

    protected int CurrentAnimationTag { get; private set; }

    protected float CurrentFractionalPlaybackSpeed { get; private set; } = 1;

    /// <summary>Multiplies the speed of whatever plays.</summary>
    protected float? OverrideFractionalPlaybackSpeed
    {
        get;
        set
        {
            if (value is null && field is not null) goOnFromFrameOnShow();
            field = value;
        }
    }

    private int CurrentFrameIndex => cumulativeFrameNumber % CurrentAnimation!.Frames;

    public bool isEnabled() => IsActiveAndEnabled;

    /// <summary>Ends what plays now as cut short, then starts the animation.</summary>
    /// <param name="onAnimationCompleteCallback">Called when the play ends, also when it is cut short.</param>
    public void play(SpriteAnimation? spriteAnimation, Action<AnimationPlaybackState>? onAnimationCompleteCallback = null)
    {
        if (spriteAnimation is null) logError("No sprite animation passed");
        else play(spriteAnimation, spriteAnimation.Tag, 1, 0, onAnimationCompleteCallback);
    }

    /// <summary>Cuts the play short.</summary>
    public void stop()
    {
        if (IsPlaying) onAnimationEnd(didCompleteSuccessfully: false);
    }

    public virtual void managedUpdate()
    {
        if (!IsPlaying) return;
        var target = getTargetFrame();
        if (target <= cumulativeFrameNumber) return;
        var play = playNumber;
        while (cumulativeFrameNumber < target)
        {
            var animation = CurrentAnimation!;
            if (!animation.Loop && cumulativeFrameNumber + 1 >= animation.Frames)
            {
                showCurrentFrame();
                onAnimationEnd(didCompleteSuccessfully: true);
                return;
            }

            cumulativeFrameNumber++;
            checkFrameCallback();
            if (playNumber != play || !IsPlaying) return;
        }

        showCurrentFrame();
    }

    public override void onRelease()
    {
        // Those who wait for the end belong to the life that is over.
        currentAnimationFrameCallback = null;
        onCurrentAnimationCompleteCallback = null;
        OverrideFractionalPlaybackSpeed = null;
        base.onRelease();
    }

    protected override void onCreated()
    {
        base.onCreated();
        SpriteRenderer ??= SceneObject.getComponentInChildren<SpriteRenderer>(includeInactive: false);
        if (SpriteRenderer is null) logError("Couldn't find spriteRenderer");
    }

    /// <param name="normalisedStartTime">A <see cref="NormalisedPlaybackTime"/> to go on from.</param>
    protected void play(
        SpriteAnimation animation, int tag, float speed, float normalisedStartTime,
        Action<AnimationPlaybackState>? onComplete = null, AnimationFrameCallback? frameCallback = null)
    {
        var frameTime = animation.SecondsPerFrame / speed;
        if (!float.IsFinite(frameTime) || frameTime <= 0)
        {
            logError($"Frame rate must be positive.  Reverse frame direction of [{animation}] "
                + $"to achieve reverse animations if negative [{frameTime}]");
            return;
        }

        // Playing the same animation again restarts it, and nobody is told.
        if (IsPlaying && CurrentAnimation != animation) onAnimationEnd(didCompleteSuccessfully: false);
        var play = ++playNumber;
        CurrentFractionalPlaybackSpeed = speed;
        currentAnimationFrameCallback = frameCallback;
        CurrentAnimation = animation;
        CurrentAnimationTag = tag;
        onCurrentAnimationCompleteCallback = onComplete;
        secondsPerFrame = frameTime;
        IsPlaying = true;
        currentAnimationStartTime = TimeManager.TimeSinceLevelLoaded;
        frameDeltaRoundingToCarryOver = 0;

        // Half a frame against rounding errors.
        startingFrameIndex = Math.Max((int)(animation.Frames * normalisedStartTime + 0.5f) - 1, 0);
        if (tag != 0) invokeAnimationStateStartEvents(tag);
        if (playNumber != play) return;
        if (cumulativeFrameNumber != startingFrameIndex)
        {
            cumulativeFrameNumber = startingFrameIndex;
            checkFrameCallback();
            if (playNumber != play) return;
        }

        showCurrentFrame();
    }

    protected void showNothing() => showStill(null);

    /// <summary>Ends what plays.</summary>
    protected void showStill(Sprite? sprite)
    {
        stop();
        show(sprite);
    }

    private int getTargetFrame()
    {
        if (OverrideFractionalPlaybackSpeed is not { } speed)
            return startingFrameIndex + (int)((TimeManager.TimeSinceLevelLoaded - currentAnimationStartTime) / secondsPerFrame);
        var frames = TimeManager.DeltaTime / secondsPerFrame * speed + frameDeltaRoundingToCarryOver;
        frameDeltaRoundingToCarryOver = frames - (int)frames;
        return cumulativeFrameNumber + (int)frames;
    }

    /// <summary>The clock went on while the play stood still or had a speed of its own: without this, legs would leap.</summary>
    private void goOnFromFrameOnShow()
    {
        startingFrameIndex = cumulativeFrameNumber;
        currentAnimationStartTime = TimeManager.TimeSinceLevelLoaded - frameDeltaRoundingToCarryOver * secondsPerFrame;
        frameDeltaRoundingToCarryOver = 0;
    }

    private void onAnimationEnd(bool didCompleteSuccessfully)
    {
        IsPlaying = false;
        var state = new AnimationPlaybackState(NormalisedPlaybackTime);
        var tag = CurrentAnimationTag;

        // Taken out first, as any listener may start the next play.
        var onComplete = onCurrentAnimationCompleteCallback;
        onCurrentAnimationCompleteCallback = null;
        if (didCompleteSuccessfully)
        {
            if (tag != 0) invokeAnimationStateExitEvents(tag);
        }
        else
        {
            CurrentAnimation = null;
            cumulativeFrameNumber = 0;
            CurrentAnimationTag = 0;
        }

        onComplete?.Invoke(state);
    }

    private void checkFrameCallback()
    {
        if (currentAnimationFrameCallback is not { } callback || CurrentFrameIndex < callback.FrameIndex) return;
        currentAnimationFrameCallback = null;
        callback.Callback();
    }

    private void showCurrentFrame() => show(CurrentAnimation![CurrentFrameIndex]);

    private void show(Sprite? sprite)
    {
        SpriteRenderer?.Sprite = sprite;
        ShadowRenderer?.Sprite = sprite?.Shadow;
    }
}
