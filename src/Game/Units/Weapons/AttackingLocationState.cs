/*
 * Prepares an attack on a fixed point from two pieces, a place and a weapon, set through chained
 * calls before the state runs. The first class holds the place, the generic one the weapon in its
 * concrete type. Validation refuses while either is missing, and a reset clears both, so a reused
 * state must be given them again.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Attacks a place, whoever is there.</summary>
public abstract class AttackingLocationState : AttackingState
{
    /// <summary>
    /// Null means not set, so the world origin remains a usable place.
    /// </summary>
    public Vector3? LocationToAttack { get; private set; }

    public AttackingLocationState withLocation(Vector3 location)
    {
        LocationToAttack = location;
        return this;
    }

    public abstract AttackingLocationState withWeapon(Weapon weapon);

    public override bool isValidForExecution()
    {
        if (!base.isValidForExecution()) return false;
        if (LocationToAttack is not null) return true;
        logError("location to attack must be specified");
        return false;
    }

    public override void resetInternalState()
    {
        base.resetInternalState();
        LocationToAttack = null;
    }
}

/// <typeparam name="TWeapon">The kind of weapon that attacks.</typeparam>
public abstract class AttackingLocationState<TWeapon> : AttackingLocationState where TWeapon : Weapon
{
    /// <summary>Valid while the state runs.</summary>
    protected TWeapon Weapon { get; private set; } = null!;

    public override AttackingLocationState withWeapon(Weapon weapon)
    {
        // A weapon of another kind throws here; null passes the cast and is refused by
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
        Weapon = null!;
    }
}
