/*
 * Fires the ballistic launcher at the target and can't be left while damage is being inflicted,
 * whatever the base allows.
 */
namespace Redoubt;

public sealed class BallisticProjectileAttackingState : TowerPrimaryAttackingState
{
    protected override bool CanExitState => base.CanExitState && !IsInflictingDamage;

    protected override bool IsNoticedByTarget => false;

    private new BallisticProjectileLauncher Weapon => (BallisticProjectileLauncher)base.Weapon;

    protected override void fire(AttackableTarget target) => Weapon.fire(target);
}
