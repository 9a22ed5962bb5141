/*
 * Gives tests a weapon to deal damage with but not to attack with: createAttack throws,
 * prepareAttacks does nothing, and the death effect is whatever the test sets.
 */
using System.Numerics;

namespace Redoubt.Tests.Units;

public sealed class TestWeapon : Weapon
{
    public DeathEffectBundle? DeathEffect { get; set; }

    public override float? RateOfFire => 1;

    public override DeathEffectBundle? getDeathEffectBundleInstance(Vector3 position, AttackableTarget target) => DeathEffect;

    protected override AttackingTargetState createAttack(UnitStateManager states) => throw new NotSupportedException();

    /// <summary>It only hurts.</summary>
    protected override void prepareAttacks(Unit parent, bool isPrimaryWeapon) { }
}
