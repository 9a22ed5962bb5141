using Redoubt.Engine;

namespace Redoubt;

/// <summary>Runs a tower's special attack from the order to the end, and takes everything back when the tower leaves.</summary>
public sealed class TowerSpecialAttack(TowerUnit tower)
{
    /// <summary>Before the end of the cool-down, so that nobody sees the weapons change.</summary>
    private const float WeaponRestoreLead = 0.5f;

    private State? attack;
    private int attackGeneration;
    private Routine? timedEnd;
    private Routine? weaponRestore;
    private float? rangeToRestore;
    private float? animationSpeedToRestore;

    /// <summary>From the player's order until the tower begins to cool down.</summary>
    public bool IsInProgress { get; private set; }

    /// <summary>The tower fights with its second weapon, or rests from that.</summary>
    public bool AreWeaponsSwapped { get; private set; }

    private TowerSpriteAnimationManager? Animation => field ??= tower.getComponent<TowerSpriteAnimationManager>();

    /// <returns>False when the tower refuses.</returns>
    public bool begin()
    {
        // Killed while the player picked the place: the order would displace its death.
        if (tower.AttackableTarget is { CanBeAttacked: false }) return false;
        if (tower.SpecialAbility is not { IsInitialised: true } ability)
        {
            tower.logError("Cannot execute special ability - details are not configured");
            return false;
        }

        if (IsInProgress)
        {
            tower.logError("Cannot execute special attack  - one is already in progress");
            return false;
        }

        attack = null;
        IsInProgress = true;
        ability.onAbilityExecuted();
        return true;
    }

    /// <summary>Runs the state as soon as the tower has unfolded. The end of the state ends the special attack.</summary>
    public void execute(State state)
    {
        attack = state;
        attackGeneration = state.Generation;
        state.OnStateExitCallback.add(tower.SpecialAbility!.onSpecialAttackingStateCompleted);
        var states = tower.UnitPrimaryStateManager!;
        switch (states.CurrentState)
        {
            case TowerDeactivatedState:
                state.executeNext();
                tower.getTowerActivatingState().doNotAutomaticallyAttackInRangeTargets().executeImmediately();
                break;
            case TowerBaseDeactivatingState:
                state.executeNext();
                tower.getTowerActivatingState().doNotAutomaticallyAttackInRangeTargets().executeNext();
                break;
            case TowerActivatingState unfolding:
                unfolding.doNotAutomaticallyAttackInRangeTargets();
                states.clearQueuedStates();
                state.executeNext();
                break;
            default:
                states.clearQueuedStates();
                state.executeImmediately();
                break;
        }
    }

    /// <summary>
    /// For special attacks that go on for a time: the tower fights with its second weapon. Called once more, it takes the first
    /// one again.
    /// </summary>
    public void swapWeapons(bool doBoostRange)
    {
        if (tower.CurrentSecondaryWeapon is null)
        {
            tower.logError("No secondary weapon specified - aborting request to swap");
            return;
        }

        var old = tower.CurrentPrimaryWeapon!;
        exchangeWeapons();
        if (doBoostRange)
        {
            var range = tower.CurrentPrimaryWeapon!.BaseRange;
            rangeToRestore = range.Max;
            tower.CurrentPrimaryWeapon.BaseRange = range with { Max = range.Max * tower.SpecialAttackWeaponRangeBoostMultiplier };
        }

        tower.applyTargetingMode();
        handOverAttack();
        // Last, so that it can end its attack.
        if (doBoostRange || tower.UnitSecondaryStateManager is null) old.SceneObject.Active = false;
    }

    /// <summary>Shows the attack faster for as long as the special attack lasts.</summary>
    public void quickenAnimation(float factor)
    {
        if (Animation is not { } animation) return;
        animationSpeedToRestore ??= animation.TowerAnimationAttackingPlaybackSpeed;
        animation.TowerAnimationAttackingPlaybackSpeed = animationSpeedToRestore.Value * factor;
    }

    /// <summary>Ends the special attack when its time is over.</summary>
    public void endAfterItsTime(Action? onSpecialAbilityEnd)
    {
        timedEnd?.stop();
        timedEnd = tower.startRoutine(waitForItsEnd(onSpecialAbilityEnd));
    }

    /// <summary>However the special attack ended: the tower takes its first weapon again when it has rested.</summary>
    public void onEnd()
    {
        IsInProgress = false;
        if (!AreWeaponsSwapped) return;
        weaponRestore?.stop();
        weaponRestore = tower.startRoutine(
            restoreWeapons(MathF.Max(tower.SpecialAbility!.SpecialAbilityCoolDownPeriod - WeaponRestoreLead, 0)));
    }

    /// <summary>Without its state the special attack would never end.</summary>
    public void endWhenDropped()
    {
        if (attack is null || (!attack.InCache && attack.Generation == attackGeneration)) return;
        attack = null;
        tower.SpecialAbility?.onSpecialAttackingStateCompleted(CompletionStatus.Aborted);
    }

    /// <summary>The next life begins with all weapons in their places.</summary>
    public void release()
    {
        tower.SpecialAbility?.onRelease();
        IsInProgress = false;
        attack = null;
        timedEnd?.stop();
        weaponRestore?.stop();
        timedEnd = weaponRestore = null;
        restoreAnimation();
        if (!AreWeaponsSwapped) return;
        exchangeWeapons();
        if (tower.UnitSecondaryStateManager is null) tower.CurrentSecondaryWeapon!.SceneObject.Active = false;
    }

    private IEnumerator<Wait?> waitForItsEnd(Action? onSpecialAbilityEnd)
    {
        var ability = tower.SpecialAbility!;
        yield return Yielders.getWaitScaled(ability.TimedAbilityLength.Value);
        timedEnd = null;
        restoreAnimation();
        ability.onSpecialAttackingStateCompleted(CompletionStatus.Successful);
        onSpecialAbilityEnd?.Invoke();
        showUsualRange();
    }

    private IEnumerator<Wait?> restoreWeapons(float delay)
    {
        yield return Yielders.getWaitScaled(delay);
        weaponRestore = null;
        swapWeapons(doBoostRange: false);
    }

    private void exchangeWeapons()
    {
        var (old, next) = (tower.CurrentPrimaryWeapon!, tower.CurrentSecondaryWeapon!);
        if (rangeToRestore is { } range) old.BaseRange = old.BaseRange with { Max = range };
        rangeToRestore = null;
        (tower.PrimaryWeaponDesc, tower.SecondaryWeaponDesc) = (tower.SecondaryWeaponDesc, tower.PrimaryWeaponDesc);
        next.SceneObject.Active = true;
        (tower.CurrentPrimaryWeapon, tower.CurrentSecondaryWeapon) = (next, old);
        AreWeaponsSwapped = !AreWeaponsSwapped;
    }

    /// <summary>The new weapon goes on with the target of the old one.</summary>
    private void handOverAttack()
    {
        var states = tower.UnitPrimaryStateManager!;
        var current = states.CurrentState as AttackingTargetState;
        var running = current is { IsStateExitPending: false } ? current : states.getFirstQueued<AttackingTargetState>();
        if (running is null) return;
        var target = running.IsTargetToAttackStillAlive ? running.TargetToAttack : null;
        states.clearQueuedStates();
        if (target is not null) tower.CurrentPrimaryWeapon!.getAttackingState(states).withTargetToAttack(target).executeNext();
        if (running == current) states.abortCurrentStateAndDispatchNext();
    }

    private void restoreAnimation()
    {
        if (animationSpeedToRestore is { } speed) Animation?.TowerAnimationAttackingPlaybackSpeed = speed;
        animationSpeedToRestore = null;
    }

    private void showUsualRange()
    {
        if (tower.SpecialAttackWeaponRangeBoostMultiplier == 1) return;
        if (tower.OwningTowerPlatform?.TowerRangeVisualisationController is not { IsRangeVisualisationActiveAndEnabled: true } range) return;
        range.hideRangeVisualisation(fadeTime: 0);
        range.displayRangeVisualisation(tower);
    }
}
