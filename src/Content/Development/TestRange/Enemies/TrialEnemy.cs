using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Walks its road to the end and attacks what it meets there, or what blocks it on the way.</summary>
internal sealed class TrialEnemy : EnemyUnit
{
    private const float ColumnWidth = 0.72f;
    private const float ColumnWidthAtWall = 0.62f;
    private const float WingSpan = 0.95f;
    private const float RowDepth = 0.9f;
    private const int MostRows = 4;

    private Formation formation;
    private int row;

    public TrialEnemy()
    {
        SecondaryLayer = SecondaryLayer.EnemyGroundUnit;
        attackableSecondaryLayerMask = SecondaryLayer.FortificationWall | SecondaryLayer.CommandCentre;
    }

    public bool Flies
    {
        get => SecondaryLayer == SecondaryLayer.EnemyAirUnit;
        set => SecondaryLayer = value ? SecondaryLayer.EnemyAirUnit : SecondaryLayer.EnemyGroundUnit;
    }

    /// <summary>Only for those who fly.</summary>
    public bool AttacksFromRight { get; set; }

    /// <summary>Others stand between it and its target.</summary>
    public bool IsOutOfReach => row > 0 && !IsPrimaryWeaponRanged;

    /// <summary>Who claws at a building looks straight at its front, wherever it stands there.</summary>
    public float getAngleToAttack(AttackableTarget target) => Flies || IsPrimaryWeaponRanged
        ? getAngleOfLookPositionAroundYAxis(target.Position)
        : getAngleOfLookVectorAroundYAxis(-formation.Back);

    /// <summary>Goes on to a place in front when one has become free, and attacks from there. False while there is none.</summary>
    public bool tryMoveUp(AttackableTarget target)
    {
        if (tryClaimPlace(target) is not { } place) return false;
        UnitPrimaryStateManager!.getStateInstance<MovingToAttackPositionState>()
            .withTargetToAttack(target)
            .withPosition(place + getOffsetFromPath())
            .withAverageSpeed(Speed)
            .executeNext();
        return true;
    }

    public override void moveAlongPathFromSpawnPoint(IPath path) => moveAlongPathImmediately(path);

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
        if (IsInCacheOrIsBeingPreparedForCached || UnitPrimaryStateManager?.CurrentState is not SteeringAlongPathState) return;
        if (other.getComponent<AttackableTargetProximityVolume>()?.AttackableTarget is not { CanBeAttacked: true } target) return;
        if (target.AttackableUnitBlockingObstacle is not { } obstacle)
        {
            approach(target, getPlaceAround(target) + getOffsetFromPath());
            return;
        }

        var place = getComponent<PathFollowData>()!;
        if (Flies || place.Path is not { } path) return;
        if (obstacle.getObstructionProximityResult(this, new(path, place.CurrentIndexOfPath)) is not { BlockUnit: true } answer)
            return;
        var stop = getPlaceAtWall(target, answer.EarlyStopPositionOnPath ?? PositionOnPath);

        // The walk will go on from there: the points up to it are behind the unit then.
        var way = stop - PositionOnPath;
        while (path.getPositionOfPoint(place.CurrentIndexOfPath + 1) is not null
            && path.getPositionOfPoint(place.CurrentIndexOfPath) is { } point && Vector3.Dot(point - stop, way) < 0)
            place.CurrentIndexOfPath++;
        approach(target, stop + getOffsetFromPath());
    }

    private void leaveBody()
    {
        if (!IsVisible) return;
        var body = ResourceManager.loadInstance(EnemyBuilder.Corpse, Position).getComponent<Corpse>()!;
        body.show(getComponent<SpriteRenderer>()!, renderingHeightOffset);
    }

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
            var side = SceneManager.BaseRightVector * (AttacksFromRight ? 1 : -1);
            var middle = target.Position + side * 2.1f - SceneManager.BaseForwardVector * 1.05f;
            return claimPlace(target, new(middle, side, SceneManager.BaseForwardVector, 3, WingSpan));
        }

        var distance = 1.45f + LengthForPassingObstructions / 2;
        return claimPlace(target, new(target.Position - SceneManager.BaseForwardVector * distance,
            -SceneManager.BaseForwardVector, SceneManager.BaseRightVector, 5, ColumnWidth));
    }

    private Vector3 getPlaceAtWall(AttackableTarget wall, Vector3 stop)
    {
        var direction = wall.DynamicUnitBlockingObstacle!.BlockingDirectionTransform!;
        var front = wall.Position + direction.Forward * Vector3.Dot(stop - wall.Position, direction.Forward);
        return claimPlace(wall, new(front, direction.Forward, direction.Right, 3, ColumnWidthAtWall));
    }

    private Vector3 claimPlace(AttackableTarget target, Formation places)
    {
        (formation, row) = (places, MostRows);
        return tryClaimPlace(target) ?? places.at(0, MostRows) + places.Right * ((places.Columns - 1) / 2f * places.ColumnWidth);
    }

    /// <summary>Takes the free place that is nearest to the unit, in the first row that has one and is better than its own.</summary>
    private Vector3? tryClaimPlace(AttackableTarget target)
    {
        var crowd = ((TrialBuildingTarget)target).Crowd;
        crowd.forgetTheDead();
        for (var nearer = 0; nearer < row; nearer++)
        {
            Vector3? best = null;
            for (var column = 0; column < formation.Columns; column++)
            {
                var place = formation.at(column, nearer);
                if (!crowd.isTaken(place)
                    && !(Vector3.DistanceSquared(place, PositionOnPath) > Vector3.DistanceSquared(best ?? place, PositionOnPath)))
                    best = place;
            }

            if (best is not { } free) continue;
            row = nearer;
            crowd.claim(this, free);
            return free;
        }

        return null;
    }

    /// <summary>Rows of places, the first one within reach of the target.</summary>
    private readonly record struct Formation(Vector3 Front, Vector3 Back, Vector3 Right, int Columns, float ColumnWidth)
    {
        public Vector3 at(int column, int row) =>
            Front + Right * ((column - (Columns - 1) / 2f) * ColumnWidth) + Back * (row * RowDepth);
    }
}

internal sealed class TrialEnemyStates : UnitPrimaryStateManager<IEnemyUnitState>
{
    protected override void preCacheStates()
    {
        preCache<SteeringAlongPathState>(1);
        preCache<MovingToAttackPositionState>(1);
        preCache<DyingState>(1);
    }
}
