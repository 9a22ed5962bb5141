/*
 * Turns TowerValues into scene objects, when the templates defined by TowerLevel call back into
 * it. One template gets the tower itself, two get its weapons and one the entry that menus offer.
 * The tower never holds a weapon directly: it gets descriptions that name the weapon templates, so
 * tower and weapon are filled by separate calls that share only the values. A level without
 * AddWeapon yields a tower that can be looked at and nothing more.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Makes a tower and its weapon out of its values.</summary>
internal static class TowerBuilder
{
    /// <summary>The rest of a pack goes for the next tower.</summary>
    private const int MaxAttackers = 2;

    public static void build(SceneObject tower, TowerLevel level, TowerLevel? next)
    {
        var values = level.Values;
        tower.Layer = GlobalLayers.playerTowerUnit;
        tower.add<SphereCollider>(body => body.Radius = 0.35f);
        tower.add<UpdateManager>();
        // Such a tower ends here with its collider, update manager and look. It gets no unit,
        // menu, health or ranges, so code that searches for a TowerUnit won't find one on it.
        if (values.AddWeapon is null)
        {
            values.Look.addTo(tower);
            return;
        }

        // AddUnit adds the body as well as the unit, so the look must not be added again on this
        // path.
        var unit = values.AddUnit(tower, values.Look);
        unit.UnitInfo = values.Entry;
        unit.UnitClass = values.UnitClass;
        unit.deactivationAngleDegrees = TowerLook.FoldedAngle;
        unit.attackableSecondaryLayerMask = values.Targets;
        unit.PrimaryWeaponDesc = describe(level.Weapon, values);
        // The second weapon has TowerValues of its own, so its muzzle height and targeting come
        // from there and not from the first weapon.
        if (values.SecondWeapon is { } second) unit.SecondaryWeaponDesc = describe(level.SecondWeapon, second);
        unit.SpecialAbility = values.SpecialAttack?.create();
        unit.buildCompleteAudio = new() { audioClipList = Sounds.TowerBuilt, audioPlayBackChannel = AudioChannel.Turret };
        unit.upgradeCompleteAudio = new() { audioClipList = Sounds.TowerUpgraded, audioPlayBackChannel = AudioChannel.Turret };
        unit.disabledAudio = new() { audioClipList = Sounds.TowerSilenced, audioPlayBackChannel = AudioChannel.Turret };
        // The last level of a family has no next one, so its menu starts with the special attack
        // or with targeting.
        if (next is not null) unit.MenuActions.Templates.Add(next.Step);
        if (values.SpecialAttack is { } special) unit.MenuActions.Templates.Add(special.MenuEntry);
        unit.MenuActions.Templates.AddRange([UnitMenus.Targeting, UnitMenus.Sell]);
        tower.add<FoldingSounds>();
        tower.add<TargetOfEnemyUnit>(target =>
        {
            target.baseHealth = values.Health;
            target.Attackers.Limit = MaxAttackers;
            target.healthBarTemplateInstance = new(HealthBars.Human) { PositionOffset = new(0, 1.1f, 0) };
            target.targetTransform = tower.addChild("Aim", aim => aim.Transform.LocalPosition = new(0, 0.25f, 0)).Transform;
        });
        tower.add<TowerUnitPrimaryStateManager>();
        tower.add<MaterialGroupStencilValueController>();
        addRange(tower, GlobalLayers.playerUnitWeaponMaxRange, values.Range.Max).add<ObstructionTriggerEventDispatcher>();
        // A minimum of 0 means no dead zone, so the inner sphere is left out.
        if (values.Range.Min > 0) addRange(tower, GlobalLayers.playerUnitWeaponMinRange, values.Range.Min);
    }

    public static void buildWeapon(SceneObject holder, TowerValues? values)
    {
        // TowerLevel defines a second weapon template for every level, so null arrives here for
        // towers with one weapon and leaves the holder empty.
        if (values?.AddWeapon is null) return;
        holder.add<TurretAudioSourceController>(sound => sound.Volume = values.Loudness);
        var weapon = values.AddWeapon(holder, values);
        weapon.BaseRange = values.Range;
        weapon.BarrelLength = values.Muzzle.Z;
        // One entry for each percentage, in the same order: damage 40 with penetration 100, 75 and
        // 20 gives 40, 30 and 8. Damage is a float, so the division drops no fraction.
        weapon.damageByArmourClass = [.. values.Penetration.Select(percent => values.Damage * percent / 100)];
        weapon.fireAudioClips = values.FireSounds;
    }

    public static void buildStep<T>(SceneObject step, TowerLevel tower, int level) where T : TowerUpgrade, new() => step.add<T>(upgrade =>
    {
        upgrade.UpgradeTemplate = tower.Template;
        upgrade.UpgradeLevel = level;
        // In the menu of an empty platform, whatever else a mission allows.
        for (var i = 0; i < Towers.Buildable.Count; i++)
            if (Towers.Buildable[i].Levels[0] == tower) upgrade.FixedPlace = i;
        upgrade.UpgradeCompleteEffectBundleTemplate = BattleEffects.UpgradeComplete;
        upgrade.TowerInfo = tower.Values.Entry;
        upgrade.cost = tower.Values.Price;
        // Ships only bring what a platform begins with.
        var button = level == 1 && upgrade is not CommandCentreTurretUpgrade ? UnitMenus.BuildButton : UnitMenus.ImproveButton;
        // Level 1 shows the icon of its kind, since the player is choosing between families; later
        // levels share the upgrade icon.
        upgrade.showAs(level == 1 ? getIcon(tower.Values.UnitClass) : Icons.Upgrade, button);
    });

    private static UnitWeaponDesc describe(Template weapon, TowerValues values) => new()
    {
        WeaponTemplate = weapon,
        WeaponOffset = BattleGround.at(default, values.Muzzle.Y),
        SharedTargetPrioritisationHierarchy = values.Targeting,
    };

    private static Icon getIcon(UnitClass family) => family switch
    {
        UnitClass.Artillery => Icons.MortarTower,
        UnitClass.FlameThrower => Icons.FlameTower,
        UnitClass.Plasma => Icons.BeamTower,
        _ => Icons.GunTower,
    };

    /// <summary>
    /// Returns the new child, so that the caller can add to the outer range what the inner one does
    /// without.
    /// </summary>
    private static SceneObject addRange(SceneObject tower, int layer, float radius) => tower.addChild("Range", range =>
    {
        range.Layer = layer;
        range.add<SphereCollider>(sphere => (sphere.IsTrigger, sphere.Radius) = (true, radius));
        range.add<AttackableTargetTriggerEventDispatcher>(dispatcher =>
            dispatcher.primaryLayerMask = Layers.mask(GlobalLayers.enemyUnit));
    });
}
