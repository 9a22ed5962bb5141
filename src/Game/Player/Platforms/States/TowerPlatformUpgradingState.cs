/*
 * Carries out a build or an upgrade as a chain of callbacks. Entering the state deactivates the
 * old tower, or places the capsule on an empty platform, and leads to install, which starts the
 * lift animation. An animation clip event then calls swap to exchange the objects, and the start
 * of the animator state tagged Complete calls complete, which ends the state. The platform goes
 * back to the player in release, which may run only after the state has ended. Upgrade has to be
 * set before the state is executed, as TowerPlatform.deploy does.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>A tower comes up where a capsule or an older tower has gone down.</summary>
public sealed class TowerPlatformUpgradingState : UpgradingState
{
    private readonly Action onDeactivationCompleteAction;
    private readonly Action onSwapAction;
    private readonly Action onCompleteAction;
    private readonly Action<EffectBundle> onCompletionEffectDoneAction;
    private bool isUpgradingExistingTower;

    public TowerPlatformUpgradingState()
    {
        onDeactivationCompleteAction = install;
        onSwapAction = swap;
        onCompleteAction = complete;
        onCompletionEffectDoneAction = _ => release();
    }

    private TowerPlatform TowerPlatform => field ??= UnitSceneObject.getRequiredComponent<TowerPlatform>();

    /// <summary>The capsule or the old tower.</summary>
    public SceneObject? OldObjectOnPlatform { get; private set; }

    /// <summary>Whatever comes next waits until the lift is up again.</summary>
    public override bool CanInterrupt => false;

    public override void onStateEnter()
    {
        TowerPlatform.onUpgradeStart();
        base.onStateEnter();
        // Noted now because swap replaces CurrentTower, after which complete could no longer tell
        // an upgrade from a first build.
        isUpgradingExistingTower = TowerPlatform.CurrentTower is not null;
        if (TowerPlatform.CurrentTower is { } tower)
        {
            OldObjectOnPlatform = tower.SceneObject;
            TowerPlatform.mask(OldObjectOnPlatform);
            tower.deactivateAheadOfRelease(onDeactivationCompleteAction);
            return;
        }

        OldObjectOnPlatform = TowerPlatform.TowerDeploymentCapsuleTemplate is { } capsule ? TowerPlatform.place(capsule) : null;
        install();
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        UnitAnimationManager?.OnAnimationClipEventCallback.remove(onSwapAction);
        UnitAnimationManager?.getAnimationStateStartCallback(AnimatorStateTags.Complete).remove(onCompleteAction);
        OldObjectOnPlatform = null;
        // Stops the animator and the mask but leaves IsInteractable as it is; that is left to
        // release.
        TowerPlatform.onUpgradeEnd();
    }

    private void install()
    {
        // The old tower's deactivation may report back after the state has ended, and nothing
        // would then remove the callbacks added below.
        if (!IsStateActive) return;
        UnitAnimationManager!.OnAnimationClipEventCallback.add(onSwapAction);
        UnitAnimationManager.getAnimationStateStartCallback(AnimatorStateTags.Complete).add(onCompleteAction);
        UnitAnimationManager.upgradeBeingInstalled();
    }

    /// <summary>Out of sight, below the ground.</summary>
    private void swap()
    {
        // An old tower that is in the pool or on its way there isn't released a second time. No
        // new tower is placed then either.
        if (OldObjectOnPlatform?.getComponent<TowerUnit>() is { IsInCacheOrIsBeingPreparedForCached: true }) return;
        ResourceManager.Instance.release(OldObjectOnPlatform);
        OldObjectOnPlatform = null;
        var tower = TowerPlatform.place(Upgrade!.UpgradeTemplate!).getComponent<TowerUnit>();
        TowerPlatform.CurrentTower = tower;
        if (tower is null) return;
        tower.IsWeaponsFree = false;
        tower.blockFromBeingAttack();
        // The sale price is worked out from this, so it covers the last step only: at a fraction
        // of 0.5, a step of 125 credits returns 62.
        tower.OriginalCost = Upgrade.Cost;
        tower.onTowerPlacedOnPlatform(TowerPlatform);
    }

    private void complete()
    {
        if (TowerPlatform.CurrentTower is not { } tower)
        {
            TowerPlatform.removeCurrentTower();
            release();
        }
        else
        {
            if (Upgrade!.UpgradeCompleteEffectBundleTemplate is { } template
                && ResourceManager.Instance.loadInstance(template, TowerPlatform.AnimatedTowerProxyParent) is { } effect)
            {
                // Added before apply, so that even an effect that finishes at once hands the
                // platform back.
                effect.OnAllEffectsCompleteOneTimeCallback.add(onCompletionEffectDoneAction);
                effect.apply(tower.SceneObject, automaticallyReleaseOnCompletion: true);
            }
            else
            {
                release();
            }

            if (isUpgradingExistingTower) tower.onTowerUpgradeComplete();
            else tower.onTowerBuildComplete();
        }

        endStateSuccessfully();
    }

    /// <summary>The player may choose the platform again. The state may have ended before.</summary>
    private void release()
    {
        TowerPlatform.IsInteractable = true;
        if (TowerPlatform.CurrentTower is { } tower)
            PlayerUnitManager.IfPresent?.onNewlyBuiltTowerBecameInteractable(tower);
    }
}
