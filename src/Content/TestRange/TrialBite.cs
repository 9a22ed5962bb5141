/*
 * Lets an enemy bite or spit at a target in a steady rhythm. BitingState keeps the time: beginBite
 * starts the clock, managedUpdate calls strike once when the blow is due, and the next bite begins
 * when the time of this one is over. TrialBite does the harm, at once or through a shell that it
 * fires. The target is held from the state's entry to its exit, where the callback and the signs
 * of attack are taken back.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>How an enemy attacks: again and again, with its claws or with what it spits.</summary>
internal sealed class TrialBite : Weapon<BitingState>
{
    /// <summary>One attack, and how far into it the blow falls. Both fit the animation.</summary>
    public float SecondsPerBite { get; set; } = 0.6f;

    /// <summary>
    /// Must not exceed SecondsPerBite, or the next bite begins before the blow has fallen. By
    /// default the blow falls at 0.35 of 0.6 seconds.
    /// </summary>
    public float BlowAt { get; set; } = 0.35f;

    /// <summary>Thrown at the target instead of a blow.</summary>
    public Template? Spit { get; set; }

    /// <summary>To the unit's right, up and front.</summary>
    public Vector3 Mouth { get; set; }

    public override bool IsRanged => Spit is not null;

    public override float? RateOfFire => 1 / SecondsPerBite;

    protected override int NumberOfAttackingStatesToPreCache => 1;

    public void strike(AttackableTarget target)
    {
        playFireAudioClip(loopClip: false, 0);
        if (Spit is null)
        {
            // Out of sight just the effect is left out; the damage below still counts.
            if (FiringUnit!.IsVisible) TrialEffects.showHit(ResourceManager, BattleEffects.BulletHitsMetal, placeOfBlow());
            target.applyDamage(getDamageToApply(target), this, applyCreditsIfKilled: false, doShowHealthBar: true);
            return;
        }

        var mouth = FiringUnit!.Position + BattleGround.offset(Mouth, FiringUnit.SnappedAngleAroundYAxis);
        var ball = ResourceManager.loadInstance(Spit, mouth).getComponent<TrialShell>()!;
        ball.ParentWeapon = this;
        // The shell is aimed at the ground near the target, not at the target itself.
        ball.fire(mouth, SceneManager.getClosestPointOnGround(target.AttackPosition), 35);
    }

    private Vector3 placeOfBlow() =>
        FiringUnit!.Position + BattleGround.offset(Mouth + new Vector3(0, 0, 0.2f), FiringUnit.SnappedAngleAroundYAxis) - Vector3.UnitZ * 0.5f;
}

internal sealed class BitingState : AttackingTargetState<TrialBite>
{
    private readonly Action<AttackableTarget> onTargetLostAction;
    private AttackableTarget? attacked;
    private float biteStart;
    private bool hasStruck;

    public BitingState(SceneObject unitSceneObject, UnitStateManager unitStateManager) : base(unitSceneObject, unitStateManager) =>
        onTargetLostAction = onPrimaryTargetCanNoLongerBeAttacked;

    public override void onStateEnter()
    {
        base.onStateEnter();
        // The base may already have moved on to another state; then nothing may be registered
        // here.
        if (UnitStateManager.CurrentState != this) return;
        attacked = TargetToAttack!;
        attacked.registerOnTargetCanNoLongerBeAttackedCallback(onTargetLostAction);
        attacked.onAttackStart(Unit!, doShowHealthBar: true);
        Unit!.Velocity = default;
        Unit.CurrentAngleAroundYAxis = Unit.getAngleOfLookPositionAroundYAxis(attacked.Position);
        UnitAnimationManager?.Attacking = true;
        beginBite();
    }

    public override bool managedUpdate()
    {
        if (!base.managedUpdate()) return false;
        var elapsed = TimeManager.TimeSinceLevelLoaded - biteStart;
        if (!hasStruck && elapsed >= Weapon.BlowAt)
        {
            // Set before the blow: if that leads to a new bite, its cleared flag must not be
            // overwritten.
            hasStruck = true;
            // The blow may end this state.
            Weapon.strike(attacked!);
            return true;
        }

        // Time beyond the end of the bite is dropped, as the clock restarts from now, so bites
        // come slightly slower than RateOfFire says.
        if (elapsed >= Weapon.SecondsPerBite) beginBite();
        return true;
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        UnitAnimationManager?.InflictingDamage = false;
        UnitAnimationManager?.Attacking = false;
        attacked?.deregisterOnTargetCanNoLongerBeAttackedCallback(onTargetLostAction);
        // A target whose generation has changed is no longer the one attacked, so it isn't told of
        // the end.
        if (!HasTargetGenerationChanged) attacked?.onAttackEnd(2);
        attacked = null;
    }

    protected override void lookForNewTarget() => endStateSuccessfuly();

    private void beginBite()
    {
        biteStart = TimeManager.TimeSinceLevelLoaded;
        hasStruck = false;
        UnitAnimationManager?.InflictingDamage = true;
    }
}
