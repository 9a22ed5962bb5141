/*
 * Moves an enemy along its path and turns it aside when its trigger meets something to attack.
 * onTriggerEnter decides whether the target matters, and approach diverts the unit to a
 * MovingToAttackPositionState with a place to stand. Its weapon must already be among its children
 * when onCreated runs. TrialEnemyStates makes one each of the states for walking, approaching and
 * dying in advance.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Walks its road to the end and attacks what it meets there, or what blocks it on the way.</summary>
internal sealed class TrialEnemy : DynamicOffensiveUnit
{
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
        // The body is left when the dying animation ends, not when health runs out.
        UnitAnimationManager!.registerAnimationStateExitEventListener(AnimatorStateTags.Dying, leaveBody);
    }

    protected override void onTriggerEnter(Collider other)
    {
        // Only a unit still walking its path reacts, so one that has turned aside isn't drawn off
        // by a second target.
        if (IsInCacheOrIsBeingPreparedForCached || UnitPrimaryStateManager?.CurrentState is not SteeringAlongPathState) return;
        if (other.getComponent<AttackableTargetProximityVolume>()?.AttackableTarget is not { CanBeAttacked: true } target) return;
        if (target.AttackableUnitBlockingObstacle is not { } obstacle)
        {
            approach(target, getPlaceAround(target));
            return;
        }

        var place = getComponent<PathFollowData>()!;
        // Flyers pass over obstacles, and without a path there is nothing to be blocked.
        if (Flies || place.Path is not { } path) return;
        // Stops where the obstacle's answer says, or else where the unit now is on its path, in
        // both cases with its own offset.
        if (obstacle.getObstructionProximityResult(this, new(path, place.CurrentIndexOfPath)) is { BlockUnit: true } answer)
            approach(target, (answer.EarlyStopPositionOnPath ?? PositionOnPath) + getOffsetFromPath());
    }

    private void leaveBody()
    {
        if (!IsVisible) return;
        var body = ResourceManager.loadInstance(TrialUnits.Corpse, Position).getComponent<Corpse>()!;
        body.show(getComponent<SpriteRenderer>()!.Sprite!);
    }

    private void approach(AttackableTarget target, Vector3 position) =>
        UnitPrimaryStateManager!.getStateInstance<MovingToAttackPositionState>()
            .withTargetToAttack(target)
            .withPosition(position)
            .withAverageSpeed(Speed)
            .divertVia();

    /// <summary>In front of a building, each attacker at its own place.</summary>
    private Vector3 getPlaceAround(AttackableTarget target)
    {
        // A unit 0.5 long stands 1.45 + 0.25 = 1.7 away, plus up to 0.3 by chance, and up to 1.5
        // to either side.
        var distance = 1.45f + LengthForPassingObstructions / 2;
        var side = GameRandom.range(-1.5f, 1.5f);
        return target.Position + getOffsetFromPath() + SceneManager.BaseRightVector * side
            - SceneManager.BaseForwardVector * (distance + GameRandom.range(0, 0.3f));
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
