namespace Redoubt;

public sealed class BallisticProjectileAttackingState : TowerInDirectAttackingState<BallisticProjectileLauncher>
{
    protected override bool CanExitState => base.CanExitState && !IsInflictingDamage;

    protected override void fire(AttackableTarget target) => Weapon.fire(target);
}
