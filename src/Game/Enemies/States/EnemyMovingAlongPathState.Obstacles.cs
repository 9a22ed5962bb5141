/*
 * Decides when a walking enemy stops to attack. Targets that enter range concern units with ranged
 * weapons; targets that enter the proximity volume go through stopAt, which halts the unit before
 * what blocks it. Blocking targets are attacked from a place in the crowd, others by a diversion
 * into the weapon's attacking state. What can't be done yet is remembered: an attack outside the
 * field of view, a building that is only passed, or the lack of room to stand.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>What a walking enemy does about those who block its path or come into range.</summary>
public partial class EnemyMovingAlongPathState
{
    /// <summary>Ranges of path that may be left when the unit opens fire on the command centre.</summary>
    private const float MostRangesLeft = 1.4f;

    /// <summary>Who has a longer way to go is only passing a building, however near the road comes to it.</summary>
    private const float LongestWayToBuilding = 5;

    /// <summary>How far from the navigation mesh a point still counts as on it.</summary>
    private const float OnNavMeshDistance = 0.5f;

    /// <summary>
    /// Without a traffic manager there is always room.
    /// </summary>
    private bool HasRoomToStand => EnemyTrafficManager.IfPresent?.hasRoomToStand(EnemyUnit, EnemyUnit.PositionOnGround) ?? true;

    /// <summary>
    /// The comparison of generations turns away callbacks that arrive after the unit's generation
    /// has moved on from the one this walk started with.
    /// </summary>
    private bool CanAttack => IsStateActive && Generation == startGeneration && EnemyUnit.IsWeaponsFree;

    /// <summary>Others ahead wait for the target already.</summary>
    public void joinQueue(AttackableTarget target) => stopAt(target);

    /// <summary>For those who came into range while the weapon was held.</summary>
    public void onWeaponFreed()
    {
        if (CanAttack) tryAttackInRange();
    }

    private bool tryAttackInRange()
    {
        if (EnemyUnit is not { IsWeaponsFree: true, IsPrimaryWeaponRanged: true, TargetsInRange.Count: > 0 }) return false;
        if (EnemyUnit.getBestTarget(EnemyUnit.CurrentPrimaryWeapon, EnemyUnit.TargetsInRange) is not { } target
            || isCommandCentreTooFarDownThePath(target)) return false;
        // Only for targets that don't block: for an obstacle, attack asks the crowd for a free
        // place instead.
        if (!target.IsBlockingObstacle && !HasRoomToStand) return waitForRoom();
        attack(target);
        return true;
    }

    /// <summary>Walks on, and attacks as soon as nobody else stands where it is.</summary>
    private bool waitForRoom()
    {
        // The false result tells the caller that no attack has begun, so the walk goes on.
        isLookingForRoom = true;
        return false;
    }

    private void listen()
    {
        // Only tower attackers react to non-blocking targets as they come into range.
        if (EnemyUnit is TowerAttackingEnemyUnit)
        {
            EnemyUnit.OnAttackableNonBlockingTargetEnterRangeCallback.add(onNonBlockingTargetEnterRangeAction);
            EnemyUnit.OnAttackableNonBlockingTargetExitRangeCallback.add(onTargetExitRangeAction);
        }

        EnemyUnit.OnAttackableObstructionEnterRangeCallback.add(onObstructionEnterRangeAction);
        EnemyUnit.OnAttackableObstructionExitRangeCallback.add(onTargetExitRangeAction);
        EnemyUnit.OnEnterTargetProximityVolumeCallback.add(onEnterTargetProximityVolumeAction);
    }

    /// <summary>
    /// Needs no check of the type: for a unit that isn't a tower attacker the first two removals
    /// find nothing.
    /// </summary>
    private void stopListening()
    {
        EnemyUnit.OnAttackableNonBlockingTargetEnterRangeCallback.remove(onNonBlockingTargetEnterRangeAction);
        EnemyUnit.OnAttackableNonBlockingTargetExitRangeCallback.remove(onTargetExitRangeAction);
        EnemyUnit.OnAttackableObstructionEnterRangeCallback.remove(onObstructionEnterRangeAction);
        EnemyUnit.OnAttackableObstructionExitRangeCallback.remove(onTargetExitRangeAction);
        EnemyUnit.OnEnterTargetProximityVolumeCallback.remove(onEnterTargetProximityVolumeAction);
    }

    /// <summary>From where the unit stands.</summary>
    private void attack(AttackableTarget target)
    {
        if (target.IsBlockingObstacle) EnemyUnit.PlaceInCrowd.attackFromFreePlace(target, EnemyUnit.PositionOnPath);
        else EnemyUnit.CurrentPrimaryWeapon?.getAttackingState(UnitStateManager).withTargetToAttack(target).divertVia();
    }

    private void onObstructionEnterRange(AttackableTarget target)
    {
        if (CanAttack && EnemyUnit.IsPrimaryWeaponRanged && !isCommandCentreTooFarDownThePath(target))
            processObstacleEnterReachOfRangedWeapon(target);
    }

    /// <summary>
    /// With a maximum range of 10 the limit is 14: at 15 left along the path the unit walks on, at
    /// 13 it may fire. Without a path the command centre doesn't count as too far.
    /// </summary>
    private bool isCommandCentreTooFarDownThePath(AttackableTarget target) =>
        target.isInSecondaryLayer(SecondaryLayer.CommandCentre)
        && PathFollowData.Path is { } path
        && path.getRemainingDistanceAlongPath(EnemyUnit.PositionOnPath, PathFollowData.CurrentIndexOfPath)
            > EnemyUnit.CurrentPrimaryWeapon!.Range.Max * MostRangesLeft;

    /// <summary>
    /// Holds for static obstacles only. With 6 left along the path the building is merely noted in
    /// passedBuilding, with 5 or less the unit stops at it.
    /// </summary>
    private bool isPassing(AttackableTarget target) =>
        target is { IsBlockingObstacle: true, IsDynamicBlockingObstacle: false }
        && PathFollowData.Path is { } path
        && path.getRemainingDistanceAlongPath(EnemyUnit.PositionOnPath, PathFollowData.CurrentIndexOfPath) > LongestWayToBuilding;

    private void onNonBlockingTargetEnterRange(AttackableTarget target)
    {
        if (!CanAttack || !EnemyUnit.IsPrimaryWeaponRanged || !EnemyUnit.canAttackTarget(EnemyUnit.CurrentPrimaryWeapon, target)) return;
        if (HasRoomToStand) attack(target);
        else waitForRoom();
    }

    private void onTargetExitRange(AttackableTarget target)
    {
        if (deferredAttackWhenInFOVDesc?.TargetToAttack == target) dropDeferredAttack();
    }

    private void onEnterTargetProximityVolume(AttackableTarget target)
    {
        if (isPassing(target)) passedBuilding = target;
        else stopAt(target);
    }

    private void stopAt(AttackableTarget target)
    {
        // A wall in front takes the target's place, so it must be found first: the checks below
        // then apply to the wall.
        target = EnemyUnit.findWallBefore(target) ?? target;
        if (target.IsDynamicBlockingObstacle && EnemyUnit.isPast(target)) return;
        // Unlike CanAttack this doesn't ask for IsWeaponsFree, so a unit whose weapon is held
        // still stops at an obstacle. A target that accepts no more attackers stops nobody.
        if (!IsStateActive || Generation != startGeneration || !target.CanBeAttacked || !target.Attackers.IsAcceptingMore) return;
        if (EnemyUnit.canIAttackLayer(target.SecondaryLayerAsInt)) processProximityToBlockingObstruction(target);
    }

    private void processProximityToBlockingObstruction(AttackableTarget target)
    {
        if (!target.IsDynamicBlockingObstacle)
        {
            processArrivalAtStaticObstruction(target);
            return;
        }

        if (EnemyUnit.Surroundings.askObstacle(target) is not { } result)
        {
            EnemyUnit.logException($"No blocking result when approaching [{target.Name}]");
            return;
        }

        // The unit walks on when it will be over the obstacle in time or isn't blocked by it.
        if (result.IsOverObstacleAndWillNotPassInTime || !result.BlockUnit) return;
        var stop = EnemyUnit.PositionOnPath;
        // Also for who hatches where the wall has risen: no gun could aim at him in there.
        if (result.ObstructedPathDesc is { } way) stop = result.EarlyStopPositionOnPath ?? way.NearPointOnEdgeOfNavMesh;
        EnemyUnit.PlaceInCrowd.attackFromFreePlace(target, stop);
    }

    /// <summary>Goes as far as the ground leads, then attacks.</summary>
    private void processArrivalAtStaticObstruction(AttackableTarget target)
    {
        if (EnemyUnit.IsPrimaryWeaponRanged)
        {
            processObstacleEnterReachOfRangedWeapon(target);
            return;
        }

        if (CurrentPathPointPosition is not { } point) return;
        // Looks along two legs at most. If the current point is at 10, the next at 20 and the
        // ground ends at 13, a unit at 8 first reaches 10, and the second search gives 13.
        var stop = getFurthestReachablePosition(EnemyUnit.PositionOnPath, point);
        if (stop.approximately(point) && Path!.getPositionOfPoint(CurrentDestinationIndexOfPath + 1) is { } next)
        {
            stop = getFurthestReachablePosition(point, next);
            // The stop now lies beyond the current point, so the destination moves on as well.
            // Reaching the next point is fine only if that point is itself on the mesh; otherwise
            // no edge was found between the two.
            if (!stop.approximately(next) || isOnNavMesh(next))
            {
                CurrentDestinationIndexOfPath++;
                if (!IsWalking) return;
            }
            else
            {
                EnemyUnit.logError("Didn't find point on edge of navmesh");
            }
        }

        EnemyUnit.PlaceInCrowd.attackFromFreePlace(target, stop);
    }

    /// <summary>
    /// Without a navigation manager each point counts as on the mesh.
    /// </summary>
    private bool isOnNavMesh(Vector3 point) =>
        NavigationManager.IfPresent is not { } navigation
        || navigation.getClosestPointOnNavMesh(point, OnNavMeshDistance, navigation.DefaultAgentType) is not null;

    private void processObstacleEnterReachOfRangedWeapon(AttackableTarget target)
    {
        // Static obstacles skip all this and are attacked from where the unit stands.
        if (target.IsDynamicBlockingObstacle)
        {
            // It stops the unit later, when it gets there.
            if (!EnemyUnit.isSoonInTheWay(target)) return;
            if (EnemyUnit.Surroundings.askObstacle(target) is not { } result)
            {
                EnemyUnit.logException($"No approachingBlockingObstructionResult result when processing approach for [{target.Name}]");
                return;
            }

            if (result.ObstructedPathDesc is null || result.IsOverObstacleAndWillNotPassInTime) return;
            // Too far to the side to aim at: the attack is kept until the unit has turned.
            if (result.ApproachAngle > EnemyUnit.AttackMaxFovAngle)
            {
                // Only one attack can wait. The former one is dropped first, or its target would
                // keep a registered callback.
                if (deferredAttackWhenInFOVDesc is not null) dropDeferredAttack();
                // The face's normal points away from the obstacle, so its opposite is the
                // direction in which the unit looks straight at it: a normal of (0, 0, -1) gives
                // (0, 0, 1).
                deferredAttackWhenInFOVDesc = new(target, -result.ObstructionFaceNormal);
                target.registerOnTargetCanNoLongerBeAttackedCallback(onDeferredTargetCanNoLongerBeAttackedAction);
                return;
            }
        }

        attack(target);
    }

    private void onDeferredTargetCanNoLongerBeAttacked(AttackableTarget target)
    {
        // Compared because another target may be waiting by now, and its attack must stay.
        if (deferredAttackWhenInFOVDesc?.TargetToAttack == target) deferredAttackWhenInFOVDesc = null;
    }

    /// <summary>
    /// Call it only while an attack is waiting, as the value is read without a check. It takes the
    /// callback off the target before the field is cleared, since the field is what still names the
    /// target.
    /// </summary>
    private void dropDeferredAttack()
    {
        deferredAttackWhenInFOVDesc!.Value.TargetToAttack
            .deregisterOnTargetCanNoLongerBeAttackedCallback(onDeferredTargetCanNoLongerBeAttackedAction);
        deferredAttackWhenInFOVDesc = null;
    }
}
