/*
 * Applies upgrades to the command centre. deploy mounts a gun at once for a turret upgrade and
 * hands others to CommandCentreUpgradingState, which calls back upgradeToLevel2 and then
 * onLevel2Shown. Both ways work on the menu, mount and radar that use took from the current level.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>The gun on the roof and the second level.</summary>
public sealed partial class CommandCentre
{
    private const float WaveStartButtonDelay = 2;

    public void deploy(UnitUpgrade? upgrade)
    {
        if (upgrade is null)
        {
            logException("Upgrade cannot be null");
            return;
        }

        if (upgrade is CommandCentreTurretUpgrade) mountTurret(upgrade);
        else UnitPrimaryStateManager!.getStateInstance<CommandCentreUpgradingState>().withUpgrade(upgrade).executeImmediately();
        // The menu meant is the one current now: when upgradeToLevel2 deploys the gun anew, that
        // is already the second level's.
        menuController?.removeAvailableUpgrade(upgrade);
    }

    /// <summary>The building is covered: its levels change places, with all that belongs to them.</summary>
    public void upgradeToLevel2()
    {
        if (Level2 is null) return;
        InputManager.IfPresent?.letGoOf(this);
        Level1.Parent.Active = false;
        Level2.Parent.Active = true;
        // Has to come before the gun is replaced below, since deploy needs the new level's mount
        // and menu. The old gun is released, and a new one appears only if the new menu offers a
        // turret upgrade.
        use(Level2);
        UnitInfo = Level2.Info ?? UnitInfo;
        if (Turret is { } old)
        {
            ResourceManager.Instance.release(old.SceneObject);
            Turret = null;
            if (menuController?.getUpgradeOfType<CommandCentreTurretUpgrade>() is { } step) deploy(step);
        }

        AttackableTarget!.setMaxHealth(Level2.FullHealthValue);
    }

    /// <summary>Once the cover has opened again.</summary>
    internal void onLevel2Shown(bool wasWaveStartButtonShown)
    {
        // The radar was enabled on the first level only, so after the first wave has begun the
        // second level's needs it too.
        if (enemySpawnManager is { CurrentWaveNumber: > 0 }) enableRadar();
        else if (wasWaveStartButtonShown) showWaveStartButton(WaveStartButtonDelay);
    }

    private void mountTurret(UnitUpgrade upgrade)
    {
        Turret = ResourceManager.Instance.loadInstance(upgrade.UpgradeTemplate!, ActiveMachineGunAttachPoint).getComponent<TowerUnit>();
        if (Turret is null) return;
        Turret.OriginalCost = upgrade.Cost;
        Turret.onTowerBuildComplete();
        // It falls with the building, not before.
        Turret.startShielding();
        // A gun mounted during the change of levels holds its fire until the upgrading state
        // completes.
        if (UnitPrimaryStateManager!.CurrentState is UpgradingState) Turret.IsWeaponsFree = false;
        // An active shield effect must also be told of the new gun's sprite, or it would cover the
        // building alone.
        if (SceneObject.getComponentInChildren<ShieldEffect>(includeInactive: false) is { } shield
            && Turret.SceneObject.getComponentInChildren<SpriteRenderer>(includeInactive: false) is { } body)
            shield.addNewRenderer(body);
    }
}
