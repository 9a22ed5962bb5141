using System.Numerics;

namespace Redoubt.Tests.Units;

public sealed class TestWeapon : Weapon
{
    public DeathEffectBundle? DeathEffect { get; set; }

    public override float? RateOfFire => 1;

    public override AttackingTargetState getAttackingState(UnitStateManager unitStateManager) => throw new NotSupportedException();

    public override DeathEffectBundle? getDeathEffectBundleInstance(Vector3 position, AttackableTarget target) => DeathEffect;
}
