/*
 * Gives tests a turret that finds enemies by itself, turns to them and shoots. build assembles the
 * scene object, and onCreated wires the range colliders to the inherited handlers and hands the
 * gun to the unit, so it has to run after the children are there. From then on the states drive
 * it: WatchingState picks a target, starts a turn and queues the gun's FiringState, which shoots,
 * turns again when the target has moved aside, and looks for the next target or ends.
 * WatchingState relies on the unit's IsWeaponsFree and CurrentPrimaryWeapon.
 */
using Redoubt.Engine;

namespace Redoubt.Tests.Units;

/// <summary>The simplest unit that picks a target, turns to it and fires. Its weapon and its ranges are its children.</summary>
internal sealed class TestTurret : OffensiveUnit
{
    public TestTurret()
    {
        SecondaryLayer = SecondaryLayer.PlayerTowerUnit;
        attackableSecondaryLayerMask = SecondaryLayer.EnemyGroundUnit | SecondaryLayer.EnemyAirUnit;
        Prioritisation.PrimaryTargetPrioritisationStrategies = [TargetPrioritisationStrategy.ClosestMovingTargetToEndOfPath];
    }

    public UnitStateManager States => UnitPrimaryStateManager!;

    public static void build(SceneObject turret, Range range, float damage, float shotsPerSecond)
    {
        turret.Layer = GlobalLayers.playerTowerUnit;
        turret.add<SpriteRenderer>();
        turret.add<UpdateManager>();
        turret.add<TestTurret>(unit => unit.MaxTurnSpeed = 360);
        turret.add<TestTurretStateManager>();
        turret.add<TestAnimationManager>();
        addRange(turret, GlobalLayers.playerUnitWeaponMaxRange, range.Max).add<ObstructionTriggerEventDispatcher>();
        // A minimum of 0 gets no child at all, and onCreated then skips the near callbacks.
        if (range.Min > 0) addRange(turret, GlobalLayers.playerUnitWeaponMinRange, range.Min);
        turret.addChild("Gun", gun => gun.add<TestGun>(weapon =>
        {
            weapon.BaseRange = range;
            weapon.ShotsPerSecond = shotsPerSecond;
            weapon.damageByArmourClass = [damage, damage, damage, damage, damage];
        }));
    }

    public void prefer(params TargetPrioritisationStrategy[] strategies) =>
        Prioritisation.PrimaryTargetPrioritisationStrategies = strategies;

    /// <summary>
    /// Counts the request and closes IsWeaponsFree, which keeps WatchingState from searching for
    /// targets itself; the audio flag has no effect here.
    /// </summary>
    public override void suppressOffensiveCapabilities(bool playDisabledAudio)
    {
        NumberOfCurrentOffensiveSuppressionRequests++;
        IsWeaponsFree = false;
    }

    protected override void onCreated()
    {
        base.onCreated();
        var far = findRange(GlobalLayers.playerUnitWeaponMaxRange)!;
        far.OnTriggerEnterCallbacks.add(onTargetEnterMaxAttackRange);
        far.OnTriggerExitCallbacks.add(onTargetLeaveMaxAttackRange);
        if (findRange(GlobalLayers.playerUnitWeaponMinRange) is { } near)
        {
            near.OnTriggerEnterCallbacks.add(onTargetEnterMinAttackRange);
            near.OnTriggerExitCallbacks.add(onTargetLeaveMinAttackRange);
        }

        var obstructions = far.getComponent<ObstructionTriggerEventDispatcher>()!;
        obstructions.OnTriggerEnterCallbacks.add(onObstructionEnterMaxAttackRange);
        obstructions.OnTriggerExitCallbacks.add(onObstructionExitMaxAttackRange);
        CurrentPrimaryWeapon = SceneObject.getComponentInChildren<Weapon>(includeInactive: false);
        CurrentPrimaryWeapon!.onWeaponParented(this, isPrimaryWeapon: true);
    }

    /// <summary>
    /// Both ranges have the same name and component type, so the layer is what tells them apart.
    /// </summary>
    private AttackableTargetTriggerEventDispatcher? findRange(int layer) =>
        SceneObject.getComponentInChildrenOrSelf<AttackableTargetTriggerEventDispatcher>(layer, includeInactive: false);

    private static SceneObject addRange(SceneObject turret, int layer, float radius) => turret.addChild("Range", range =>
    {
        range.Layer = layer;
        range.add<SphereCollider>(sphere => (sphere.IsTrigger, sphere.Radius) = (true, radius));
        range.add<AttackableTargetTriggerEventDispatcher>(dispatcher =>
            dispatcher.primaryLayerMask = Layers.mask(GlobalLayers.enemyUnit));
    });
}

internal sealed class TestTurretStateManager : UnitPrimaryStateManager
{
    public override IdleState getIdleState() => getStateInstance<WatchingState>();
}

/// <summary>Waits for a target, then turns to it and attacks it.</summary>
internal sealed class WatchingState : IdleState
{
    /// <summary>
    /// One delegate is kept for the state's life, so that adding, removing and searching pass the
    /// same instance.
    /// </summary>
    private readonly Action<AttackableTarget?> attackAction;

    public WatchingState() => attackAction = attack;

    private OffensiveUnit Tower => field ??= UnitSceneObject.getComponent<OffensiveUnit>()!;

    public override void onStateEnter()
    {
        base.onStateEnter();
        Tower.OnEnterMaxAttackRangeAndVisibleCallback.add(attackAction);
        // The callback above is for targets that come later, so those already in range are asked
        // for here.
        if (Tower.IsWeaponsFree) Tower.getBestInRangeTargetAsync(Tower.CurrentPrimaryWeapon, attackAction);
    }

    public override bool managedUpdate()
    {
        if (!base.managedUpdate()) return false;
        // Targets that were in range but could not be attacked may become attackable without
        // entering again, so they are checked each frame, but only while there are some.
        if (Tower is not { IsWeaponsFree: true, NumberOfTargetsInRangeThatCannotBeAttacked: > 0 }) return true;
        if (Tower.updateStatusOfInRangeTargetsThatCannotBeAttacked() is not { } target) return true;
        attack(target);
        return false;
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        Tower.OnEnterMaxAttackRangeAndVisibleCallback.remove(attackAction);
    }

    private void attack(AttackableTarget? target)
    {
        // The answer to a search may come late or empty: it is dropped when there is no target, or
        // when this state has ended or is no longer the current one.
        if (target is null || !IsStateActive || !IsCurrent) return;
        var attacking = Tower.CurrentPrimaryWeapon!.getAttackingState(UnitStateManager).withTargetToAttack(target);
        // The turn takes over at once and ends the watching; the attack is queued behind it, so
        // firing starts when the turn is done.
        UnitStateManager.getStateInstance<TurningToAttackTargetState>()
            .withTargetToLookAt(target).withTurnSpeed(Tower.MaxTurnSpeed).executeImmediately();
        attacking.queue();
    }
}

internal sealed class TestGun : Weapon
{
    public float ShotsPerSecond { get; set; } = 1;

    public int Shots { get; set; }

    public override float? RateOfFire => ShotsPerSecond;

    protected override AttackingTargetState createAttack(UnitStateManager states) => states.getStateInstance<FiringState>();
}

internal sealed class FiringState : AttackingTargetState
{
    /// <summary>
    /// Not reset on entry, so an attack that was interrupted by a turn keeps its pace. At 2 shots
    /// per second, a shot at 3 s sets this to 3.5 s.
    /// </summary>
    private float nextShotTime;

    private new TestGun Weapon => (TestGun)base.Weapon;

    public override void onStateEnter()
    {
        base.onStateEnter();
        if (IsCurrent) TargetWatch.begin(TargetToAttack!, isNoticed: true);
    }

    public override bool managedUpdate()
    {
        if (!base.managedUpdate()) return false;
        var target = TargetToAttack!;
        // No shot without facing the target: the state steps aside for a turn and is resumed
        // afterwards, with nextShotTime unchanged.
        if (!Unit!.isFacingTarget(target.AttackPosition))
        {
            UnitStateManager.getStateInstance<TurningToAttackTargetState>()
                .withTargetToLookAt(target).withTurnSpeed(OffensiveUnit!.MaxTurnSpeed).divertVia();
            return false;
        }

        if (TimeManager.TimeSinceLevelLoaded < nextShotTime) return true;
        nextShotTime = TimeManager.TimeSinceLevelLoaded + 1 / Weapon.ShotsPerSecond;
        Weapon.Shots++;
        return !target.applyDamage(Weapon.getDamageToApply(target), Weapon, applyCreditsIfKilled: true, doShowHealthBar: true);
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        TargetWatch.end();
    }

    protected override void lookForNewTarget()
    {
        // Starts the next attack without a turn before it, since managedUpdate turns the unit if
        // it does not face the new target.
        if (OffensiveUnit!.getBestInRangeTarget(Weapon) is { } next)
            Weapon.getAttackingState(UnitStateManager).withTargetToAttack(next).executeImmediately();
        else
            endStateSuccessfully();
    }
}
