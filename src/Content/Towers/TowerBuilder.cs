using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Makes a tower out of its values.</summary>
internal static class TowerBuilder
{
    public static void build(SceneObject tower, TowerValues values)
    {
        tower.Layer = GlobalLayers.playerTowerUnit;
        tower.add<SphereCollider>(body => body.Radius = 0.35f);
        tower.add<UpdateManager>();
        values.Look.addTo(tower);
        addPlatform(tower);
        tower.add<TrialTower>(unit =>
        {
            unit.UnitInfo = values.Entry;
            unit.MaxTurnSpeed = values.TurnSpeed;
            unit.AimsAtFlyers = values.Shell is null;
            unit.UnpackingAudio = new() { audioClipList = Sounds.TurretUnpack, audioPlayBackChannel = AudioChannel.Turret };
        });
        tower.add<TrialTowerStates>();
        tower.addSelector(new(1.5f, 1.5f), middle: 0.1f);
        addRange(tower, GlobalLayers.playerUnitWeaponMaxRange, values.Range.Max).add<ObstructionTriggerEventDispatcher>();
        if (values.Range.Min > 0) addRange(tower, GlobalLayers.playerUnitWeaponMinRange, values.Range.Min);
        tower.addChild("Gun", gun =>
        {
            gun.Transform.LocalPosition = BattleGround.at(default, values.Muzzle.Y);
            gun.add<TurretAudioSourceController>(sound => sound.Volume = values.Loudness);
            gun.add<TrialGun>(weapon =>
            {
                weapon.BaseRange = values.Range;
                weapon.Muzzle = values.Muzzle;
                weapon.Cycle = values.Cycle;
                weapon.Burst = values.Burst;
                weapon.FiringTime = values.FiringTime;
                weapon.damageByArmourClass = Damage.toAll(values.Damage);
                weapon.fireAudioClips = values.FireSounds;
                if (values.Shell is null) return;
                weapon.Shell = values.Shell;
                weapon.Reach = values.Reach;
                weapon.impactEffectTemplate = new(BattleEffects.Hit);
                weapon.blockingObstructionSecondaryLayerMask = SecondaryLayer.None;
            });
        });
    }

    /// <summary>The tower stands on its lift.</summary>
    private static void addPlatform(SceneObject tower) => tower.addChild("Platform", platform =>
    {
        platform.Transform.LocalPosition = -BattleGround.at(default, Art.Platform.Deck.Y);
        platform.addPlatformPicture(Art.Platform.Active);
    });

    private static SceneObject addRange(SceneObject tower, int layer, float radius) => tower.addChild("Range", range =>
    {
        range.Layer = layer;
        range.add<SphereCollider>(sphere => (sphere.IsTrigger, sphere.Radius) = (true, radius));
        range.add<AttackableTargetTriggerEventDispatcher>(dispatcher =>
            dispatcher.primaryLayerMask = Layers.mask(GlobalLayers.enemyUnit));
    });
}
