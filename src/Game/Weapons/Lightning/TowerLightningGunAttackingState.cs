namespace Redoubt;

/// <summary>Fires a tower's lightning in its rhythm. The tower stays with its target for as long as the bolt is seen.</summary>
public sealed class TowerLightningGunAttackingState : TowerPrimaryAttackingState
{
    protected override bool CanExitState => base.CanExitState && !IsInflictingDamage && !Weapon.IsFiring;

    protected override bool CanTurn => base.CanTurn && !Weapon.IsFiring;

    private new LightningGun Weapon => (LightningGun)base.Weapon;

    protected override void fire(AttackableTarget target) => Weapon.fire(target);
}
