using Redoubt.Engine;

namespace Redoubt;

public sealed partial class AirDroneManager
{
    /// <summary>Seconds that one shield holds.</summary>
    private const float UsualShieldPeriod = 10;

    public Audio? shieldStartAudio;
    public Audio? shieldEndAudio;

    private ShieldedUnitController shieldedUnitController = null!;
    private float shieldPeriodUpgradeBoost = 1;

    /// <summary>Shown on a shielded unit.</summary>
    public Template ShieldEffectTemplate { get; set; } = null!;

    public float ShieldPeriod => UsualShieldPeriod * shieldPeriodUpgradeBoost;

    public void startShieldingUnit(ISupportableByAirDrone unitToShield) =>
        shieldedUnitController.startShieldingUnit(ShieldPeriod, unitToShield);

    /// <summary>From 1 down to 0, which it is also for units without a shield.</summary>
    public float getShieldFractionRemaining(ISupportableByAirDrone unit) => shieldedUnitController.getFractionRemaining(unit);
}
