namespace Redoubt;

/// <summary>For weapons that aim at where their target will be: it doesn't notice their attack.</summary>
public abstract class TowerInDirectAttackingState<TWeapon> : TowerPrimaryAttackingState<TWeapon> where TWeapon : Weapon
{
}
