/*
 * Assembles enemies, buildings and roads component by component, so that the derived tests need no
 * game content. Objects start inactive, receive their parts and are switched on last, so every
 * component is configured before the object comes alive. `build` does the shared work for both
 * `create` methods and can also fill a pool template. Time moves when a test runs steps or frames,
 * and a clip ends when the test calls `end` on the `ClipPlayer`.
 */
using System.Numerics;
using Redoubt.Engine;
using Redoubt.Tests.Units;

namespace Redoubt.Tests.EnemyUnits;

/// <summary>Real enemies on a bare field, with animations that end when a test says so.</summary>
public abstract class EnemyTest : UnitTest
{
    /// <summary>
    /// Two straight legs of 4 units along X, then a bend into a leg of 8 along Z. The corner has
    /// index 2 and the end index 3, which the walk tests count on.
    /// </summary>
    protected static readonly VectorPath Road = new(new(0, 0, 0), new(4, 0, 0), new(8, 0, 0), new(8, 0, 8));

    protected static T create<T>(Vector3 place, float range = 0, Action<T>? configure = null) where T : EnemyUnit, new()
    {
        var enemy = new SceneObject(typeof(T).Name, active: false);
        enemy.Transform.Position = place;
        build(enemy, range, configure);
        enemy.Active = true;
        return enemy.getComponent<T>()!;
    }

    /// <summary>With a weapon of its own that reaches 5 units.</summary>
    protected static TUnit create<TUnit, TWeapon>(Action<TUnit>? configure) where TUnit : EnemyUnit, new() where TWeapon : Weapon, new()
    {
        // Named after the weapon, not the unit as in the other overload. Its position stays at the
        // default, so a test that needs another place must move it afterwards.
        var enemy = new SceneObject(typeof(TWeapon).Name, active: false);
        build(enemy, weapon: enemy => enemy.add<TWeapon>(weapon =>
            (weapon.BaseRange, weapon.damageByArmourClass, weapon.blockingObstructionSecondaryLayerMask) = (new(0, 5), [1, 1, 1, 1, 1], 0)),
            configure: configure);
        enemy.Active = true;
        return enemy.getComponent<TUnit>()!;
    }

    /// <summary>
    /// Leaves `Active` alone: the caller switches the object on, or hands it over as a template. A
    /// given `weapon` wins over `range`; without one, a range of 0 means claws that reach 1 unit,
    /// and a range of 3 means a spitter that reaches 3.
    /// </summary>
    protected static void build<T>(SceneObject enemy, float range = 0, Action<T>? configure = null, Action<SceneObject>? weapon = null)
        where T : EnemyUnit, new()
    {
        enemy.Layer = GlobalLayers.enemyUnit;
        enemy.add<SpriteRenderer>();
        enemy.add<SphereCollider>(body => body.Radius = 0.1f);
        enemy.add<UpdateManager>();
        enemy.add<ClipPlayer>();
        enemy.add<T>(unit =>
        {
            (unit.Speed, unit.MaxTurnSpeed, unit.attackableSecondaryLayerMask) = (2, 360, SecondaryLayer.All);
            // Runs after the defaults, so a test can overwrite them, for instance the speed of 2.
            configure?.Invoke(unit);
        });
        enemy.add<TargetOfPlayerUnit>(target => target.baseHealth = 10);
        if (weapon is not null) weapon(enemy);
        else if (range == 0) enemy.add<EnemyMeleeWeapon>(claws => (claws.BaseRange, claws.damageByArmourClass) = (new(0, 1), [1, 1, 1, 1, 1]));
        else enemy.add<EnemyRangedWeapon>(spit =>
            (spit.BaseRange, spit.projectileSpeed, spit.damageByArmourClass) = (new(0, range), 4, [1, 1, 1, 1, 1]));
        enemy.addChild("Range", volume =>
        {
            volume.Layer = GlobalLayers.enemyUnitWeaponRange;
            volume.add<SphereCollider>(sphere => sphere.IsTrigger = true);
            volume.add<AttackableTargetTriggerEventDispatcher>(dispatcher =>
                dispatcher.primaryLayerMask = Layers.mask(GlobalLayers.playerTowerUnit));
        });
        // Compares the exact type: a class derived from `FlyingEnemyUnit` would get the state
        // manager of the walkers.
        if (typeof(T) == typeof(FlyingEnemyUnit)) enemy.add<FlyingEnemyUnitPrimaryStateManager>();
        else enemy.add<EnemyUnitPrimaryStateManager>();
    }

    /// <summary>
    /// The body is a cube of size 1. A proximity of 0 adds no trigger volume, and a positive one
    /// becomes the radius of a separate child, so that the body's own collider stays solid.
    /// </summary>
    protected static Building createBuilding(Vector3 place, SecondaryLayer kind, float proximity = 0, bool isObstacle = true)
    {
        var holder = new SceneObject($"{kind}", active: false) { Layer = GlobalLayers.playerTowerUnit };
        holder.Transform.Position = place;
        holder.add<SpriteRenderer>();
        holder.add<BoxCollider>(box => box.Size = new(1));
        holder.add<UpdateManager>();
        holder.add<Building>(building => building.Kind = kind);
        holder.add<TestTarget>(target => target.baseHealth = 100);
        holder.add<TestStateManager>();
        if (isObstacle) holder.add<AttackableUnitBlockingObstacle>();
        if (proximity > 0)
            holder.addChild("Proximity", volume =>
            {
                volume.Layer = GlobalLayers.playerTowerUnit;
                volume.add<SphereCollider>(sphere => (sphere.IsTrigger, sphere.Radius) = (true, proximity));
                volume.add<AttackableTargetProximityVolume>();
            });
        holder.Active = true;
        return holder.getComponent<Building>()!;
    }

    /// <summary>
    /// The points are children and exist before `UnitPath` is added and the road becomes active.
    /// Tests rely on `PathPoints` having the order of the arguments.
    /// </summary>
    protected static UnitPath createRoad(params Vector3[] places)
    {
        var road = new SceneObject("Road", active: false);
        foreach (var place in places)
            road.addChild("Point", point =>
            {
                point.Transform.Position = place;
                point.add<UnitPathPoint>();
            });
        var path = road.add<UnitPath>();
        road.Active = true;
        return path;
    }

    protected static State stateOf(EnemyUnit enemy) => enemy.UnitPrimaryStateManager!.CurrentState!;

    /// <summary>
    /// Runs no step if the state is already there. After 3000 steps it gives up and the assertion
    /// reports the state found instead, so a stuck enemy can't hang the run.
    /// </summary>
    protected static void waitFor<T>(EnemyUnit enemy) where T : State
    {
        for (var i = 0; i < 3000 && stateOf(enemy) is not T; i++) runStep();
        Assert.IsType<T>(stateOf(enemy));
    }

    protected static ClipPlayer clipsOf(EnemyUnit enemy) => (ClipPlayer)enemy.UnitAnimationManager!;

    protected sealed class Building : Unit
    {
        public SecondaryLayer Kind { set => SecondaryLayer = value; }

        public TestTarget Target => (TestTarget)AttackableTarget!;
    }

    /// <summary>
    /// Stands in for the animator: it remembers the shot callback and counts events, and a state
    /// that waits for its clip stays until the test ends that clip by tag.
    /// </summary>
    protected sealed class ClipPlayer : UnitAnimationManager, IAttackAnimationWithEventCallback
    {
        private Action? shot;

        public int Events { get; private set; }

        /// <summary>
        /// A newer attack replaces the callback of the one before. It isn't cleared when used, so
        /// `reachShot` can fire the same one again.
        /// </summary>
        public void playAttackingAnimation(Action callbackWhenFrameReached) => shot = callbackWhenFrameReached;

        public void reachShot() => shot?.Invoke();

        public void end(int tag) => invokeAnimationStateExitEvents(tag);

        public override void triggerEvent1() => Events++;
    }
}
