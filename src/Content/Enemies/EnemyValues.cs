using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>All that makes a kind of enemy its own.</summary>
public sealed record EnemyValues
{
    /// <summary>Stands for it in the tables of waves.</summary>
    public required string Code { get; init; }

    /// <summary>What the tactical database says about it.</summary>
    public required string Text { get; init; }

    /// <summary>Its number in the database. Saved progress names it, so it never changes.</summary>
    public required int DatabaseEntry { get; init; }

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

    /// <summary>Of one attack.</summary>
    public required float Damage { get; init; }

    public required AudioClip[] AttackSounds { get; init; }

    /// <summary>Thrown at the target instead of a blow.</summary>
    public Template? Spit { get; init; }

    /// <summary>To the unit's right, up and front.</summary>
    public Vector3 Mouth { get; init; } = new(0, 0.3f, 0.4f);

    public float SecondsPerAttack { get; init; } = 0.6f;

    /// <summary>Seconds into an attack at which the blow falls.</summary>
    public float BlowAt { get; init; } = 0.35f;
}
