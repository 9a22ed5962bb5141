using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

// How a tower runs its special attack. Kinds of towers override the two attackSpecial methods.
public partial class TowerUnit
{
    private const float SilenceWithoutCoolDown = 3;

    /// <summary>Before the end of the cool-down, so that nobody sees the weapons change.</summary>
    private const float WeaponRestoreLead = 0.5f;

    private State? specialAttackState;
    private int specialAttackStateGeneration;
    private Routine? specialAbilityDelay;
    private Routine? restoreWeaponAfterSpecialAttackRoutine;
    private float? primaryWeaponMaxBaseRangeToRestore;
    private float? attackingPlaybackSpeedToRestore;
    private bool areWeaponsSwapped;

    /// <summary>Towers without one have no special attack.</summary>
    public TowerSpecialAbility? SpecialAbility { get; set; }

    /// <summary>From the player's order until the tower begins to cool down.</summary>
    public bool IsSpecialAttackInProgress { get; private set; }

    public bool IsSpecialAbilityCharged => SpecialAbility is { IsInitialised: true, FractionCharged: >= 1 };

    /// <summary>The player may order the special attack now.</summary>
    public bool IsSpecialAttackAvailable => IsSpecialAbilityCharged && TakesOrders && !IsSpecialAttackInProgress;

    public Weapon? SpecialAttackWeapon =>
        SpecialAbility is { WeaponTypeToUse: SpecialAttackWeaponType.Secondary } ? CurrentSecondaryWeapon : CurrentPrimaryWeapon;

    public float SpecialAttackWeaponRangeBoostMultiplier => SpecialAbility?.WeaponRangeBoostMultiplier ?? 1;

    /// <summary>For special attacks on an area: its longest side.</summary>
    public virtual float? BarrageRadius => null;

    /// <summary>For towers whose special attack needs a place.</summary>
    /// <returns>False when the tower refuses.</returns>
    public virtual bool attackSpecial(Vector3 attackPosition) => beginSpecialAttack();

    /// <returns>False when the tower refuses.</returns>
    public virtual bool attackSpecial() => beginSpecialAttack();

    /// <summary>However the special attack ended: the tower takes its first weapon again when it has rested.</summary>
    internal void onSpecialAttackEnd()
    {
        IsSpecialAttackInProgress = false;
        if (!areWeaponsSwapped) return;
        restoreWeaponAfterSpecialAttackRoutine?.stop();
        restoreWeaponAfterSpecialAttackRoutine = startRoutine(
            restoreWeaponsAfterSpecialAttack(MathF.Max(SpecialAbility!.SpecialAbilityCoolDownPeriod - WeaponRestoreLead, 0)));
    }

    public BarrageAreaMarker? takeBarrageAreaMarker() => SpecialAbility?.AreaMarkerTemplate is { } template
        ? ResourceManager.loadInstance(template, Position).getComponent<BarrageAreaMarker>()
        : null;

    /// <summary>Runs the state as soon as the tower has unfolded. The end of the state ends the special attack.</summary>
    protected void executeSpecialAttackState(State specialAttackingStateInstance)
    {
        specialAttackState = specialAttackingStateInstance;
        specialAttackStateGeneration = specialAttackingStateInstance.Generation;
        specialAttackingStateInstance.withStateExitCallback(SpecialAbility!.onSpecialAttackingStateCompleted);
        var states = UnitPrimaryStateManager!;
        switch (states.CurrentState)
        {
            case TowerDeactivatedState:
                specialAttackingStateInstance.executeNext();
                getTowerActivatingState().doNotAutomaticallyAttackInRangeTargets().executeImmediately();
                break;
            case TowerBaseDeactivatingState:
                specialAttackingStateInstance.executeNext();
                getTowerActivatingState().doNotAutomaticallyAttackInRangeTargets().executeNext();
                break;
            case TowerActivatingState unfolding:
                unfolding.doNotAutomaticallyAttackInRangeTargets();
                states.clearQueuedStates();
                specialAttackingStateInstance.executeNext();
                break;
            default:
                states.clearQueuedStates();
                specialAttackingStateInstance.executeImmediately();
                break;
        }
    }

    /// <summary>
    /// For special attacks that go on for a time: the tower fights with its second weapon. Called once more, it takes the first
    /// one again.
    /// </summary>
    protected void swapPrimaryAndSecondaryWeaponsForSpecialAttack(bool applySpecialAttackRangeBoostToPrimaryAfterSwap)
    {
        if (CurrentSecondaryWeapon is null)
        {
            logError("No secondary weapon specified - aborting request to swap");
            return;
        }

        var old = CurrentPrimaryWeapon!;
        swapWeapons();
        if (applySpecialAttackRangeBoostToPrimaryAfterSwap)
        {
            var range = CurrentPrimaryWeapon!.BaseRange;
            primaryWeaponMaxBaseRangeToRestore = range.Max;
            CurrentPrimaryWeapon.BaseRange = range with { Max = range.Max * SpecialAttackWeaponRangeBoostMultiplier };
        }

        applyTargetingMode();
        handOverAttack();
        // Last, so that it can end its attack.
        if (applySpecialAttackRangeBoostToPrimaryAfterSwap || UnitSecondaryStateManager is null) old.SceneObject.Active = false;
    }

    /// <summary>Shows the attack faster for as long as the special attack lasts.</summary>
    protected void quickenAttackingAnimation(float factor)
    {
        if (towerSpriteAnimationManager is not { } animation) return;
        attackingPlaybackSpeedToRestore ??= animation.TowerAnimationAttackingPlaybackSpeed;
        animation.TowerAnimationAttackingPlaybackSpeed = attackingPlaybackSpeedToRestore.Value * factor;
    }

    /// <summary>Ends the special attack when its time is over.</summary>
    protected void disableSpecialAttackDelayed(Action? onSpecialAbilityEnd)
    {
        specialAbilityDelay?.stop();
        specialAbilityDelay = startRoutine(disableSpecialAttackDelayedInternal(onSpecialAbilityEnd));
    }

    private bool beginSpecialAttack()
    {
        if (SpecialAbility is not { IsInitialised: true } ability)
        {
            logError("Cannot execute special ability - details are not configured");
            return false;
        }

        if (IsSpecialAttackInProgress)
        {
            logError("Cannot execute special attack  - one is already in progress");
            return false;
        }

        specialAttackState = null;
        IsSpecialAttackInProgress = true;
        ability.onAbilityExecuted();
        return true;
    }

    private IEnumerator<Wait?> disableSpecialAttackDelayedInternal(Action? onSpecialAbilityEnd)
    {
        var ability = SpecialAbility!;
        yield return Yielders.getWaitScaled(ability.TimedAbilityLength.Value);
        specialAbilityDelay = null;
        // The cool-down silences the tower as well, and longer.
        if (ability.SpecialAbilityCoolDownPeriod <= 0) suppressOffensiveCapabilities(SilenceWithoutCoolDown);
        restoreAttackingAnimation();
        ability.onSpecialAttackingStateCompleted(CompletionStatus.Successful);
        onSpecialAbilityEnd?.Invoke();
        showUsualRange();
    }

    private IEnumerator<Wait?> restoreWeaponsAfterSpecialAttack(float delay)
    {
        yield return Yielders.getWaitScaled(delay);
        restoreWeaponAfterSpecialAttackRoutine = null;
        swapPrimaryAndSecondaryWeaponsForSpecialAttack(applySpecialAttackRangeBoostToPrimaryAfterSwap: false);
    }

    private void swapWeapons()
    {
        var (old, next) = (CurrentPrimaryWeapon!, CurrentSecondaryWeapon!);
        if (primaryWeaponMaxBaseRangeToRestore is { } range) old.BaseRange = old.BaseRange with { Max = range };
        primaryWeaponMaxBaseRangeToRestore = null;
        (PrimaryWeaponDesc, SecondaryWeaponDesc) = (SecondaryWeaponDesc, PrimaryWeaponDesc);
        next.SceneObject.Active = true;
        (CurrentPrimaryWeapon, CurrentSecondaryWeapon) = (next, old);
        areWeaponsSwapped = !areWeaponsSwapped;
    }

    /// <summary>The new weapon goes on with the target of the old one.</summary>
    private void handOverAttack()
    {
        var states = UnitPrimaryStateManager!;
        var current = states.CurrentState as AttackingTargetState;
        var attack = current is { IsStateExitPending: false } ? current : states.getFirstQueued<AttackingTargetState>();
        if (attack is null) return;
        var target = attack.IsTargetToAttackStillAlive ? attack.TargetToAttack : null;
        states.clearQueuedStates();
        if (target is not null) CurrentPrimaryWeapon!.getAttackingState(states).withTargetToAttack(target).executeNext();
        if (attack == current) states.abortCurrentStateAndDispatchNext();
    }

    /// <summary>Without its state the special attack would never end.</summary>
    private void endDroppedSpecialAttack()
    {
        if (specialAttackState is not { } state) return;
        if (!state.InCache && state.Generation == specialAttackStateGeneration) return;
        specialAttackState = null;
        SpecialAbility?.onSpecialAttackingStateCompleted(CompletionStatus.Aborted);
    }

    private void restoreAttackingAnimation()
    {
        if (attackingPlaybackSpeedToRestore is { } speed) towerSpriteAnimationManager?.TowerAnimationAttackingPlaybackSpeed = speed;
        attackingPlaybackSpeedToRestore = null;
    }

    private void showUsualRange()
    {
        if (SpecialAttackWeaponRangeBoostMultiplier == 1) return;
        if (OwningTowerPlatform?.TowerRangeVisualisationController is not { IsRangeVisualisationActiveAndEnabled: true } range) return;
        range.hideRangeVisualisation(fadeTime: 0);
        range.displayRangeVisualisation(this);
    }

    /// <summary>At each placement, as a release takes it down again.</summary>
    private void setUpSpecialAbility()
    {
        if (SpecialAbility is null) return;
        SpecialAbility.initialise(this);
        PlayerUnits?.onTowerCreatedWithUnlockedSpecialAbility(this);
    }

    /// <summary>The next life begins with all weapons in their places.</summary>
    private void releaseSpecialAbility()
    {
        SpecialAbility?.onRelease();
        IsSpecialAttackInProgress = false;
        specialAttackState = null;
        specialAbilityDelay?.stop();
        restoreWeaponAfterSpecialAttackRoutine?.stop();
        specialAbilityDelay = restoreWeaponAfterSpecialAttackRoutine = null;
        restoreAttackingAnimation();
        if (!areWeaponsSwapped) return;
        swapWeapons();
        if (UnitSecondaryStateManager is null) CurrentSecondaryWeapon!.SceneObject.Active = false;
    }
}
