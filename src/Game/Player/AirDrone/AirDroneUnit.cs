using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Flies in, circles one of the player's units, strengthens all below its orbit, and flies off into the pool.</summary>
public sealed partial class AirDroneUnit : Unit
{
    private const float FlyingSoundFadeTime = 1.5f;

    /// <summary>World units a second, on average and before research.</summary>
    public float entryAndExitSpeed = 15;

    public float circlingSpeed = 3;

    /// <summary>The fraction of the way by the fraction of the time.</summary>
    public Curve entryPathFractionTravelledOverTime = Curve.smooth((0, 0), (1, 1));
    public Curve exitPathFractionTravelledOverTime = Curve.smooth((0, 0), (1, 1));

    public Audio? airDroneEnterSfx;

    /// <summary>Heard from its arrival until it leaves.</summary>
    public Audio? airDroneFlyingSfx;

    public Audio? airDroneExitSfx;

    public TemplateInstance<AirDroneMissileLauncher> missileLauncher = null!;

    private Vector3 centreOfOrbitOnGroundPlane;

    public AirDroneUnit()
    {
        SecondaryLayer = SecondaryLayer.PlayerAirUnit;
        UnitClass = UnitClass.AirDrone;
        onPlayerUnitEnterAbilityRangeAction = onPlayerUnitEnterAbilityRange;
        onPlayerUnitExitAbilityRangeAction = onPlayerUnitExitAbilityRange;
    }

    public AirDroneManager AirDroneManager => field ??= AirDroneManager.Instance;

    /// <summary>Not on its way in or out, or from one unit to another.</summary>
    public bool IsCircling => UnitPrimaryStateManager!.CurrentState is AirDroneCirclingUnitState;

    private float EntryAndExitSpeed => entryAndExitSpeed * SpeedBoost;

    private float SpeedBoost => 1 + PurchasedUpgradeManager.Instance.getUnitSpeedBoostFraction(UnitClass);

    public void approachTowerOnStraightPathAndCircle(
        Vector3 circlingEntryPosition, Vector3 centreOfOrbitOnGroundPlane, Vector3 verticalOffSetFromWorldSurface, float circlingEndTime)
    {
        airDroneEnterSfx?.playRandom(SceneObject);
        airDroneFlyingSfx?.playRandomLooped(SceneObject, FlyingSoundFadeTime);
        this.centreOfOrbitOnGroundPlane = centreOfOrbitOnGroundPlane;
        UnitPrimaryStateManager!.getStateInstance<MovingToPositionState>().withPosition(circlingEntryPosition)
            .usingPositionByTimeCurve(entryPathFractionTravelledOverTime).withAverageSpeed(EntryAndExitSpeed).executeImmediately();
        circleNext(centreOfOrbitOnGroundPlane + verticalOffSetFromWorldSurface, circlingSpeed, circlingEndTime);
    }

    /// <summary>As soon as the present state ends.</summary>
    public void leave(Vector3 exitPosition)
    {
        airDroneFlyingSfx?.stop();
        airDroneExitSfx?.playRandom(SceneObject);
        UnitPrimaryStateManager!.getStateInstance<MovingToPositionState>().withPosition(exitPosition)
            .usingPositionByTimeCurve(exitPathFractionTravelledOverTime).withReleaseOnReachDestination()
            .withAverageSpeed(EntryAndExitSpeed).executeNext();
    }

    /// <summary>It leaves with the drone's own velocity.</summary>
    public void fireMissile(Vector3 targetPosition)
    {
        if (!IsInCacheOrIsBeingPreparedForCached) missileLauncher.Instance!.fireSingleMissile(targetPosition, Velocity);
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        var launcher = ResourceManager.Instance.loadInstance(missileLauncher, Transform)!;
        launcher.onWeaponParented(this, isPrimaryWeapon: true);
        UnitWeaponDesc.applyPurchasedUpgrades(launcher, UnitClass);
    }

    private void circleNext(Vector3 centreOfOrbit, float speed, float endTime) => UnitPrimaryStateManager!
        .getStateInstance<AirDroneCirclingUnitState>().withCentreOfOrbit(centreOfOrbit).withEndTime(endTime).withAverageSpeed(speed).queue();
}
