/*
 * Turns a kill into the dying state of the target's unit. With no effect the dying state plays its
 * animation, an ordinary effect runs beside a dying state without one, and a before-death effect
 * delays dying until it completes. That delaying effect sits in effectBeforeDeath while it plays,
 * then in effectToRelease until the dying state exits. Calling abandon cancels only the first of
 * these two phases.
 */
namespace Redoubt;

/// <summary>Starts the dying state of a target's unit: at once, or when the effect has ended that a weapon kills with.</summary>
public sealed class TargetDeath
{
    private readonly AttackableTarget target;
    private readonly Action<EffectBundle> onEffectCompleteBeforeDeathAction;
    private readonly Action<CompletionStatus> onDyingStateExitAction;
    private DeathEffectBundle? effectBeforeDeath;
    private EffectBundle? effectToRelease;

    public TargetDeath(AttackableTarget target)
    {
        this.target = target;
        onEffectCompleteBeforeDeathAction = onEffectCompleteBeforeDeath;
        onDyingStateExitAction = onDyingStateExit;
    }

    public void begin(DeathEffectBundle? effect)
    {
        if (effect is null)
        {
            startDying(withAnimation: true);
            return;
        }

        var isBeforeDeath = effect.DoApplyBeforeDeathState;
        if (isBeforeDeath) effectBeforeDeath = effect;
        // Field and callback are set before apply, so that an effect completing within that call
        // still reaches its handler and leaves no stale effectBeforeDeath behind.
        effect.OnAllEffectsCompleteOneTimeCallback.add(isBeforeDeath ? onEffectCompleteBeforeDeathAction : release);
        effect.apply(target.SceneObject, automaticallyReleaseOnCompletion: false);
        if (!isBeforeDeath) startDying(withAnimation: false);
    }

    /// <summary>The unit leaves before its death effect has ended: the effect must not kill the unit's next life.</summary>
    public void abandon()
    {
        // Nothing is pending once the effect has completed, or if it never delayed the death. The
        // handler is removed before the release, so a later completion can't start dying.
        if (effectBeforeDeath is not { } effect) return;
        effectBeforeDeath = null;
        effect.OnAllEffectsCompleteOneTimeCallback.remove(onEffectCompleteBeforeDeathAction);
        release(effect);
    }

    private static void release(EffectBundle effect) => ResourceManager.IfPresent?.release(effect.SceneObject);

    private void onEffectCompleteBeforeDeath(EffectBundle effect)
    {
        effectBeforeDeath = null;
        effectToRelease = effect;
        startDying(withAnimation: false, onDyingStateExitAction);
    }

    private void onDyingStateExit(CompletionStatus status)
    {
        if (effectToRelease is { } effect) release(effect);
        effectToRelease = null;
    }

    private void startDying(bool withAnimation, Action<CompletionStatus>? onExit = null)
    {
        if (target.UnitPrimaryStateManager is not { } states) return;
        if (states.getDyingState() is not { } dying)
        {
            target.logError("No dying state for this kind of unit: it leaves at once");
            // No dying state will run and exit here, so the handler is called by hand; otherwise
            // the held effect would not be released.
            onExit?.Invoke(CompletionStatus.Successful);
            ResourceManager.Instance.release(target.SceneObject, seconds: 0);
            return;
        }

        // The dying unit stays for as long as it is heard.
        if (target.deathAudio?.playRandom(target.SceneObject) is { } sound)
            dying.withMinimumExitTimeSinceLevelLoaded(TimeManager.TimeSinceLevelLoaded + sound.LengthInSeconds);
        if (onExit is not null) dying.OnStateExitCallback.add(onExit);
        if (!withAnimation) dying.withoutDyingAnimation();
        states.abortCurrentStateAndExecute(dying);
    }
}
