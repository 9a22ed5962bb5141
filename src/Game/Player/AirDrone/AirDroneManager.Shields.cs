using Redoubt.Engine;

namespace Redoubt;

public sealed partial class AirDroneManager
{
    /// <summary>Seconds that one shield holds.</summary>
    public float shieldPeriod = 10;

    public Audio? shieldStartAudio;
    public Audio? shieldEndAudio;

    private ShieldedUnitController shieldedUnitController = null!;
    private float shieldPeriodUpgradeBoost = 1;

    /// <summary>Shown on a shielded unit.</summary>
    public Template ShieldEffectTemplate { get; set; } = null!;

    public float ShieldPeriod => shieldPeriod * shieldPeriodUpgradeBoost;

    /// <summary>A tower has gone before its shield.</summary>
    public Callback<ISupportableByAirDrone> OnShieldedTowerRemovedCallback { get; } = new();

    public void startShieldingUnit(ISupportableByAirDrone unitToShield) =>
        shieldedUnitController.startShieldingUnit(ShieldPeriod, unitToShield);
}
