using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>All that makes one level of a tower its own.</summary>
public sealed record TowerValues
{
    /// <summary>Its name and text, as the player reads them.</summary>
    public required TowerInfo Entry { get; init; }

    public required TowerLook Look { get; init; }

    /// <summary>By which research finds the tower.</summary>
    public required UnitClass UnitClass { get; init; }

    /// <summary>In credits, for the step to this level.</summary>
    public required int Price { get; init; }

    public required float Health { get; init; }

    /// <summary>Of one shot, or of a second of a steady fire, to those without armour.</summary>
    public required float Damage { get; init; }

    /// <summary>Percent of the damage that each <see cref="ArmourClass"/> lets through.</summary>
    public required int[] Penetration { get; init; }

    /// <summary>Seconds from shot to shot; 0 for a steady fire.</summary>
    public float Cycle { get; init; }

    public required Range Range { get; init; }

    /// <summary>How far a bolt jumps.</summary>
    public float Reach { get; init; }

    public required TowerTargetPrioritisationHierarchy Targeting { get; init; }

    public SecondaryLayer Targets { get; init; } = SecondaryLayer.EnemyGroundUnit | SecondaryLayer.EnemyAirUnit;

    public required AudioClip[] FireSounds { get; init; }

    public float Loudness { get; init; } = 1;

    /// <summary>To the tower's right, up and front.</summary>
    public required Vector3 Muzzle { get; init; }

    /// <summary>
    /// Adds the weapon to an object of its own, without what all weapons of towers have in common. A tower without one can only
    /// be looked at.
    /// </summary>
    public Func<SceneObject, TowerValues, Weapon>? AddWeapon { get; init; }

    /// <summary>Fires beside the first one, or is a spare for the special attack.</summary>
    public TowerValues? SecondWeapon { get; init; }

    /// <summary>Carried out by the tower's own class, so it needs <see cref="AddUnit"/>, too.</summary>
    public SpecialAttack? SpecialAttack { get; init; }

    /// <summary>Adds the body and the unit, for kinds of towers with classes of their own.</summary>
    public Func<SceneObject, TowerLook, TowerUnit> AddUnit { get; init; } = (tower, look) =>
    {
        look.addTo(tower);
        return tower.add<TowerUnit>();
    };

    /// <summary>The timer of the weapon stands still while a shot is seen.</summary>
    public float TimeBetweenShots => Cycle - Look.FiringTime;
}
