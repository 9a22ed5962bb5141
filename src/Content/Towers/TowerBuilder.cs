using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Makes a tower and its weapon out of its values.</summary>
internal static class TowerBuilder
{
    public static void build(SceneObject tower, TowerValues values, Template weapon)
    {
        tower.Layer = GlobalLayers.playerTowerUnit;
        tower.add<SphereCollider>(body => body.Radius = 0.35f);
        tower.add<UpdateManager>();
        values.Look.addTo(tower);
        tower.add<TowerUnit>(unit =>
        {
            unit.UnitInfo = values.Entry;
            unit.UnitClass = values.UnitClass;
            unit.deactivationAngleDegrees = TowerLook.FoldedAngle;
            unit.attackableSecondaryLayerMask = values.Targets;
            unit.PrimaryWeaponDesc = new()
            {
                WeaponTemplate = weapon,
                WeaponOffset = BattleGround.at(default, values.Muzzle.Y),
                SharedTargetPrioritisationHierarchy = values.Targeting,
            };
        });
        tower.add<TargetOfEnemyUnit>(target =>
        {
            target.baseHealth = values.Health;
            target.healthBarTemplateInstance = new(HealthBars.Human) { PositionOffset = new(0, 0.95f, 0) };
            target.targetTransform = tower.addChild("Aim", aim => aim.Transform.LocalPosition = new(0, 0.25f, 0)).Transform;
        });
        tower.add<TowerUnitPrimaryStateManager>();
        tower.addSelector(new(1.5f, 1.5f), middle: 0.1f);
        addRange(tower, GlobalLayers.playerUnitWeaponMaxRange, values.Range.Max).add<ObstructionTriggerEventDispatcher>();
        if (values.Range.Min > 0) addRange(tower, GlobalLayers.playerUnitWeaponMinRange, values.Range.Min);
    }

    public static void buildWeapon(SceneObject holder, TowerValues values)
    {
        holder.add<TurretAudioSourceController>(sound => sound.Volume = values.Loudness);
        var weapon = values.AddWeapon(holder, values);
        weapon.BaseRange = values.Range;
        weapon.BarrelLength = values.Muzzle.Z;
        weapon.damageByArmourClass = [.. values.Penetration.Select(percent => values.Damage * percent / 100)];
        weapon.fireAudioClips = values.FireSounds;
    }

    private static SceneObject addRange(SceneObject tower, int layer, float radius) => tower.addChild("Range", range =>
    {
        range.Layer = layer;
        range.add<SphereCollider>(sphere => (sphere.IsTrigger, sphere.Radius) = (true, radius));
        range.add<AttackableTargetTriggerEventDispatcher>(dispatcher =>
            dispatcher.primaryLayerMask = Layers.mask(GlobalLayers.enemyUnit));
    });
}
