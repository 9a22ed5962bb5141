using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>All that makes one level of a tower its own.</summary>
public sealed record TowerValues
{
    /// <summary>Its name and text, as the player reads them.</summary>
    public required TowerInfo Entry { get; init; }

    public required TowerLook Look { get; init; }

    /// <summary>In credits, for the step to this level.</summary>
    public required int Price { get; init; }

    public required float Health { get; init; }

    /// <summary>Of one shot.</summary>
    public required float Damage { get; init; }

    /// <summary>Seconds from shot to shot.</summary>
    public required float Cycle { get; init; }

    /// <summary>Shots in a row before a short rest; 0 for an even fire. Not heard as a wall, and no shot is lost by it.</summary>
    public int Burst { get; init; }

    public required Range Range { get; init; }

    /// <summary>How far from its impact a shell hurts.</summary>
    public float Reach { get; init; }

    public required AudioClip[] FireSounds { get; init; }

    public float Loudness { get; init; } = 1;

    /// <summary>To the tower's right, up and front.</summary>
    public required Vector3 Muzzle { get; init; }

    /// <summary>Degrees a second.</summary>
    public float TurnSpeed { get; init; } = 150;

    /// <summary>Thrown at where the target will be; without it, shots hit at once.</summary>
    public Template? Shell { get; init; }

    /// <summary>How long one shot is seen on the gun.</summary>
    public float FiringTime { get; init; } = 0.12f;
}
