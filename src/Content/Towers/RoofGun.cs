using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class Towers
{
    /// <summary>Belongs to the command centre, so no platform offers it.</summary>
    public static readonly TowerLevel RoofGun = new("Roof gun", 1, () => null, () => FirstMachineGun with
    {
        Entry = TacticalDatabase.RoofGun,
        UnitClass = UnitClass.CommandCentreMachineGun,
        Price = 90,
        Health = 80,
        AddUnit = addRoofGun,
        AddWeapon = addScatterGun,
        // Of each of its pellets.
        Damage = 4,
        Cycle = 0.4f,
        Range = new(0, 4),
        Muzzle = Art.RoofGun.Muzzle,
        Look = new(Art.RoofGun.Turret, Art.RoofGun.Fire, Art.RoofGun.Unpack, Art.RoofGun.Pack),
    }, TowerBuilder.buildStep<CommandCentreTurretUpgrade>);

    private static TowerUnit addRoofGun(SceneObject tower, TowerLook look)
    {
        look.addTo(tower);
        tower.add<MountingSparks>();
        return tower.add<TowerUnit>();
    }

    /// <summary>One round is aimed, and some scrap flies about it: the thicker the crowd at the door, the more of it hits.</summary>
    private static Weapon addScatterGun(SceneObject holder, TowerValues values)
    {
        var gun = (TowerGun)addMachineGun(holder, values);
        gun.alignWeaponWithAnimationAngle = false;
        // The second barrel throws it all out.
        gun.fireDelay = 0.08f;
        gun.pelletsPerShot = 10;
        gun.pellets = holder.addPellets(values.Range.Max, GlobalLayers.enemyUnit);
        return gun;
    }
}
