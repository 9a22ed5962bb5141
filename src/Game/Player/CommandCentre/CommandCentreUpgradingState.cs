using Redoubt.Engine;

namespace Redoubt;

/// <summary>A cover closes over the building and opens again above its second level.</summary>
public sealed class CommandCentreUpgradingState : UpgradingState, ICommandCentreState
{
    private readonly CommandCentre commandCentreToUpgrade;
    private readonly Action onCoveredAction;
    private readonly Action onUncoverAction;
    private readonly Action onCompleteAction;
    private readonly Action<AttackableTarget> onDeathAction;
    private UnitAnimationManager? upgradeCoverUnitAnimationManager;
    private bool wasWaveStartButtonShowBeforeUpgrade;

    public CommandCentreUpgradingState(SceneObject unitSceneObject, UnitStateManager unitStateManager)
        : base(unitSceneObject, unitStateManager)
    {
        commandCentreToUpgrade = unitSceneObject.getRequiredComponent<CommandCentre>();
        onCoveredAction = () => upgradeCoverUnitAnimationManager!.triggerEvent1();
        onUncoverAction = uncover;
        onCompleteAction = complete;
        onDeathAction = _ => upgradeCoverUnitAnimationManager!.IsDying = true;
    }

    public override bool isValidForExecution()
    {
        if (!base.isValidForExecution()) return false;
        if (commandCentreToUpgrade.UpgradeCoverTemplate is not null) return true;
        logError("Upgrade cover template must be specified");
        return false;
    }

    public override void onStateEnter()
    {
        var cover = upgradeCoverUnitAnimationManager = ResourceManager.loadInstance(commandCentreToUpgrade.UpgradeCoverTemplate!, Position)
            .getRequiredComponent<UnitAnimationManager>();
        cover.upgradeBeingInstalled();
        base.onStateEnter();
        cover.registerAnimationStateExitEventListener(AnimatorStateTags.Activating, onCoveredAction);
        cover.registerAnimationStateExitEventListener(AnimatorStateTags.Deactivating, onUncoverAction);
        cover.registerAnimationStateStartEventListener(AnimatorStateTags.Complete, onCompleteAction);
        commandCentreToUpgrade.AttackableTarget!.registerOnTargetCanNoLongerBeAttackedCallback(onDeathAction);
        commandCentreToUpgrade.Turret?.IsWeaponsFree = false;
        wasWaveStartButtonShowBeforeUpgrade = commandCentreToUpgrade.hideWaveStartButton();
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        if (upgradeCoverUnitAnimationManager is not { } cover) return;
        cover.deregisterAnimationStateExitEventListener(AnimatorStateTags.Activating, onCoveredAction);
        cover.deregisterAnimationStateExitEventListener(AnimatorStateTags.Deactivating, onUncoverAction);
        cover.deregisterAnimationStateStartEventListener(AnimatorStateTags.Complete, onCompleteAction);
        commandCentreToUpgrade.AttackableTarget!.deregisterOnTargetCanNoLongerBeAttackedCallback(onDeathAction);
        ResourceManager.release(cover.SceneObject);
        upgradeCoverUnitAnimationManager = null;
    }

    private void uncover()
    {
        commandCentreToUpgrade.upgradeToLevel2();
        commandCentreToUpgrade.onLevel2Shown(wasWaveStartButtonShowBeforeUpgrade);
    }

    private void complete()
    {
        // Its gun was mounted while the cover was closed.
        commandCentreToUpgrade.Turret?.IsWeaponsFree = true;
        endStateSuccessfuly();
    }
}
