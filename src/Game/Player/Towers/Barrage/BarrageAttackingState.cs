/*
 * Plans the impact points of a whole barrage at entry, then fires shot by shot. BarrageArea fits a
 * rectangle of cells to the path, and each chance place in it is moved onto the path. The timer,
 * or a direct call when there is no interval, leads to onWeaponReadyToFire and the derived fire;
 * onInflictingDamageComplete then goes on to the next shot or ends the state. Settings must be
 * made before the state runs, and of these only the radius is mandatory.
 */
using System.Numerics;

namespace Redoubt;

/// <summary>
/// A special attack of several shots that are spread over the path around the chosen place. Each comes a fixed time after the
/// one before has been fired.
/// </summary>
public abstract class BarrageAttackingState : AttackingLocationState
{
    /// <summary>
    /// Must be resumed after each shot, which onInflictingDamageComplete does, so none comes due
    /// while another still runs.
    /// </summary>
    private readonly Timer localWeaponTimer = new Timer().withPauseWhenDue();
    private readonly Action onWeaponReadyToFireAction;
    private readonly List<Vector3> randomPositions = [];
    private readonly List<Vector3?> impactLocations = [];
    private BarrageArea? area;
    private BarrageAreaMarker? marker;
    private int totalNumberOfShotsToFireInBarrage = 1;
    private float? barrageRadius;
    private float timeBetweenShots;

    protected BarrageAttackingState() => onWeaponReadyToFireAction = onWeaponReadyToFire;

    protected int ShotsFiredInCurrentBarrage { get; private set; }

    protected float BarrageRadius => barrageRadius!.Value;

    /// <summary>One after another for all shots. None where there is no path.</summary>
    protected IReadOnlyList<Vector3?> ImpactLocations => impactLocations;

    protected virtual int ImpactLocationsPerShot => 1;

    /// <summary>The shots are spread so far that their blasts cover the area.</summary>
    protected abstract float ProjectileBlastRadius { get; }

    public BarrageAttackingState withNumberOfShotsToFireInBarrage(int number)
    {
        totalNumberOfShotsToFireInBarrage = number;
        return this;
    }

    /// <summary>The longest side of the area.</summary>
    public BarrageAttackingState withBarrageRadius(float radius)
    {
        barrageRadius = radius;
        return this;
    }

    public BarrageAttackingState withTimeBetweenShots(float seconds)
    {
        timeBetweenShots = seconds;
        return this;
    }

    public override bool isValidForExecution()
    {
        if (!base.isValidForExecution()) return false;
        if (barrageRadius is not null) return true;
        logError("barrage radius must be specified");
        return false;
    }

    public override void resetInternalState()
    {
        base.resetInternalState();
        (totalNumberOfShotsToFireInBarrage, ShotsFiredInCurrentBarrage) = (1, 0);
        (barrageRadius, timeBetweenShots) = (null, 0);
    }

    public override void onStateEnter()
    {
        base.onStateEnter();
        if (!IsCurrent) return;
        populateBarrageImpactLocationsOnGround(SceneManager.Instance.getClosestPointOnGround(LocationToAttack!.Value));
        // With an interval the first shot waits for it too. Without one it is fired inside this
        // entry, which may even complete the barrage.
        if (timeBetweenShots > 0) localWeaponTimer.start(timeBetweenShots, onWeaponReadyToFireAction);
        else onWeaponReadyToFire();
    }

    public override bool managedUpdate()
    {
        if (!base.managedUpdate()) return false;
        localWeaponTimer.tick();
        // The tick may have fired the last shot and ended the state, so this is asked afterwards.
        return IsCurrent;
    }

    /// <summary>One shot, or one salvo. It ends with <see cref="onInflictingDamageComplete"/>, which may come at once.</summary>
    protected abstract void fire(int shot);

    protected override void onInflictingDamageComplete()
    {
        base.onInflictingDamageComplete();
        // The end of a shot may be reported after the state was left, and must not start another.
        if (!IsStateActive) return;
        if (ShotsFiredInCurrentBarrage >= totalNumberOfShotsToFireInBarrage) endStateSuccessfully();
        else if (timeBetweenShots > 0) localWeaponTimer.resume();
        else onWeaponReadyToFire();
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        // An exit in the middle of a shot would otherwise leave the animation flag set.
        UnitAnimationManager?.InflictingDamage = false;
        localWeaponTimer.stop();
        marker?.fadeOut();
        marker = null;
    }

    private void onWeaponReadyToFire()
    {
        // Before the shot, which may be complete when it returns.
        startInflictingDamage();
        // Three shots get 0, 1 and 2. The count rises before the call, so a shot that completes
        // inside it is already included when the end is tested.
        fire(ShotsFiredInCurrentBarrage++);
    }

    private void populateBarrageImpactLocationsOnGround(Vector3 centre)
    {
        impactLocations.Clear();
        var navigation = NavigationManager.Instance;
        if (!navigation.getClosestNavMeshEdge(centre).IsHit)
        {
            logError("Could not find closest edge on navmesh");
            // The list stays empty but the shots still come, so fire must cope without impact
            // points.
            return;
        }

        area ??= new(SceneManager.Instance, navigation);
        // The blast radius serves as cell size: in the open, a side of 10 and a blast of 2.5 give
        // 4 by 4 cells. Cells are used again when there are more points than cells.
        area.fitOntoPath(centre, BarrageRadius, ProjectileBlastRadius);
        marker ??= TowerUnit.takeBarrageAreaMarker();
        marker?.show(area.Rect);
        // At the edge, 0.5 halves the spread across the width: places lie at 0.05 to 0.45 of a
        // cell instead of 0.1 to 0.9.
        area.Rect.getRandomPositionsDistributedAcrossSubdivisions(
            ImpactLocationsPerShot * totalNumberOfShotsToFireInBarrage, new(area.IsAtEdgeOfPath ? 0.5f : 0, 0), randomPositions, centre);
        foreach (var position in randomPositions)
        {
            var onPath = area.getClosestPointOnPath(position);
            if (onPath is null) logError($"Could not find impact point on navmesh near [{position}]");
            // A null is added too, so that later points keep their index.
            impactLocations.Add(onPath);
        }
    }
}
