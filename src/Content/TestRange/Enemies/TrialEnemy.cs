/*
 * Sends a unit along its path and turns it aside when it enters the proximity volume of something
 * it can attack. onTriggerEnter tells plain buildings from obstacles that block the path, picks a
 * standing place and diverts the unit there through approach. The places form rows, and claimPlace
 * records the taken ones in the Crowd of the target, which all its attackers share. When the dying
 * animation is over, a Corpse takes the unit's place in the picture.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Walks its road to the end and attacks what it meets there, or what blocks it on the way.</summary>
internal sealed class TrialEnemy : DynamicOffensiveUnit
{
    private const float ColumnWidth = 0.72f;
    private const float WingSpan = 1.2f;
    private const float RowDepth = 0.9f;
    private const int MostRows = 4;

    public TrialEnemy()
    {
        SecondaryLayer = SecondaryLayer.EnemyGroundUnit;
        attackableSecondaryLayerMask = SecondaryLayer.FortificationWall | SecondaryLayer.CommandCentre;
    }

    /// <summary>
    /// Kept in the layer alone, so how a unit moves and how others find it can't disagree.
    /// </summary>
    public bool Flies
    {
        get => SecondaryLayer == SecondaryLayer.EnemyAirUnit;
        set => SecondaryLayer = value ? SecondaryLayer.EnemyAirUnit : SecondaryLayer.EnemyGroundUnit;
    }

    /// <summary>Only for those who fly.</summary>
    public bool AttacksFromRight { get; set; }

    public override void moveAlongPathFromSpawnPoint(IPath path) => moveAlongPathImmediately(path);

    /// <summary>
    /// Plays nothing, whatever playDisabledAudio says.
    /// </summary>
    public override void suppressOffensiveCapabilities(bool playDisabledAudio)
    {
        NumberOfCurrentOffensiveSuppressionRequests++;
        IsWeaponsFree = false;
    }

    protected override void onCreated()
    {
        base.onCreated();
        CurrentPrimaryWeapon = SceneObject.getComponentInChildren<Weapon>(includeInactive: false);
        CurrentPrimaryWeapon?.onWeaponParented(this, isPrimaryWeapon: true);
        UnitAnimationManager!.registerAnimationStateExitEventListener(AnimatorStateTags.Dying, leaveBody);
    }

    protected override void onTriggerEnter(Collider other)
    {
        // Only a unit that is walking its path reacts; one already on its way to a target ignores
        // further volumes.
        if (IsInCacheOrIsBeingPreparedForCached || UnitPrimaryStateManager?.CurrentState is not SteeringAlongPathState) return;
        if (other.getComponent<AttackableTargetProximityVolume>()?.AttackableTarget is not { CanBeAttacked: true } target) return;
        if (target.AttackableUnitBlockingObstacle is not { } obstacle)
        {
            approach(target, getPlaceAround(target) + getOffsetFromPath());
            return;
        }

        var place = getComponent<PathFollowData>()!;
        // Walls don't stop those who fly.
        if (Flies || place.Path is not { } path) return;
        if (obstacle.getObstructionProximityResult(this, new(path, place.CurrentIndexOfPath)) is not { BlockUnit: true } answer)
            return;
        var stop = getPlaceAtWall(target, answer.EarlyStopPositionOnPath ?? PositionOnPath);

        // The walk will go on from there: the points up to it are behind the unit then.
        var way = stop - PositionOnPath;
        // With the unit at 0, the stop at 3 and points at 1, 2 and 4, the index moves on to 4,
        // where the product is no longer negative. The last point of the path is never skipped.
        while (path.getPositionOfPoint(place.CurrentIndexOfPath + 1) is not null
            && path.getPositionOfPoint(place.CurrentIndexOfPath) is { } point && Vector3.Dot(point - stop, way) < 0)
            place.CurrentIndexOfPath++;
        approach(target, stop + getOffsetFromPath());
    }

    /// <summary>
    /// Takes over the sprite shown at that moment, so it must run before the unit's picture
    /// changes. Units out of sight leave nothing.
    /// </summary>
    private void leaveBody()
    {
        if (!IsVisible) return;
        var body = ResourceManager.loadInstance(TrialUnits.Corpse, Position).getComponent<Corpse>()!;
        body.show(getComponent<SpriteRenderer>()!.Sprite!, renderingHeightOffset);
    }

    /// <summary>
    /// Target, place and speed have to be set before divertVia starts the move.
    /// </summary>
    private void approach(AttackableTarget target, Vector3 position) =>
        UnitPrimaryStateManager!.getStateInstance<MovingToAttackPositionState>()
            .withTargetToAttack(target)
            .withPosition(position)
            .withAverageSpeed(Speed)
            .divertVia();

    /// <summary>Those who walk stand in front of a building, those who fly beside it, each at its own place.</summary>
    private Vector3 getPlaceAround(AttackableTarget target)
    {
        if (Flies)
        {
            // Fliers line up along the forward axis, and further rows lie further out on the same
            // side.
            var side = SceneManager.BaseRightVector * (AttacksFromRight ? 1 : -1);
            return claimPlace(target, target.Position + side * 2.1f, side, SceneManager.BaseForwardVector, 3, WingSpan);
        }

        var distance = 1.45f + LengthForPassingObstructions / 2;
        return claimPlace(target, target.Position - SceneManager.BaseForwardVector * distance,
            -SceneManager.BaseForwardVector, SceneManager.BaseRightVector, 5);
    }

    private Vector3 getPlaceAtWall(AttackableTarget wall, Vector3 stop)
    {
        var direction = wall.DynamicUnitBlockingObstacle!.BlockingDirectionTransform!;
        // Keeps only the stop's distance along the blocking direction, so the columns are centred
        // on the wall: for a wall at (0, 0, 0) facing z, a stop at (0.4, 0, 1.5) gives (0, 0,
        // 1.5).
        var front = wall.Position + direction.Forward * Vector3.Dot(stop - wall.Position, direction.Forward);
        return claimPlace(wall, front, direction.Forward, direction.Right, 3);
    }

    /// <summary>Takes the free place of the first row that is nearest to the unit, or one behind it when the row is full.</summary>
    private Vector3 claimPlace(AttackableTarget target, Vector3 front, Vector3 back, Vector3 right, int columns,
        float columnWidth = ColumnWidth)
    {
        // Every target that gets here must be a TrialBuildingTarget, or the cast throws.
        var crowd = ((TrialBuildingTarget)target).Crowd;
        for (var row = 0; row < MostRows; row++)
        {
            Vector3? best = null;
            for (var column = 0; column < columns; column++)
            {
                // Columns spread evenly around the middle: three of 0.72 lie at -0.72, 0 and 0.72.
                var place = front + right * ((column - (columns - 1) / 2f) * columnWidth) + back * (row * RowDepth);
                // While best is null the place is compared with itself, so the first free one is
                // accepted. Of two equally near the later column wins.
                if (!crowd.isTaken(place)
                    && !(Vector3.DistanceSquared(place, PositionOnPath) > Vector3.DistanceSquared(best ?? place, PositionOnPath)))
                    best = place;
            }

            if (best is not { } free) continue;
            crowd.claim(this, free);
            return free;
        }

        // With all rows full the unit goes 4 * 0.9 = 3.6 behind the front. This place isn't
        // claimed, so several units can share it.
        return front + back * (MostRows * RowDepth);
    }
}

/// <summary>
/// Prepares the states that TrialEnemy relies on: onTriggerEnter checks for the walk along the
/// path, and approach fetches the move to an attack position.
/// </summary>
internal sealed class TrialEnemyStates : UnitPrimaryStateManager<IEnemyUnitState>
{
    protected override void preCacheStates()
    {
        preCache<SteeringAlongPathState>(1);
        preCache<MovingToAttackPositionState>(1);
        preCache<DyingState>(1);
    }
}
