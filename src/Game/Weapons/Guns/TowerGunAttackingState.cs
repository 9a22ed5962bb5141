namespace Redoubt;

/// <summary>Fires a tower's gun in its rhythm for as long as it points at the target.</summary>
public sealed class TowerGunAttackingState : TowerPrimaryAttackingState
{
    /// <summary>A shot is always seen to its end.</summary>
    protected override bool CanExitState => base.CanExitState && !IsInflictingDamage;

    private new TowerGun Weapon => (TowerGun)base.Weapon;

    protected override void fire(AttackableTarget target) => Weapon.fire(target);
}
