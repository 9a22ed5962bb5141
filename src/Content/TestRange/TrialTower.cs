using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Unfolds, watches for enemies, turns to the best one and fires.</summary>
internal sealed class TrialTower : OffensiveUnit
{
    public TrialTower()
    {
        SecondaryLayer = SecondaryLayer.PlayerTowerUnit;
        attackableSecondaryLayerMask = SecondaryLayer.EnemyGroundUnit | SecondaryLayer.EnemyAirUnit;
        Prioritisation.PrimaryTargetPrioritisationStrategies = [TargetPrioritisationStrategy.ClosestMovingTargetToEndOfPath];
    }

    public Audio? UnpackingAudio { get; set; }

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
        IsWeaponsFree = false;
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        startRoutine(unpack());
    }

    private IEnumerator<Wait?> unpack()
    {
        yield return Yielders.getWaitScaled(GameRandom.range(1, 12) / 10f);
        var body = (TowerSpriteAnimationManager)UnitAnimationManager!;
        UnpackingAudio?.playRandom(SceneObject);
        body.playUnpackingAnimation(_ =>
        {
            body.playRotationAnimation();
            IsWeaponsFree = true;
        });
    }

    private AttackableTargetTriggerEventDispatcher? findRange(int layer) =>
        SceneObject.getComponentInChildrenOrSelf<AttackableTargetTriggerEventDispatcher>(layer, includeInactive: false);
}

internal sealed class TrialTowerStates : UnitPrimaryStateManager
{
    protected override Type getDerivedStateType(Type requested) =>
        requested == typeof(IdleState) ? typeof(TrialWatchingState) : requested;
}

/// <summary>Waits for a target, then turns to it and attacks it.</summary>
internal sealed class TrialWatchingState : IdleState
{
    private readonly OffensiveUnit unit;
    private readonly Action<AttackableTarget?> attackAction;

    public TrialWatchingState(SceneObject unitSceneObject, UnitStateManager unitStateManager) : base(unitSceneObject, unitStateManager)
    {
        unit = unitSceneObject.getComponent<OffensiveUnit>()!;
        attackAction = attack;
    }

    public override void onStateEnter()
    {
        base.onStateEnter();
        unit.registerOnEnterMaxAttackRangeAndVisibleCallbacks(attackAction);
        if (unit.IsWeaponsFree) unit.getBestInRangeTargetAsync(unit.CurrentPrimaryWeapon, attackAction);
    }

    public override bool managedUpdate()
    {
        if (!base.managedUpdate()) return false;
        if (unit is not { IsWeaponsFree: true, NumberOfTargetsInRangeThatCannotBeAttacked: > 0 }) return true;
        if (unit.updateStatusOfInRangeTargetsThatCannotBeAttacked() is not { } target) return true;
        attack(target);
        return false;
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        unit.deRegisterOnEnterMaxAttackRangeAndVisibleCallbacks(attackAction);
    }

    private void attack(AttackableTarget? target)
    {
        if (target is null || !IsStateActive || UnitStateManager.CurrentState != this) return;
        var attacking = unit.CurrentPrimaryWeapon!.getAttackingState(UnitStateManager).withTargetToAttack(target);
        UnitStateManager.getStateInstance<TurningToAttackTargetState>()
            .withTargetToLookAt(target).withTurnSpeed(unit.MaxTurnSpeed).executeImmediately();
        attacking.queue();
    }
}
