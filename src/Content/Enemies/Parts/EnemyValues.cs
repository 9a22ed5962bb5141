using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>All that makes a kind of enemy its own.</summary>
public sealed record EnemyValues
{
    /// <summary>Stands for it in the tables of waves: a capital letter, and "+" behind it for an elite.</summary>
    public required string Code { get; init; }

    /// <summary>In the tactical database.</summary>
    public required EnemyInfo Entry { get; init; }

    public required EnemyLook Look { get; init; }

    public required float Health { get; init; }

    /// <summary>Paid for killing it.</summary>
    public required int Credits { get; init; }

    /// <summary>Units a second.</summary>
    public required float Speed { get; init; }

    /// <summary>Seconds between two of a group.</summary>
    public float Gap { get; init; } = 1;

    /// <summary>Between it and what blocks its road.</summary>
    public required float Length { get; init; }

    /// <summary>Slowed or interrupted by electric shells.</summary>
    public bool CanBeFrozen { get; init; } = true;

    public required ArmourClass Armour { get; init; }

    /// <summary>To the command centre, in a second.</summary>
    public required float Damage { get; init; }

    /// <summary>Only for those who attack towers.</summary>
    public float DamageToTowers { get; init; }

    /// <summary>So much more do walls suffer than the command centre.</summary>
    public float DamageToWalls { get; init; } = 25;

    /// <summary>Only for those who attack from afar.</summary>
    public float Range { get; init; }

    public required AudioClip[] AttackSounds { get; init; }

    /// <summary>Thrown at the target instead of a blow.</summary>
    public Template? Spit { get; init; }

    /// <summary>Only for bosses, whose weapons are like nobody else's. They work on towers, too.</summary>
    public Func<SceneObject, Weapon>? AddWeapon { get; init; }

    /// <summary>It takes the air line instead of the roads, and not every tower can reach it.</summary>
    public bool IsFlyer => Look.Altitude > 0;

    /// <summary>It has music of its own, and its death ends the mission.</summary>
    public bool IsBoss { get; init; }

    /// <summary>Takes its place on trails, which begin in the middle of the field.</summary>
    public Template? OnTrails { get; init; }

    /// <summary>Particles that rise from its body for as long as it lives.</summary>
    public Template? Emanation { get; init; }

    /// <summary>What hatches from the eggs that it leaves on its road.</summary>
    public EnemyKind? Brood { get; init; }

    /// <summary>To the unit's right, up and front.</summary>
    public Vector3 Mouth { get; init; } = new(0, 0.3f, 0.4f);

    /// <summary>At least as long as the attack's animation.</summary>
    public float SecondsPerAttack { get; init; } = 0.6f;

    /// <summary>Seconds into an attack at which the blow falls.</summary>
    public float BlowAt { get; init; } = 0.35f;
}
