/*
 * Tracks the targets whose proximity volumes the unit is in, and changes its render layers while
 * it passes a raised obstacle. Trigger entry and exit maintain the list and tell the listeners.
 * askObstacle fetches the obstacle's answer and hands it to
 * onApproachAttackableDynamicObstruction, which overrides the layers at once or when the obstacle
 * calls back. Leaving that obstacle, or forgetObstacles, undoes this through restoreRenderOrder.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Tells the unit's states what comes near, and draws the unit right while it passes a raised obstacle.</summary>
public partial class EnemyUnit
{
    /// <summary>
    /// Holds each target once, so a single removal on exit is enough.
    /// </summary>
    private readonly List<AttackableTarget> targetsInProximity = [];
    /// <summary>
    /// The obstacle for which the layers are changed or a change is awaited; null means neither.
    /// </summary>
    private AttackableTarget? obstructionToRemoveRenderOverrideWhenLeavingRange;
    /// <summary>
    /// Created at the first wait and then kept, so that deregistering passes the same delegate as
    /// registering.
    /// </summary>
    private Action? overrideRenderOrderAction;
    private RenderLayerDesc? renderLayerChange;

    /// <summary>The unit passes a raised obstacle, and is or will be drawn differently for that.</summary>
    public bool WillRestoreRenderSortingOnTargetLeave => obstructionToRemoveRenderOverrideWhenLeavingRange is not null;

    /// <summary>Those whose surroundings the unit is in, also when it came there while it did something else.</summary>
    public IReadOnlyList<AttackableTarget> TargetsInProximity => targetsInProximity;

    /// <summary>What a raised obstacle says to this unit, which is drawn accordingly from now on. None from anything else.</summary>
    public BlockingObstructionProximityResult? askObstacle(AttackableTarget target)
    {
        if (target.DynamicUnitBlockingObstacle is not { } obstacle) return null;
        if (PathFollowData.Path is not { } path)
        {
            logError("No path follow data found, cannot process enter target proximity volume");
            return null;
        }

        var result = obstacle.getObstructionProximityResult(this, new(path, PathFollowData.CurrentIndexOfPath));
        // Without an answer the case is logged, and the caller gets null as for a target that is
        // no raised obstacle.
        if (result is { } answer) onApproachAttackableDynamicObstruction(answer, target);
        else logException($"Detected entry into obstacle [{target.Name}] volume but no approach result provided");
        return result;
    }

    /// <summary>The unit has met an obstacle: it may have to be drawn differently while it passes.</summary>
    public void onApproachAttackableDynamicObstruction(BlockingObstructionProximityResult result, AttackableTarget obstructionToAttack)
    {
        // Leaving here notes no obstacle, so nothing is restored later on its account.
        if (result.RenderLayerChangeDesc is not { } change || SceneObject.getComponentInChildren<SpriteRenderer>(true) is null) return;
        // Stored before the switch, as overrideRenderOrder reads it, either right below or when
        // the obstacle calls back.
        renderLayerChange = change;
        switch (result.UnitRenderOrderChangeTiming)
        {
            case UnitRenderOrderChangeTiming.Immediately:
                // Must be noted before the override, which does nothing while no obstacle is
                // noted.
                obstructionToRemoveRenderOverrideWhenLeavingRange = obstructionToAttack;
                overrideRenderOrder();
                break;
            case UnitRenderOrderChangeTiming.TriggeredByBlockingObstacle:
                // Asking the same obstacle again must not register the callback twice; the newer
                // layer change is already stored.
                if (obstructionToRemoveRenderOverrideWhenLeavingRange == obstructionToAttack) break;
                obstructionToRemoveRenderOverrideWhenLeavingRange = obstructionToAttack;
                obstructionToAttack.DynamicUnitBlockingObstacle?.registerUnitRenderOrderChangeCallbacks(
                    overrideRenderOrderAction ??= overrideRenderOrder);
                break;
            default:
                logError($"Unsupported type [{result.UnitRenderOrderChangeTiming}]");
                break;
        }
    }

    protected override void onTriggerEnter(Collider other)
    {
        if (IsInCacheOrIsBeingPreparedForCached) return;
        if (other.getComponent<AttackableTargetProximityVolume>()?.AttackableTarget is not { } target) return;
        // A repeated entry adds nothing to the list, but listeners are still told.
        if (!targetsInProximity.Contains(target)) targetsInProximity.Add(target);
        OnEnterTargetProximityVolumeCallback.invoke(target);
    }

    protected override void onTriggerExit(Collider other)
    {
        // After forgetObstacles, exits end here until something new is noted, and listeners hear
        // nothing of them.
        if (targetsInProximity.Count == 0 && !WillRestoreRenderSortingOnTargetLeave) return;
        if (other.getComponent<AttackableTargetProximityVolume>()?.AttackableTarget is not { } target) return;
        targetsInProximity.Remove(target);
        // Restored before the listeners are told, so they already find
        // WillRestoreRenderSortingOnTargetLeave false.
        if (target == obstructionToRemoveRenderOverrideWhenLeavingRange) restoreRenderOrder();
        OnExitTargetProximityVolumeCallback.invoke(target);
    }

    private void overrideRenderOrder()
    {
        if (!WillRestoreRenderSortingOnTargetLeave) return;
        SceneObject.getOrCreateComponent<RendererGroupController>()
            .overrideRenderLayers(renderLayerChange, automaticallyRestoreLayersOnRelease: true);
    }

    private void restoreRenderOrder()
    {
        // Needs the noted obstacle to reach its callbacks, so this comes before the field is
        // cleared.
        if (overrideRenderOrderAction is { } waiting)
            obstructionToRemoveRenderOverrideWhenLeavingRange?.DynamicUnitBlockingObstacle?.deregisterUnitRenderOrderChangeCallbacks(waiting);
        obstructionToRemoveRenderOverrideWhenLeavingRange = null;
        // Only looks for the controller, since overrideRenderOrder creates it when first needed.
        getComponent<RendererGroupController>()?.restoreAllRenderLayers();
    }

    private void forgetObstacles()
    {
        // Listeners get no exit call for targets dropped this way.
        targetsInProximity.Clear();
        if (WillRestoreRenderSortingOnTargetLeave) restoreRenderOrder();
    }

    private void onEnterMaxAttackRangeAndVisible(AttackableTarget target)
    {
        if (IsInCacheOrIsBeingPreparedForCached) return;
        (target.IsBlockingObstacle ? OnAttackableObstructionEnterRangeCallback : OnAttackableNonBlockingTargetEnterRangeCallback)
            .invoke(target);
    }

    /// <summary>
    /// IsBlockingObstacle is read afresh, so an exit is reported by what the target is now, not by
    /// what it was on entry.
    /// </summary>
    private void onExitMaxAttackRange(AttackableTarget target)
    {
        if (IsInCacheOrIsBeingPreparedForCached) return;
        (target.IsBlockingObstacle ? OnAttackableObstructionExitRangeCallback : OnAttackableNonBlockingTargetExitRangeCallback)
            .invoke(target);
    }
}
