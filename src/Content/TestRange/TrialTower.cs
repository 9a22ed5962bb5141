/*
 * Runs a tower from unfolding to firing. TrialTower connects its range triggers and its weapon,
 * and holds fire until the unpacking animation calls back. TrialTowerStates puts
 * TrialWatchingState in the place of the idle state; this looks about until a target comes from a
 * callback, from a search or from a recheck. All three lead to attack, which turns the tower first
 * and queues the weapon's attacking state behind the turn.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Unfolds, watches for enemies, turns to the best one and fires.</summary>
internal sealed class TrialTower : OffensiveUnit
{
    public TrialTower()
    {
        SecondaryLayer = SecondaryLayer.PlayerTowerUnit;
        Prioritisation.PrimaryTargetPrioritisationStrategies = [TargetPrioritisationStrategy.ClosestMovingTargetToEndOfPath];
    }

    public bool AimsAtFlyers
    {
        set => attackableSecondaryLayerMask =
            value ? SecondaryLayer.EnemyGroundUnit | SecondaryLayer.EnemyAirUnit : SecondaryLayer.EnemyGroundUnit;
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
        // The outer range is required, and must also carry the dispatcher for obstructions used
        // below; the inner range is optional.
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
        // Weapons stay locked here until unpack sets them free.
        IsWeaponsFree = false;
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        startRoutine(unpack());
    }

    private IEnumerator<Wait?> unpack()
    {
        // Whole tenths from 0.1 to 1.1 seconds, as the upper bound of whole numbers is left out.
        // Towers placed together thus don't all unfold at once.
        yield return Yielders.getWaitScaled(GameRandom.range(1, 12) / 10f);
        // The cast demands a TowerSpriteAnimationManager on the tower; any other kind throws here.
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
    /// <summary>
    /// Whoever asks for IdleState gets the watching state, which derives from it; other requests
    /// pass unchanged.
    /// </summary>
    protected override Type getDerivedStateType(Type requested) =>
        requested == typeof(IdleState) ? typeof(TrialWatchingState) : requested;
}

/// <summary>Waits for a target, then turns to it and attacks it.</summary>
internal sealed class TrialWatchingState : IdleState
{
    private const float ScanSpeed = 28;
    private const float WidestScan = 55;

    private readonly OffensiveUnit unit;
    private readonly Action<AttackableTarget?> attackAction;
    private float nextScanTime;
    private float leftToTurn;

    public TrialWatchingState(SceneObject unitSceneObject, UnitStateManager unitStateManager) : base(unitSceneObject, unitStateManager)
    {
        unit = unitSceneObject.getComponent<OffensiveUnit>()!;
        attackAction = attack;
    }

    public override void onStateEnter()
    {
        base.onStateEnter();
        unit.registerOnEnterMaxAttackRangeAndVisibleCallbacks(attackAction);
        (leftToTurn, nextScanTime) = (0, TimeManager.TimeSinceLevelLoaded + GameRandom.range(1.2f, 3));
        // The callback above tells of targets as they enter, so those already in range are asked
        // for here. The answer may come later, when this state is over; attack checks for that.
        if (unit.IsWeaponsFree) unit.getBestInRangeTargetAsync(unit.CurrentPrimaryWeapon, attackAction);
    }

    public override bool managedUpdate()
    {
        if (!base.managedUpdate()) return false;
        if (unit.IsWeaponsFree) scan();
        // Targets in range that couldn't be attacked may have become attackable since, so they are
        // looked at again in each update with weapons free.
        if (unit is not { IsWeaponsFree: true, NumberOfTargetsInRangeThatCannotBeAttacked: > 0 }) return true;
        if (unit.updateStatusOfInRangeTargetsThatCannotBeAttacked() is not { } target) return true;
        attack(target);
        // False, as attack has just handed over to the turning state.
        return false;
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        unit.deRegisterOnEnterMaxAttackRangeAndVisibleCallbacks(attackAction);
    }

    /// <summary>Looks slowly to some side, waits a little, then to another.</summary>
    private void scan()
    {
        var now = TimeManager.TimeSinceLevelLoaded;
        // Zero means at rest. The exact comparison works because the last step is the whole
        // remainder, which leaves precisely 0.
        if (leftToTurn == 0)
        {
            if (now < nextScanTime) return;
            // Between 15 and 55 degrees to either side, counted from where the tower looks now,
            // not from a fixed front.
            leftToTurn = GameRandom.range(15, WidestScan) * (GameRandom.value() < 0.5f ? -1 : 1);
        }

        // The smaller of the rest and this frame's share, with the sign of the rest. At 28 degrees
        // a second and 0.02 seconds a step is 0.56 degrees, so a turn of 42 takes 1.5 seconds.
        var step = MathF.CopySign(MathF.Min(MathF.Abs(leftToTurn), ScanSpeed * TimeManager.DeltaTime), leftToTurn);
        unit.CurrentAngleAroundYAxis += step;
        leftToTurn -= step;
        if (leftToTurn == 0) nextScanTime = now + GameRandom.range(0.8f, 2.5f);
    }

    private void attack(AttackableTarget? target)
    {
        // A search may answer with nothing, or after the state has been left; acting then would
        // break into what the unit is doing now.
        if (target is null || !IsStateActive || UnitStateManager.CurrentState != this) return;
        var attacking = unit.CurrentPrimaryWeapon!.getAttackingState(UnitStateManager).withTargetToAttack(target);
        UnitStateManager.getStateInstance<TurningToAttackTargetState>()
            .withTargetToLookAt(target).withTurnSpeed(unit.MaxTurnSpeed).executeImmediately();
        // Queued after the turn has been started, so that the attack follows it.
        attacking.queue();
    }
}
