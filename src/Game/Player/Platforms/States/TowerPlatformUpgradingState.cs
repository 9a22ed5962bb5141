using Redoubt.Engine;

namespace Redoubt;

/// <summary>A tower comes up where a capsule or an older tower has gone down.</summary>
public sealed class TowerPlatformUpgradingState : UpgradingState, ITowerPlatformState
{
    private readonly TowerPlatform towerPlatform;
    private readonly Action onDeactivationCompleteAction;
    private readonly Action onSwapAction;
    private readonly Action onCompleteAction;
    private readonly Action<EffectBundle> onCompletionEffectDoneAction;
    private bool isUpgradingExistingTower;

    public TowerPlatformUpgradingState(SceneObject unitSceneObject, UnitStateManager unitStateManager)
        : base(unitSceneObject, unitStateManager)
    {
        towerPlatform = unitSceneObject.getRequiredComponent<TowerPlatform>();
        onDeactivationCompleteAction = install;
        onSwapAction = swap;
        onCompleteAction = complete;
        onCompletionEffectDoneAction = _ => release();
    }

    /// <summary>The capsule or the old tower.</summary>
    public SceneObject? OldObjectOnPlatform { get; private set; }

    /// <summary>Whatever comes next waits until the lift is up again.</summary>
    public override bool CanInterrupt => false;

    public override void onStateEnter()
    {
        towerPlatform.onUpgradeStart();
        base.onStateEnter();
        isUpgradingExistingTower = towerPlatform.CurrentTower is not null;
        if (towerPlatform.CurrentTower is { } tower)
        {
            OldObjectOnPlatform = tower.SceneObject;
            towerPlatform.mask(OldObjectOnPlatform);
            tower.deactivateAheadOfRelease(onDeactivationCompleteAction);
            return;
        }

        OldObjectOnPlatform = towerPlatform.TowerDeploymentCapsuleTemplate is { } capsule ? towerPlatform.place(capsule) : null;
        install();
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        UnitAnimationManager?.deregisterAnimationClipEventListener(onSwapAction);
        UnitAnimationManager?.deregisterAnimationStateStartEventListener(AnimatorStateTags.Complete, onCompleteAction);
        OldObjectOnPlatform = null;
        towerPlatform.onUpgradeEnd();
    }

    private void install()
    {
        if (!IsStateActive) return;
        UnitAnimationManager!.registerAnimationClipEventListener(onSwapAction);
        UnitAnimationManager.registerAnimationStateStartEventListener(AnimatorStateTags.Complete, onCompleteAction);
        UnitAnimationManager.upgradeBeingInstalled();
    }

    /// <summary>Out of sight, below the ground.</summary>
    private void swap()
    {
        if (OldObjectOnPlatform?.getComponent<TowerUnit>() is { IsInCacheOrIsBeingPreparedForCached: true }) return;
        ResourceManager.release(OldObjectOnPlatform);
        OldObjectOnPlatform = null;
        var tower = towerPlatform.place(Upgrade!.UpgradeTemplate!).getComponent<TowerUnit>();
        towerPlatform.CurrentTower = tower;
        if (tower is null) return;
        tower.IsWeaponsFree = false;
        tower.blockFromBeingAttack();
        tower.OriginalCost = Upgrade.Cost;
        tower.onTowerPlacedOnPlatform(towerPlatform);
    }

    private void complete()
    {
        if (towerPlatform.CurrentTower is not { } tower)
        {
            towerPlatform.removeCurrentTower();
            release();
        }
        else
        {
            if (Upgrade!.UpgradeCompleteEffectBundleTemplate is { } template
                && ResourceManager.loadInstance(template, towerPlatform.AnimatedTowerProxyParent) is { } effect)
            {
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

        endStateSuccessfuly();
    }

    /// <summary>The player may choose the platform again. The state may have ended before.</summary>
    private void release()
    {
        towerPlatform.IsInteractable = true;
        if (towerPlatform.CurrentTower is { } tower)
            GlobalManagerRegistry.getManager<PlayerUnitManager>()?.onNewlyBuiltTowerBecameInteractable(tower);
    }
}
