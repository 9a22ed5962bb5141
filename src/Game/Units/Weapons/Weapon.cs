using System.Numerics;

namespace Redoubt;

/// <summary>Sits on an object of its own, which a unit takes from the pool and attaches to itself.</summary>
public abstract partial class Weapon : CompRefEnhancedBehaviour, IDamageInflictor
{
    /// <summary>One value for each <see cref="ArmourClass"/>, in their order.</summary>
    public float[] damageByArmourClass = new float[5];

    public float BarrelLength { get; set; } = 0.5f;

    public Range BaseRange { get; set; }

    public virtual Range Range => BaseRange;

    public virtual bool IsRanged => true;

    public virtual DamageType DamageType => DamageType.Discrete;

    /// <summary>Shots a second; none when they follow an animation.</summary>
    public abstract float? RateOfFire { get; }

    /// <summary>The unit that the weapon is attached to.</summary>
    public Unit? FiringUnit { get; private set; }

    public Callback<Unit> OnWeaponParentedCallback { get; } = new();

    public virtual float getDamageToApply(AttackableTarget target) => damageByArmourClass[(int)target.ArmourClass];

    /// <summary>A state that attacks with this weapon, ready to be given its target.</summary>
    public abstract AttackingTargetState getAttackingState(UnitStateManager unitStateManager);

    public virtual void onWeaponParented(Unit parent, bool isPrimaryWeapon)
    {
        if (FiringUnit == parent) return;
        FiringUnit = parent;
        OnWeaponParentedCallback.invoke(parent);
    }

    public virtual bool canTargetBeHit(AttackableTarget target) => true;

    /// <summary>What is shown when this weapon kills.</summary>
    public virtual DeathEffectBundle? getDeathEffectBundleInstance(Vector3 position, AttackableTarget target) => null;

    public EffectBundle? getImpactEffectBundleInstance() => null;
}
