using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Throws burning fuel. Each burst sweeps over the ground, away from the tower, and leaves a wall of fire there. It can also pour
/// fuel at one place and set fire to it.
/// </summary>
public sealed partial class TowerFlameCannon : TimeDrivenWeapon
{
    private const float SmallestWay = 0.1f;
    private const float FlameWallMaxLength = 2;

    /// <summary>Seconds.</summary>
    public float burstLength = 0.6f;

    private readonly Action stopFiringAction;
    private ParticleSystemController stream = null!;
    private FlameWallController? flameWallController;
    private Tween sweep;

    public TowerFlameCannon() => stopFiringAction = stopFiring;

    public bool IsFiring { get; private set; }

    public override DamageType DamageType => DamageType.Continuous;

    /// <summary>From the end of the barrel to the ground.</summary>
    private float FallTime => MathF.Sqrt(2 * SceneManager.Instance.getDistanceToGroundPlane(Position) / SceneManager.Gravity);

    /// <summary>The target is to be in the middle of the wall.</summary>
    public override float getSecondsToFireAheadOfTarget(Vector3 targetPosition) => FallTime + burstLength / 2;

    /// <summary>One burst through the place where the target will be.</summary>
    public void fire(AttackableTarget target)
    {
        var centre = target.getPredictedAttackablePosition(getSecondsToFireAheadOfTarget(target.Position));
        createFireWall(SceneManager.Instance.getClosestPointOnGround(centre), FiringUnit!.Position);
    }

    /// <param name="weaponPositionOnBasePlane">Below the weapon.</param>
    public void createFireWall(Vector3 desiredCentreOfWall, Vector3 weaponPositionOnBasePlane)
    {
        var (start, end) = calculateWallStartAndEndPoints(desiredCentreOfWall, weaponPositionOnBasePlane);
        aim(desiredCentreOfWall);
        flameWallController?.onNewWallStart(FallTime);
        stream.StartSpeed = getStartSpeed(Vector3.Distance(start, weaponPositionOnBasePlane));
        stream.play();
        playFireAudioClip(loopClip: false, 0);
        IsFiring = true;
        sweep.kill();
        sweep = Tweens.to(stream, static stream => stream.StartSpeed, static (stream, speed) => stream.StartSpeed = speed,
                getStartSpeed(Vector3.Distance(end, weaponPositionOnBasePlane)), burstLength)
            .withEase(Ease.Linear).onComplete(stopFiringAction).boundTo(this);
    }

    public void stopFiring()
    {
        if (!IsFiring) return;
        IsFiring = false;
        sweep.kill();
        stream.stop();
    }

    public override void onFiringUnitRelease()
    {
        base.onFiringUnitRelease();
        stopFiring();
        stopPouring();
    }

    protected override AttackingTargetState createAttack(UnitStateManager states) => states.getStateInstance<TowerFlameCannonAttackingState>();

    protected override void onCreated()
    {
        base.onCreated();
        stream = SceneObject.getComponentInChildren<ParticleSystemController>(includeInactive: false)!;
        flameWallController = SceneObject.getComponentInChildren<FlameWallController>(includeInactive: false);
        flameWallController?.ParentWeapon = this;
    }

    protected override void onDisabled() => stopFiring();

    /// <summary>Level, towards the place: the fuel falls down on it.</summary>
    private void aim(Vector3 placeOnGround) =>
        Rotation = Rotations.look(placeOnGround + GroundPlaneNormalOffset - Position, SceneManager.Instance.BaseUpVector);

    /// <summary>So that the fuel falls on the ground at that distance from the tower.</summary>
    private float getStartSpeed(float distance) => MathF.Max(distance - BarrelLength, 0) / FallTime;

    /// <summary>The wall burns where enemies can walk: what an edge cuts off at one end is added at the other.</summary>
    private (Vector3 Start, Vector3 End) calculateWallStartAndEndPoints(Vector3 centre, Vector3 weapon)
    {
        var direction = Vector3.Normalize(centre - weapon);
        var before = getFreeLength(-direction, FlameWallMaxLength / 2);
        return (centre - direction * before, centre + direction * getFreeLength(direction, FlameWallMaxLength - before));

        float getFreeLength(Vector3 way, float length)
        {
            var end = centre + way * length;
            var furthest = NavigationManager.Instance.getWalkableNavMeshEdgeAtPointAlongLineBetweenTwoPointsOnNavmesh(
                centre, end, NavigationManager.Instance.DefaultAgentType).FurthestNavigationPosition;
            return Vector3.Distance(furthest, end) <= SmallestWay ? length : Vector3.Distance(centre, furthest);
        }
    }
}
