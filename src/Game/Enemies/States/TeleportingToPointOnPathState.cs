/*
 * Moves a unit to a later path point in two halves, each with an effect: departure, then arrival.
 * onStateEnter starts the leavePlay routine and the departure effect, whose completion calls
 * leaveBattlefield; that parks the unit far away and starts arriveAfterStep. Once there is room,
 * or the wait has lasted too long, appear puts the unit at the point, and the end of the arrival
 * effect ends the state. The path index must be set before the state is entered.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Vanishes, and appears at a point further down the path.</summary>
public sealed class TeleportingToPointOnPathState : State
{
    /// <summary>
    /// Counted from onStateEnter, and independent of how long the departure effect plays.
    /// </summary>
    private const float SecondsUntilOutOfReach = 1;

    /// <summary>Then it squeezes in at the other end: a queue by another road may stand there for minutes.</summary>
    private const float LongestWayInSeconds = 6;

    private static readonly Vector3 nowhere = new(9999);

    private readonly Action<EffectBundle> onDepartureCompleteAction;
    private readonly Action<EffectBundle> onArrivalCompleteAction;
    private int? pathIndexToTeleportTo;
    /// <summary>
    /// Holds leavePlay first and arriveAfterStep later, so that onStateExit can stop whichever of
    /// them is running.
    /// </summary>
    private Routine? departure;
    /// <summary>
    /// True from the moment the unit is taken out of play until appear brings it back; onStateExit
    /// relies on it to know whether it has to do so itself.
    /// </summary>
    private bool isGone;

    public TeleportingToPointOnPathState()
    {
        onDepartureCompleteAction = onDepartureComplete;
        onArrivalCompleteAction = onArrivalComplete;
    }

    private EnemyUnit EnemyUnit => field ??= UnitSceneObject.getComponent<EnemyUnit>()!;

    private bool IsFast => EnemyUnit.PathFollowData.Path?.getTeleportToPoint(pathIndexToTeleportTo!.Value) is { FastTeleport: true };

    /// <summary>A queue may reach back to the point.</summary>
    private bool HasRoomToArrive =>
        EnemyUnit.PathFollowData.Path?.getPositionOfPoint(pathIndexToTeleportTo!.Value) is not { } place
        || EnemyTrafficManager.IfPresent?.hasRoomToStand(EnemyUnit, place + EnemyUnit.Lane) != false;

    public TeleportingToPointOnPathState withPathIndexToTeleportTo(int index)
    {
        pathIndexToTeleportTo = index;
        return this;
    }

    public override bool isValidForExecution()
    {
        if (!base.isValidForExecution()) return false;
        if (pathIndexToTeleportTo is not null) return true;
        logError("Must have teleport to path index");
        return false;
    }

    public override void onStateEnter()
    {
        base.onStateEnter();
        EnemyUnit.Velocity = default;
        EnemyUnit.IsWeaponsFree = false;
        // Must come before show: without an effect, show calls leaveBattlefield at once, which
        // stops this routine and stores the arrival routine in the same field. In the other order
        // the arrival routine would be overwritten there and onStateExit couldn't stop it.
        departure = UnitStateManager.startRoutine(leavePlay());
        var effects = SceneVfxManager.IfPresent;
        show(IsFast ? effects?.TeleportDepartFastEffectBundle : effects?.TeleportDepartEffectBundle, onDepartureCompleteAction);
    }

    public override void resetInternalState()
    {
        base.resetInternalState();
        pathIndexToTeleportTo = null;
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        departure?.stop();
        departure = null;

        // Cut short in the middle, it must not stay where nobody can reach it; the dead stay out of play.
        if (isGone && EnemyUnit.AttackableTarget is { Health: > 0 }) appear();
    }

    private void show(TemplateDesc<EffectBundle>? template, Action<EffectBundle> onComplete)
    {
        if (template?.Template is null || ResourceManager.Instance.loadInstance(template, Position) is not { } effects)
        {
            // Without an effect nothing would ever call onComplete, so the next step is taken
            // directly; which one it is shows in the delegate that was passed.
            if (onComplete == onDepartureCompleteAction) leaveBattlefield();
            else endStateSuccessfully();
            return;
        }

        effects.OnAllEffectsCompleteOneTimeCallback.add(onComplete);
        effects.apply(UnitSceneObject, automaticallyReleaseOnCompletion: true);
    }

    private IEnumerator<Wait?> leavePlay()
    {
        // With a departure effect of 3 seconds the unit can't be attacked from second 1 on, and is
        // moved away at second 3. With one of half a second, leaveBattlefield stops this routine
        // before it gets past the wait.
        yield return Yielders.getWaitScaled(SecondsUntilOutOfReach);
        if (!IsCurrent || EnemyUnit.AttackableTarget is not { } target) yield break;
        isGone = true;
        target.forceStopAllBurnEffects();
        target.HealthBar.hide(1, 0.25f);
        target.HealthBar.IsSuppressed = true;
        target.forceCannotBeAttacked();
    }

    private void onDepartureComplete(EffectBundle effects)
    {
        if (isStillAbout(effects)) leaveBattlefield();
    }

    private void leaveBattlefield()
    {
        // From here on the unit is out of reach, also when its departure took less than a second.
        departure?.stop();
        isGone = true;
        Position = nowhere;
        departure = UnitStateManager.startRoutine(arriveAfterStep());
    }

    private IEnumerator<Wait?> arriveAfterStep()
    {
        // If the unit leaves at second 20 and the place stays occupied, it appears at the first
        // step from second 26 on.
        var latest = TimeManager.TimeSinceLevelLoaded + LongestWayInSeconds;
        // Waits for at least one fixed step, even when there is room at once.
        do yield return Yielders.FixedStep;
        while (IsCurrent && !HasRoomToArrive && TimeManager.TimeSinceLevelLoaded < latest);
        // The state may have been left during the wait, and onStateExit has then dealt with the
        // unit.
        if (!IsCurrent) yield break;
        appear();
        var effects = SceneVfxManager.IfPresent;
        show(IsFast ? effects?.TeleportArriveFastEffectBundle : effects?.TeleportArriveEffectBundle, onArrivalCompleteAction);
    }

    private void appear()
    {
        // Cleared first, so that the normal end of the state doesn't make the unit appear a second
        // time.
        isGone = false;
        var path = EnemyUnit.PathFollowData.Path;
        if (path?.getPositionOfPoint(pathIndexToTeleportTo!.Value) is { } place)
        {
            Position = place + EnemyUnit.getOffsetFromPath();
            // Faces along the road: arriving at point 3, it looks from point 3 towards point 4.
            // When no point follows, it keeps its angle.
            if (path.getPositionOfPoint(pathIndexToTeleportTo!.Value + 1) is { } next)
                EnemyUnit.CurrentAngleAroundYAxis = EnemyUnit.getAngleOfLookVectorAroundYAxis(next - place);
        }

        EnemyUnit.Velocity = default;
        EnemyUnit.AttackableTarget?.HealthBar.IsSuppressed = false;
        EnemyUnit.forceCanBeAttacked();
    }

    private void onArrivalComplete(EffectBundle effects)
    {
        if (isStillAbout(effects)) endStateSuccessfully();
    }

    /// <summary>Late effects of a teleport that was cut short concern nobody.</summary>
    private bool isStillAbout(EffectBundle effects) =>
        IsStateActive && IsCurrent && effects.SceneObjectToApplyEffectTo == UnitSceneObject;
}
