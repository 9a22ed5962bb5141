namespace Redoubt;

/// <summary>Attacks armed targets only while they are able to fire.</summary>
public sealed class ThinkerEnemyUnit : TowerAttackingEnemyUnit
{
    public override bool canAttackTarget(Weapon? weapon, AttackableTarget target) =>
        target is not ({ CanBeSuppressed: true, IsShielded: true } or { CanBeSuppressed: true, IsWeaponsFree: false })
        && base.canAttackTarget(weapon, target);
}
