using System.Numerics;

namespace Redoubt;

public abstract partial class AttackableTarget
{
    public Audio? deathAudio;

    private Action<EffectBundle>? onDeathEffectBundleCompleteBeforeDeathAction;
    private Action<CompletionStatus>? onDeathStateExitAction;
    private DeathEffectBundle? effectBundleBeforeDeath;
    private EffectBundle? effectBundleToReleaseOnDeath;

    /// <summary>Seconds from the end of the dying state until the unit returns to the pool.</summary>
    public float ReleaseDelayAfterDeath { get; set; }

    /// <summary>None while alive.</summary>
    public Vector3? PositionOnDeath { get; private set; }

    /// <summary>Takes the target out of play and starts its unit's dying state, at once or when the effect has ended.</summary>
    protected virtual void onDie(DeathEffectBundle? deathEffectBundle, bool applyCredit)
    {
        PositionOnDeath = Position;
        forceCannotBeAttacked();
        if (deathEffectBundle is null)
        {
            startDying(withAnimation: true);
            return;
        }

        if (deathEffectBundle.DoApplyBeforeDeathState)
        {
            effectBundleBeforeDeath = deathEffectBundle;
            deathEffectBundle.OnAllEffectsCompleteOneTimeCallback.add(
                onDeathEffectBundleCompleteBeforeDeathAction ??= onDeathEffectBundleCompleteBeforeDeath);
            deathEffectBundle.apply(SceneObject, automaticallyReleaseOnCompletion: false);
            return;
        }

        deathEffectBundle.OnAllEffectsCompleteOneTimeCallback.add(releaseEffectBundle);
        deathEffectBundle.apply(SceneObject, automaticallyReleaseOnCompletion: false);
        startDying(withAnimation: false);
    }

    private static void releaseEffectBundle(EffectBundle bundle) => bundle.ResourceManager?.release(bundle.SceneObject);

    private void onDeathEffectBundleCompleteBeforeDeath(EffectBundle bundle)
    {
        effectBundleBeforeDeath = null;
        effectBundleToReleaseOnDeath = bundle;
        startDying(withAnimation: false, onDeathStateExitAction ??= onDeathStateExit);
    }

    private void onDeathStateExit(CompletionStatus status)
    {
        if (effectBundleToReleaseOnDeath is { } bundle) releaseEffectBundle(bundle);
        effectBundleToReleaseOnDeath = null;
    }

    /// <summary>The unit leaves before its death effect has ended: the effect must not kill the unit's next life.</summary>
    private void abandonDeathEffect()
    {
        if (effectBundleBeforeDeath is not { } bundle) return;
        effectBundleBeforeDeath = null;
        bundle.OnAllEffectsCompleteOneTimeCallback.remove(onDeathEffectBundleCompleteBeforeDeathAction!);
        releaseEffectBundle(bundle);
    }

    private void startDying(bool withAnimation, Action<CompletionStatus>? onExit = null)
    {
        if (UnitPrimaryStateManager is not { } states) return;
        if (states.getDyingState() is not { } dying)
        {
            logError("No dying state for this kind of unit: it leaves at once");
            onExit?.Invoke(CompletionStatus.Successful);
            ResourceManager.release(SceneObject, ReleaseDelayAfterDeath);
            return;
        }

        // The dying unit stays for as long as it is heard.
        if (deathAudio?.playRandom(SceneObject) is { } sound)
            dying.withMinimumExitTimeSinceLevelLoaded(TimeManager.TimeSinceLevelLoaded + sound.LengthInSeconds);
        if (onExit is not null) dying.withStateExitCallback(onExit);
        if (!withAnimation) dying.withoutDyingAnimation();
        states.abortCurrentStateAndExecute(dying);
    }
}
