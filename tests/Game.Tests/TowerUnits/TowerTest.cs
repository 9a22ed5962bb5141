/*
 * Supplies tests with a small tower that is assembled in code, so that its times, damage and range
 * are known numbers. The constructor defines a template for the gun and one for the tower that
 * carries it. createTower then loads an instance through the pool and declares it built, and
 * createEnemy puts somebody in front of it. Derived classes can change the gun by overriding
 * addWeapon or the build method that receives it.
 */
using System.Numerics;
using Redoubt.Engine;
using Redoubt.Tests.Presentation;
using Redoubt.Tests.Units;

namespace Redoubt.Tests.TowerUnits;

/// <summary>A level with one machine-gun tower in its middle. Folding and unfolding take half a second each, a shot a quarter.</summary>
public abstract class TowerTest : UnitTest
{
    private static readonly RotationSpriteAnimations turning = new(TestSheets.create("turn", 32, 1, loops: true));
    private static readonly RotationSpriteAnimations firing = new(TestSheets.create("fire", 32, 2), AnimatorStateTags.InflictingDamage);
    private static readonly SpriteAnimation unfolding = new(TestSheets.create("unfold", 1, 4));
    private static readonly SpriteAnimation folding = new(TestSheets.create("fold", 1, 4));

    private readonly Template template;

    protected TowerTest()
    {
        // Fresh names keep the templates of one test apart from those of another. The gun comes
        // first because the tower's description refers to it.
        var gun = Template.define($"Tests/{Guid.NewGuid()}", addWeapon);
        template = Template.define($"Tests/{Guid.NewGuid()}", root => build(root, gun));
    }

    protected static TowerGun getGun(TowerUnit tower) => (TowerGun)tower.CurrentPrimaryWeapon!;

    protected static Type? getState(TowerUnit tower) => tower.UnitPrimaryStateManager!.CurrentState?.GetType();

    /// <summary>Already complete, but nobody has come near it yet.</summary>
    protected TowerUnit createTower(Vector3 position = default)
    {
        var tower = Pool.loadInstance(template, position).getComponent<TowerUnit>()!;
        // One step passes between loading and completion, so that the parts of the tower have run
        // once before it is told that it is built.
        runStep();
        tower.onTowerBuildComplete();
        return tower;
    }

    protected static TestUnit createEnemy(Vector3 position, float health = 10)
    {
        var enemy = createUnit(configure: unit =>
        {
            unit.Transform.Position = position;
            // Set while the unit is being configured, because this is the health it starts with.
            unit.getComponent<TestTarget>()!.baseHealth = health;
        });
        return enemy;
    }

    protected static void runSeconds(float seconds) => runFrames((int)MathF.Round(seconds / FrameTime));

    protected virtual void addWeapon(SceneObject holder) => holder.add<TowerGun>(build);

    protected virtual void build(TowerGun gun)
    {
        // It reaches from 0 to 5 and takes 1 from each armour class, so that tests can count hits
        // by the health that is lost.
        gun.BaseRange = new(0, 5);
        gun.timeBetweenFiring = 0.25f;
        gun.damageByArmourClass = [1, 1, 1, 1, 1];
    }

    private static void build(SceneObject root, Template gun)
    {
        root.Layer = GlobalLayers.playerTowerUnit;
        root.add<SpriteRenderer>();
        root.add<SphereCollider>(body => body.Radius = 0.3f);
        root.add<UpdateManager>();
        root.add<TowerSpriteAnimationManager>(look =>
        {
            look.TurningAnimations = turning;
            look.AttackingAnimations = firing;
            look.ActivatingAnimation = unfolding;
            look.DeactivatingAnimation = folding;
        });
        root.add<TowerUnit>(tower =>
        {
            tower.attackableSecondaryLayerMask = SecondaryLayer.EnemyGroundUnit;
            // The first list prefers the most health, the second the least. A tower near the
            // command centre goes by the second, so the two opposite orders tell which one is in
            // use.
            tower.PrimaryWeaponDesc = new()
            {
                WeaponTemplate = gun,
                SharedTargetPrioritisationHierarchy = new(
                    [TargetPrioritisationStrategy.TargetWithMostHealth], [TargetPrioritisationStrategy.TargetWithLeastHealth]),
            };
        });
        root.add<TargetOfEnemyUnit>();
        root.add<TowerUnitPrimaryStateManager>();
        // The range is a child with a layer and a trigger of its own, so that coming into range is
        // kept apart from touching the body on the root.
        root.addChild("Range", range =>
        {
            range.Layer = GlobalLayers.playerUnitWeaponMaxRange;
            range.add<SphereCollider>(sphere => sphere.IsTrigger = true);
            range.add<AttackableTargetTriggerEventDispatcher>(dispatcher => dispatcher.primaryLayerMask = Layers.mask(GlobalLayers.enemyUnit));
            range.add<ObstructionTriggerEventDispatcher>();
        });
    }
}
