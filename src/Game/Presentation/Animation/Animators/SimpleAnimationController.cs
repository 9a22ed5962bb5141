using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Plays an animator once on request. Its graph leaves a state with <see cref="SimpleStateMachineEventDispatcher"/> after
/// the trigger "play".
/// </summary>
public sealed class SimpleAnimationController : EnhancedBehaviour
{
    private static readonly int playTrigger = Animator.idOf("play");
    private Animator? animator;
    private bool isPlaying;
    private Action? onAnimationCompleteCallback;

    public void play(Action? onAnimationCompleteCallback)
    {
        if (isPlaying)
        {
            logError("Cannot play, already playing");
            return;
        }

        animator ??= SceneObject.getComponentInChildren<Animator>(includeInactive: true);
        isPlaying = true;
        this.onAnimationCompleteCallback = onAnimationCompleteCallback;
        animator?.Enabled = true;
        animator?.setTrigger(playTrigger);
    }

    public void onAnimationComplete()
    {
        isPlaying = false;
        animator?.Enabled = false;
        var onComplete = onAnimationCompleteCallback;
        onAnimationCompleteCallback = null;
        onComplete?.Invoke();
    }

    /// <summary>Else a play that the release cuts short would block all later ones.</summary>
    public override void onRelease()
    {
        base.onRelease();
        isPlaying = false;
        onAnimationCompleteCallback = null;
    }
}
