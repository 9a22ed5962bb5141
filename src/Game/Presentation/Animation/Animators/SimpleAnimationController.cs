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
}
