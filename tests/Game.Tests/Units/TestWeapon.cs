using System.Numerics;

namespace Redoubt.Tests.Units;

public sealed class TestWeapon : Weapon
{
    public DeathEffectBundle? DeathEffect { get; set; }

    public override float? RateOfFire => 1;

    protected override AttackingTargetState createAttack(UnitStateManager states) => throw new NotSupportedException();

    public override DeathEffectBundle? getDeathEffectBundleInstance(Vector3 position, AttackableTarget target) => DeathEffect;
}
