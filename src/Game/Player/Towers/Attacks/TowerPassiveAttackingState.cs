/*
 * Lets a weapon act without a target. A caller hands the weapon over through withWeapon,
 * validation refuses to run without one, and a reset drops it. The tower variant looks up its
 * tower on first use and keeps it.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Uses a weapon that needs no target.</summary>
public abstract class PassiveAttackingState : AttackingState
{
    public abstract PassiveAttackingState withWeapon(Weapon weapon);
}

/// <typeparam name="TWeapon">The kind of weapon that attacks.</typeparam>
public abstract class PassiveAttackingState<TWeapon> : PassiveAttackingState where TWeapon : Weapon
{
    /// <summary>Valid while the state runs.</summary>
    protected TWeapon Weapon { get; private set; } = null!;

    protected bool IsInflictingDamage { get; set; }

    public override PassiveAttackingState withWeapon(Weapon weapon)
    {
        // A weapon of another kind makes the cast throw here; a null passes and is only caught by
        // isValidForExecution.
        Weapon = (TWeapon)weapon;
        return this;
    }

    public override bool isValidForExecution()
    {
        if (!base.isValidForExecution()) return false;
        if (Weapon.exists()) return true;
        logError("Weapon must be specified");
        return false;
    }

    public override void resetInternalState()
    {
        base.resetInternalState();
        // After a reset withWeapon has to be called again before the state can run.
        Weapon = null!;
    }

    protected virtual void onInflictingDamageComplete()
    {
        IsInflictingDamage = false;
        UnitAnimationManager?.InflictingDamage = false;
    }
}

/// <typeparam name="TWeapon">The kind of weapon that attacks.</typeparam>
public abstract class TowerPassiveAttackingState<TWeapon> : PassiveAttackingState<TWeapon>
    where TWeapon : Weapon
{
    protected TowerUnit TowerUnit => field ??= UnitSceneObject.getRequiredComponent<TowerUnit>();
}
