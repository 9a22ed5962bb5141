using Redoubt.Engine;

namespace Redoubt;

/// <summary>Attacks a target for as long as it lives its present life.</summary>
public abstract class AttackingTargetState : AttackingState, ITargetSubject
{
    private AttackableTargetDesc? targetToAttackDesc;

    protected AttackingTargetState(SceneObject unitSceneObject, UnitStateManager unitStateManager)
        : base(unitSceneObject, unitStateManager) { }

    public virtual AttackableTarget? TargetToAttack
    {
        get => targetToAttackDesc?.AttackableTarget;
        protected set => targetToAttackDesc = value is null ? null : new(value);
    }

    /// <summary>Also true when there is no target.</summary>
    public bool HasTargetGenerationChanged =>
        targetToAttackDesc is not { } desc || !desc.AttackableTarget.exists() || desc.HasGenerationChanged;

    public bool IsTargetToAttackStillAlive => !HasTargetGenerationChanged && TargetToAttack!.CanBeAttacked;

    protected bool CanAttackOtherTargets { get; private set; } = true;

    public AttackingTargetState withTargetToAttack(AttackableTarget? target)
    {
        TargetToAttack = target;
        return this;
    }

    public AttackingTargetState withDoNotAttackOtherTargets()
    {
        CanAttackOtherTargets = false;
        return this;
    }

    public abstract AttackingTargetState withWeapon(Weapon weapon);

    public override void resetInternalState()
    {
        base.resetInternalState();
        CanAttackOtherTargets = true;
    }
}
