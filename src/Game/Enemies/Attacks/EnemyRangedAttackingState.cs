/*
 * Adds to an enemy's attack what shooting needs: an aim point, a turn towards it, and ears for
 * what rises around the unit. A derived state calls isFacingTarget on entry; if that diverts to a
 * turn, it waits to be entered again, otherwise it calls startWatching, whose callbacks
 * onStateExit removes. For targets that block the way the aim is a point on their collider, kept
 * in OverriddenAttackPosition until the state is reset; for others it is their predicted position.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Turns to its target before it attacks, aims at the surface of obstacles, and steps off a wall that rises below it.</summary>
public abstract class EnemyRangedAttackingState : EnemyAttackingState
{
    private const float DepthBelowSurface = 0.3f;
    /// <summary>
    /// With a maximum range of 8 the ray for the aim point is 12 long.
    /// </summary>
    private const float RangesToLook = 1.5f;

    /// <summary>
    /// These delegates are made once per instance, so adding and removing them with each attack
    /// allocates nothing.
    /// </summary>
    private readonly Action<AttackableTarget> onEnterMaxAttackRangeAction;
    private readonly Action<AttackableTarget> onEnterTargetProximityVolumeAction;
    private readonly Action onAttackAnimationCompleteAction;

    protected EnemyRangedAttackingState()
    {
        onEnterMaxAttackRangeAction = onEnterMaxAttackRange;
        onEnterTargetProximityVolumeAction = onEnterTargetProximityVolume;
        onAttackAnimationCompleteAction = onAttackAnimationComplete;
    }

    /// <summary>Aimed at instead of the target's own point.</summary>
    protected Vector3? OverriddenAttackPosition { get; private set; }

    public EnemyRangedAttackingState withOverriddenAttackPosition(Vector3 position)
    {
        OverriddenAttackPosition = position;
        return this;
    }

    public override void resetInternalState()
    {
        base.resetInternalState();
        OverriddenAttackPosition = null;
    }

    /// <summary>False when the unit has to turn first; the state is entered again after that.</summary>
    protected bool isFacingTarget(out Vector3 aim)
    {
        var target = TargetToAttack!;
        // May store the aim in OverriddenAttackPosition, so the choice of turn below has to come
        // after it.
        aim = getAttackPositionAndCalculateOverride(target, EnemyUnit.Forward);
        if (EnemyUnit.isFacingTarget(aim)) return true;
        var turn = UnitStateManager.getStateInstance<TurningToAttackTargetState>()
            .withTargetToLookAt(target)
            .withTurnSpeed(EnemyUnit.MaxTurnSpeed)
            .withCanAttackOtherTargets(CanAttackOtherTargets);
        // A stored aim is a fixed point and the turn can go straight to it. Without one the target
        // may move, so the turn follows its prediction, as far ahead as the shot would be.
        if (OverriddenAttackPosition is not null) turn.withOverriddenAttackPosition(aim);
        else turn.usingPredictedTargetPositionInSeconds(getSecondsAhead(target));
        turn.divertVia();
        return false;
    }

    /// <summary>The unit faces its target: from now on until its end the attack hears what happens around it.</summary>
    protected void startWatching(bool isNoticed)
    {
        TargetWatch.begin(TargetToAttack!, isNoticed);
        EnemyUnit.OnEnterMaxAttackRangeAndVisibleCallback.add(onEnterMaxAttackRangeAction);
        EnemyUnit.OnEnterTargetProximityVolumeCallback.add(onEnterTargetProximityVolumeAction);
        UnitAnimationManager?.getAnimationStateExitCallback(AnimatorStateTags.Attacking).add(onAttackAnimationCompleteAction);
    }

    /// <summary>Something else has come into range.</summary>
    protected abstract void onEnterMaxAttackRange(AttackableTarget target);

    protected abstract void onAttackAnimationComplete();

    protected override void lookForNewTarget()
    {
        // The next attack comes from the weapon, so its state fits the weapon whatever the derived
        // class is. With nothing in range, or no leave to switch, the state just ends.
        if (CanAttackOtherTargets && EnemyUnit.getBestInRangeTarget(Weapon) is { } next)
            Weapon.getAttackingState(UnitStateManager).withTargetToAttack(next).executeImmediately();
        else
            endStateSuccessfully();
    }

    protected override void onPrimaryTargetCanNoLongerBeAttacked(AttackableTarget primaryTarget)
    {
        if (IsStateActive) lookForNewTarget();
    }

    protected override void onStateExit(CompletionStatus status)
    {
        // Watch and callbacks go before the base call, which reports the completed attack to the
        // unit; whatever follows from that report no longer reaches these handlers.
        TargetWatch.end();
        EnemyUnit.OnEnterMaxAttackRangeAndVisibleCallback.remove(onEnterMaxAttackRangeAction);
        EnemyUnit.OnEnterTargetProximityVolumeCallback.remove(onEnterTargetProximityVolumeAction);
        UnitAnimationManager?.getAnimationStateExitCallback(AnimatorStateTags.Attacking).remove(onAttackAnimationCompleteAction);
        UnitAnimationManager?.InflictingDamage = false;
        Weapon.onAttackSequenceEnd();
        base.onStateExit(status);
    }

    /// <summary>
    /// The first point found on an obstacle is stored and used from then on. While none is found
    /// nothing is stored, so each call looks again and falls back on the predicted position.
    /// </summary>
    private Vector3 getAttackPositionAndCalculateOverride(AttackableTarget target, Vector3 attackDirection) =>
        (OverriddenAttackPosition ??= calculateOverrideAttackPosition(target, attackDirection))
        ?? target.getPredictedAttackablePosition(getSecondsAhead(target));

    /// <summary>None for targets that block nobody, and when the unit doesn't look at them.</summary>
    protected Vector3? calculateOverrideAttackPosition(AttackableTarget target, Vector3 attackDirection) =>
        target.AttackableUnitBlockingObstacle is { } obstacle ? getClosestPositionOnTargetCollider(obstacle, attackDirection) : null;

    private void onEnterTargetProximityVolume(AttackableTarget target)
    {
        if (!IsStateActive) return;
        if (!target.IsDynamicBlockingObstacle)
        {
            // Rows further back reach into the surroundings of their own target.
            if (target != TargetToAttack) EnemyUnit.logError($"Unexpected entered proximity of static blocking obstacle [{target.Name}]");
            return;
        }

        if (EnemyUnit.Surroundings.askObstacle(target) is not { } result) return;
        var length = EnemyUnit.LengthForPassingObstructions;
        if (length <= 0) return;
        // The unit stays put if three things hold together: it isn't stuck over the obstacle, no
        // way out of a wall is found, and the sphere around its place on the path touches no
        // obstruction. One that fails is enough to move it.
        if (!result.IsOverObstacleAndWillNotPassInTime && EnemyUnit.findWayOutOfWall(TargetToAttack) is null
            && !Physics.checkSphere(EnemyUnit.PositionOnPath, length / 2, Layers.mask(GlobalLayers.obstruction))) return;
        // With a length of 4 the sphere above has a radius of 2, and the unit steps 2 along its
        // path. Without a current path it stays.
        if (EnemyUnit.getUnitVectorAlongCurrentPath() is { } way) onObstructionRaisedUnderneathWhenAttacking(target, way * (length / 2));
    }

    /// <param name="obstruction">What rises below the unit.</param>
    /// <param name="way">Takes the unit off it.</param>
    protected virtual void onObstructionRaisedUnderneathWhenAttacking(AttackableTarget obstruction, Vector3 way) =>
        UnitStateManager.getStateInstance<MovingToAttackPositionState>()
            .withTargetToAttack(TargetToAttack!)
            .withPosition(EnemyUnit.PositionOnPath + way + EnemyUnit.getOffsetFromPath())
            .withAverageSpeed(EnemyUnit.Speed)
            .divertVia();

    /// <summary>
    /// Zero for weapons that don't lead their target, which asks for its position at this moment.
    /// </summary>
    private float getSecondsAhead(AttackableTarget target) =>
        Weapon.ShouldFireAheadOfTarget ? Weapon.getSecondsToFireAheadOfTarget(target.Position) : 0;

    /// <summary>
    /// Gives the point where the aim ray meets the obstacle, which needn't be the closest one, or
    /// null when the ray misses or meets another collider first. The point is moved inwards against
    /// the normal: a face at z = 10 with normal (0, 0, -1) gives an aim at z = 10.3.
    /// </summary>
    private Vector3? getClosestPositionOnTargetCollider(AttackableUnitBlockingObstacle obstacle, Vector3 aimDirection)
    {
        if (obstacle.AttackableObstructionCollider is not { } surface) return null;
        return Physics.rayCast(EnemyUnit.Position, aimDirection, Weapon.Range.Max * RangesToLook, Layers.mask(surface.SceneObject.Layer), out var hit)
            && hit.Collider == surface
                ? hit.Point - hit.Normal * DepthBelowSurface
                : null;
    }
}
