namespace Redoubt;

/// <summary>For weapons that aim at their target: it knows of its attackers and shows its health.</summary>
public abstract class TowerDirectAttackingState<TWeapon> : TowerPrimaryAttackingState<TWeapon> where TWeapon : Weapon
{
    private const float HideHealthBarDelay = 1;

    private AttackableTargetDesc? attacked;

    public override void onStateEnter()
    {
        base.onStateEnter();
        if (UnitStateManager.CurrentState != this) return;
        var target = TargetToAttack!;
        attacked = new(target);
        target.onAttackStart(TowerUnit, doShowHealthBar: true);
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        if (attacked is { HasGenerationChanged: false } target) target.AttackableTarget.onAttackEnd(HideHealthBarDelay);
        attacked = null;
    }
}
