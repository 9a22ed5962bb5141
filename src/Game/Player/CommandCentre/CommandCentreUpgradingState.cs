/*
 * Runs the change to the second level behind a cover that it loads on entry and releases on exit.
 * The cover's animation sets the pace: the end of Activating triggers its next event, the end of
 * Deactivating swaps the levels through uncover, and the start of Complete frees the gun and ends
 * the state. If the building falls meanwhile, the cover is marked as dying too.
 */
namespace Redoubt;

/// <summary>A cover closes over the building and opens again above its second level.</summary>
public sealed class CommandCentreUpgradingState : UpgradingState
{
    /// <summary>
    /// The four delegates are made once and kept, so that onStateExit can take off exactly what
    /// onStateEnter added. They look up the cover when called, and so fit whichever cover is loaded
    /// at the time.
    /// </summary>
    private readonly Action onCoveredAction;
    private readonly Action onUncoverAction;
    private readonly Action onCompleteAction;
    private readonly Action<AttackableTarget> onDeathAction;
    private UnitAnimationManager? upgradeCoverUnitAnimationManager;
    private bool wasWaveStartButtonShowBeforeUpgrade;

    public CommandCentreUpgradingState()
    {
        onCoveredAction = () => upgradeCoverUnitAnimationManager!.triggerEvent1();
        onUncoverAction = uncover;
        onCompleteAction = complete;
        onDeathAction = _ => upgradeCoverUnitAnimationManager!.IsDying = true;
    }

    private CommandCentre CommandCentreToUpgrade => field ??= UnitSceneObject.getRequiredComponent<CommandCentre>();

    public override bool isValidForExecution()
    {
        if (!base.isValidForExecution()) return false;
        // Checked here because onStateEnter loads the template without a further test.
        if (CommandCentreToUpgrade.UpgradeCoverTemplate is not null) return true;
        logError("Upgrade cover template must be specified");
        return false;
    }

    public override void onStateEnter()
    {
        var cover = upgradeCoverUnitAnimationManager = ResourceManager.Instance.loadInstance(CommandCentreToUpgrade.UpgradeCoverTemplate!, Position)
            .getRequiredComponent<UnitAnimationManager>();
        cover.upgradeBeingInstalled();
        base.onStateEnter();
        cover.getAnimationStateExitCallback(AnimatorStateTags.Activating).add(onCoveredAction);
        cover.getAnimationStateExitCallback(AnimatorStateTags.Deactivating).add(onUncoverAction);
        cover.getAnimationStateStartCallback(AnimatorStateTags.Complete).add(onCompleteAction);
        CommandCentreToUpgrade.AttackableTarget!.registerOnTargetCanNoLongerBeAttackedCallback(onDeathAction);
        // Silences a gun of the first level; the one that replaces it is silenced in mountTurret.
        CommandCentreToUpgrade.Turret?.IsWeaponsFree = false;
        wasWaveStartButtonShowBeforeUpgrade = CommandCentreToUpgrade.hideWaveStartButton();
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        // Without a cover nothing was registered, so there is nothing to undo.
        if (upgradeCoverUnitAnimationManager is not { } cover) return;
        cover.getAnimationStateExitCallback(AnimatorStateTags.Activating).remove(onCoveredAction);
        cover.getAnimationStateExitCallback(AnimatorStateTags.Deactivating).remove(onUncoverAction);
        cover.getAnimationStateStartCallback(AnimatorStateTags.Complete).remove(onCompleteAction);
        CommandCentreToUpgrade.AttackableTarget!.deregisterOnTargetCanNoLongerBeAttackedCallback(onDeathAction);
        // The cover goes only after its callbacks are off, and the field is cleared so that a
        // released cover isn't used again.
        ResourceManager.Instance.release(cover.SceneObject);
        upgradeCoverUnitAnimationManager = null;
    }

    private void uncover()
    {
        // The levels change first, because onLevel2Shown acts on the radar and the button that are
        // current, and these must be the second level's.
        CommandCentreToUpgrade.upgradeToLevel2();
        CommandCentreToUpgrade.onLevel2Shown(wasWaveStartButtonShowBeforeUpgrade);
    }

    private void complete()
    {
        // Its gun was mounted while the cover was closed.
        CommandCentreToUpgrade.Turret?.IsWeaponsFree = true;
        endStateSuccessfully();
    }
}
