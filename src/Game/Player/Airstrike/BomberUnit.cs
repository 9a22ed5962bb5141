using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Flies over the battlefield once, drops its bombs, and returns to the pool.</summary>
public sealed class BomberUnit : Unit
{
    /// <summary>World units a second, without research.</summary>
    private const float UsualSpeed = 15;

    /// <summary>Its projectiles are the bombs.</summary>
    public BallisticProjectileLauncher weapon = null!;

    public AudioClip? bomberEngineSfx;

    public BomberUnit() => (SecondaryLayer, UnitClass) = (SecondaryLayer.PlayerAirUnit, UnitClass.Bomber);

    public float Speed => UsualSpeed * (1 + Research.getUnitSpeedBoostFraction(UnitClass));

    private static PurchasedUpgradeManager Research => PurchasedUpgradeManager.Instance;

    /// <param name="offsetFromPath">From the path on the ground up to the bomber.</param>
    public void executeBombingRun(BomberPath bomberPath, Vector3 offsetFromPath)
    {
        // The pool takes them back.
        foreach (var upgrade in Research.listUnitWeaponUpgrades(UnitClass)) upgrade.apply(weapon);
        if (bomberEngineSfx is not null) AudioSourceController?.playClipOnce(bomberEngineSfx);
        UnitPrimaryStateManager!.getStateInstance<BombingRunState>().withWeapon(weapon).withBombingPath(bomberPath)
            .withMaxAcceleration(float.MaxValue).withOffSet(offsetFromPath).withAverageSpeed(Speed).executeImmediately();
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        weapon.onWeaponParented(this, isPrimaryWeapon: false);
    }
}
