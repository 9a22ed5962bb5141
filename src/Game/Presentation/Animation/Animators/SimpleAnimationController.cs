using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Plays an animator once on request and tells when it is over. Its graph leaves its default state at the trigger "play", and
/// the last state that it plays has a <see cref="SimpleStateMachineEventDispatcher"/>.
/// </summary>
public sealed class SimpleAnimationController : EnhancedBehaviour
{
    private static readonly int playTrigger = Animator.idOf("play");
    private readonly Callback onAnimationCompleteCallback = new();
    private Animator? animator;
    private bool isPlaying;

    /// <summary>Who asks while it plays is told at the end of the same play.</summary>
    public void play(Action? onComplete)
    {
        if (onComplete is not null) onAnimationCompleteCallback.add(onComplete);
        if (isPlaying) return;
        isPlaying = true;
        animator ??= SceneObject.getComponentInChildren<Animator>(includeInactive: true);
        animator?.Enabled = true;
        animator?.setTrigger(playTrigger);
    }

    public void onAnimationComplete()
    {
        isPlaying = false;
        animator?.Enabled = false;
        onAnimationCompleteCallback.invokeOnce();
    }

    /// <summary>Else a play that the release cuts short would block all later ones.</summary>
    public override void onRelease()
    {
        base.onRelease();
        isPlaying = false;
        onAnimationCompleteCallback.clear();
    }
}
