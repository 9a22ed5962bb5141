/*
 * Sells the tower on a platform in steps that each wait for the one before. onStateEnter has the
 * tower deactivate itself, lower then starts the platform's selling animation, an event in that
 * animation calls remove to release the tower and pay the credits, and the start of Complete ends
 * the state. onStateExit tells the platform whether the tower was sold or the sale was broken off.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>The tower goes down and doesn't come back. Its price is paid when it has gone.</summary>
public sealed class TowerPlatformSellingState : State
{
    /// <summary>
    /// Held as fields so that adding and removing a callback use the same delegate.
    /// </summary>
    private readonly Action onDeactivationCompleteAction;
    private readonly Action onRemovalAction;
    private readonly Action onCompleteAction;
    /// <summary>
    /// Null means not set, so a sale for 0 credits is still valid.
    /// </summary>
    private int? saleAmount;

    public TowerPlatformSellingState()
    {
        onDeactivationCompleteAction = lower;
        onRemovalAction = remove;
        onCompleteAction = complete;
    }

    private TowerPlatform TowerPlatform => field ??= UnitSceneObject.getRequiredComponent<TowerPlatform>();

    /// <summary>
    /// Set from entry until remove releases the tower or the state exits, whichever is first.
    /// </summary>
    public SceneObject? OldObjectOnPlatform { get; private set; }

    /// <summary>Whatever comes next waits until the lift is up again.</summary>
    public override bool CanInterrupt => false;

    /// <param name="saleAmount">Credits.</param>
    public TowerPlatformSellingState forAmount(int saleAmount)
    {
        this.saleAmount = saleAmount;
        return this;
    }

    public override bool isValidForExecution()
    {
        if (!base.isValidForExecution()) return false;
        if (saleAmount is not null) return true;
        logError("Sale amount must be specified");
        return false;
    }

    public override void onStateEnter()
    {
        // An empty platform ends the attempt before onUpgradeStart, so the platform isn't told of
        // a sale that can't take place.
        if (TowerPlatform.CurrentTower is not { } tower)
        {
            logError("No tower on platform to sell");
            abortState();
            return;
        }

        TowerPlatform.onUpgradeStart();
        base.onStateEnter();
        OldObjectOnPlatform = tower.SceneObject;
        tower.deactivateAheadOfRelease(onDeactivationCompleteAction);
    }

    public override void resetInternalState()
    {
        base.resetInternalState();
        saleAmount = null;
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        // Needed even when lower never ran, as the state can exit while the tower is still
        // deactivating.
        UnitAnimationManager?.OnAnimationClipEventCallback.remove(onRemovalAction);
        UnitAnimationManager?.getAnimationStateStartCallback(AnimatorStateTags.Complete).remove(onCompleteAction);
        OldObjectOnPlatform = null;
        if (status == CompletionStatus.Successful) TowerPlatform.onTowerSold();
        else TowerPlatform.onUpgradeEnd();
    }

    private void lower()
    {
        // The tower holds this callback and onStateExit doesn't withdraw it, so it can arrive
        // after the state has ended and must then do nothing.
        if (!IsStateActive) return;
        TowerPlatform.mask(OldObjectOnPlatform!);
        UnitAnimationManager!.OnAnimationClipEventCallback.add(onRemovalAction);
        UnitAnimationManager.getAnimationStateStartCallback(AnimatorStateTags.Complete).add(onCompleteAction);
        UnitAnimationManager.unitBeingSold();
    }

    private void remove()
    {
        // The platform lets go of the tower before it is released, so that it doesn't point at a
        // released object.
        TowerPlatform.CurrentTower = null;
        ResourceManager.Instance.release(OldObjectOnPlatform);
        OldObjectOnPlatform = null;
        TowerPlatform.TowerSoldAudio?.playRandom(TowerPlatform.SceneObject);
        if (TowerPlatform.RefundTemplate is { } template)
            ResourceManager.Instance.loadInstance(template, TowerPlatform.Position)?.displayAwardAddedVisualisation($"+<sprite=credits>{saleAmount}");
        // Credits are added here and not on entry, so a sale broken off before this point pays
        // nothing.
        if (ScoreManager.IfPresent is { } score) score.Credits += saleAmount!.Value;
    }

    private void complete()
    {
        // Set before the state ends, so the platform can already be used when onTowerSold is
        // called.
        TowerPlatform.IsInteractable = true;
        endStateSuccessfully();
    }
}
