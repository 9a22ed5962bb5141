namespace Redoubt;

/// <summary>Fires a tower's gun in its rhythm for as long as it points at the target.</summary>
public sealed class TowerGunAttackingState : TowerDirectAttackingState<TowerGun>
{
    /// <summary>A shot is always seen to its end.</summary>
    protected override bool CanExitState => base.CanExitState && !IsInflictingDamage;

    protected override void fire(AttackableTarget target) => Weapon.fire(target);
}
