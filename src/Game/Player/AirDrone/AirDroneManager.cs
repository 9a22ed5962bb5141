using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Calls the air drone to one of the player's units, and passes his commands on to it.</summary>
public sealed partial class AirDroneManager : UserInterfaceActionManager
{
    /// <summary>Seconds from the first missile of a flight to the last one.</summary>
    private const float MissileAbilityPeriod = 15;

    public const float Radius = 3;

    /// <summary>Where the drone comes from, measured like a unit's facing.</summary>
    private const int ApproachAngleInDegrees = -45;

    public Template airDroneTemplate = null!;

    /// <summary>The air in which drones fly: they come in and leave through its boundary.</summary>
    public Collider pathBoundingBox = null!;

    /// <summary>Seconds from the call to the end of the last circle.</summary>
    public float airDroneCirclingTime = 30;

    /// <summary>Of the orbit above the ground.</summary>
    public float height = 3;

    private AirDroneUnit? airDroneInstance;
    private Vector3 offSetFromWorldSurface;
    private float airDroneCirclingTimeUpgradeBoost = 1;
    private float airDroneMissileAbilityPeriodUpgradeBoost = 1;
    private float airDroneCirclingEndTime;

    public float AirDroneCirclingTime => airDroneCirclingTime * airDroneCirclingTimeUpgradeBoost;

    public float MissileAbilityTime => MissileAbilityPeriod * airDroneMissileAbilityPeriodUpgradeBoost;

    /// <summary>Called after the unit has been strengthened, whichever drone flies.</summary>
    public Callback<ISupportableByAirDrone> OnUnitEntersSupportRangeCallback { get; } = new();

    public Callback<ISupportableByAirDrone> OnUnitExitsSupportRangeCallback { get; } = new();

    public IReadOnlyList<ISupportableByAirDrone> SupportedUnits => airDroneInstance?.SupportedUnits ?? [];

    public bool IsValidToMoveToDifferentPosition =>
        airDroneInstance is { IsCircling: true } && PlayerUnitManager.Instance.getNumberOfUnitsEligibleForSupportBySpecialAbility() > 0;

    public bool IsValidToShieldUnit => airDroneInstance is { IsCircling: true, SupportedUnits.Count: > 0 };

    /// <summary>The player has picked the unit that the drone shall circle.</summary>
    public void callAirDrone(Unit playerUnit)
    {
        if (!trySendAirDrone(playerUnit.Position)) return;
        InputManager.Instance.resetInputMode();
        OnActionExecutedCallback.invoke(AirDroneCirclingTime);
    }

    public void fireMissile(Vector3 targetPosition) => airDroneInstance?.fireMissile(targetPosition);

    /// <summary>The flight doesn't get longer by that.</summary>
    public void moveToDifferentPlayerUnit(Unit newPlayerUnit) =>
        airDroneInstance?.moveToCircleNewPlayerUnit(newPlayerUnit, offSetFromWorldSurface, airDroneCirclingEndTime);

    /// <summary>Where somebody on a straight way has left the air altogether; none when the way doesn't lead through it.</summary>
    public Vector3? rayCastPointOnAirUnitBox(Vector3 startPosition, Vector3 direction, float radiusOfAirUnitBounds)
    {
        var forward = Vector3.Normalize(direction);
        return pathBoundingBox.WorldBounds.findEntry(startPosition, -forward) is { } distance
            ? startPosition + forward * (1.5f * radiusOfAirUnitBounds - distance)
            : null;
    }

    public override void onRelease()
    {
        base.onRelease();
        PlayerUnitManager.Instance.OnTowerRemovedCallback.remove(onTowerRemoved);
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        offSetFromWorldSurface = SceneManager.Instance.BaseUpVector * height;
        airDroneCirclingTimeUpgradeBoost = getLengthBoost(AbilityClass.AirDrone);
        airDroneMissileAbilityPeriodUpgradeBoost = getLengthBoost(AbilityClass.AirDroneRocketAttack);
        shieldPeriodUpgradeBoost = getLengthBoost(AbilityClass.AirDroneShield);
        shieldedUnitController = new(this, ResourceManager.Instance);
        PlayerUnitManager.Instance.OnTowerRemovedCallback.add(onTowerRemoved);
        if (PurchasedUpgradeManager.Instance.isAbilityLocked(AbilityClass.AirDrone)) return;
        // Else the battle would halt for a moment when the player first asks for them.
        ResourceManager.Instance.prepare(airDroneTemplate, 1);
        ResourceManager.Instance.prepare(ShieldEffectTemplate, 2);
    }

    private float getLengthBoost(AbilityClass ability) => 1 + PurchasedUpgradeManager.Instance.getAbilityLengthBoostFraction(ability);

    /// <summary>It comes in on a line that touches its orbit.</summary>
    private bool trySendAirDrone(Vector3 centreOfOrbitOnGroundPlane)
    {
        var forward = SceneManager.Instance.getLookVectorFromAngleAroundYAxis((ApproachAngleInDegrees - 180).wrapTo360());
        var toRight = Vector3.Cross(forward, -SceneManager.Instance.BaseUpVector);
        var orbitEntry = centreOfOrbitOnGroundPlane + toRight * Radius + offSetFromWorldSurface;
        if (pathBoundingBox.WorldBounds.findEntry(orbitEntry, forward) is not { } distance)
        {
            logError("Could not find path intersection with air binding box");
            return false;
        }

        airDroneInstance = ResourceManager.Instance.loadInstance(airDroneTemplate, orbitEntry + forward * distance).getRequiredComponent<AirDroneUnit>();
        airDroneCirclingEndTime = TimeManager.TimeSinceLevelLoaded + AirDroneCirclingTime;
        airDroneInstance.approachTowerOnStraightPathAndCircle(
            orbitEntry, centreOfOrbitOnGroundPlane, offSetFromWorldSurface, airDroneCirclingEndTime);
        return true;
    }

    private void onTowerRemoved(TowerUnit towerUnit)
    {
        shieldedUnitController.stopShieldingPlayerUnit(towerUnit);
        airDroneInstance?.onPlayerUnitExitAbilityRange(towerUnit);
    }
}
