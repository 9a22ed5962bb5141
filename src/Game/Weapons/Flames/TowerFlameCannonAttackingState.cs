namespace Redoubt;

/// <summary>Fires a tower's bursts of burning fuel in their rhythm. Each one ends where it was meant to.</summary>
public sealed class TowerFlameCannonAttackingState : TowerPrimaryAttackingState
{
    protected override bool CanExitState => base.CanExitState && !IsInflictingDamage && !Weapon.IsFiring;

    protected override bool CanTurn => base.CanTurn && !Weapon.IsFiring;

    protected override bool IsNoticedByTarget => false;

    private new TowerFlameCannon Weapon => (TowerFlameCannon)base.Weapon;

    protected override void fire(AttackableTarget target) => Weapon.fire(target);
}
