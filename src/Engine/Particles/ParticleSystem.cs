using System.Numerics;

namespace Redoubt.Engine;

/// <summary>
/// Many small things that begin, fly, change and vanish. This part holds what a designer sets; a <see cref="ParticleRenderer"/>
/// on the same object shows them.
/// </summary>
public sealed partial class ParticleSystem : Component
{
    /// <summary>Units per second² in the world; a level sets it along its own down direction.</summary>
    public static Vector3 WorldGravity { get; set; } = DefaultGravity;

    /// <summary>Seconds of one run.</summary>
    public float Duration { get; set; } = 1;

    public bool Loops { get; set; } = true;

    /// <summary>Seconds before the first run.</summary>
    public ParticleValue StartDelay { get; set; }

    /// <summary>Starts by itself whenever its object becomes active.</summary>
    public bool PlaysWhenActivated { get; set; } = true;

    public ParticleSpace Space { get; set; }

    /// <summary>More are not emitted.</summary>
    public int MostParticles { get; set; } = 1000;

    /// <summary>Fixes all chance of a play; 0 gives every play its own.</summary>
    public uint Seed { get; set; }

    // Start values change over the run.
    public ParticleValue StartLifetime { get; set; } = 1;

    public ParticleValue StartSpeed { get; set; } = 1;

    /// <summary>Width in units.</summary>
    public ParticleValue StartSize { get; set; } = 0.2f;

    /// <summary>Degrees.</summary>
    public ParticleValue StartRotation { get; set; }

    /// <summary>Degrees per second.</summary>
    public ParticleValue RotationSpeed { get; set; }

    public ParticleColour StartColour { get; set; } = Colour.White;

    /// <summary>Part of the world's gravity that acts; below 0 particles rise.</summary>
    public float Gravity { get; set; }

    /// <summary>Particles per second over the run.</summary>
    public ParticleValue Rate { get; set; } = 10;

    public float RateMultiplier { get; set; } = 1;

    public ParticleBurst[] Bursts { get; set; } = [];

    public ParticleShape Shape { get; set; } = new();

    // Multiply the start values over each particle's life.
    public ParticleValue SizeOverLife { get; set; } = 1;

    public ParticleValue SpeedOverLife { get; set; } = 1;

    public ParticleColour ColourOverLife { get; set; } = Colour.White;

    /// <summary>Units per second² of a wind that changes from place to place.</summary>
    public float Turbulence { get; set; }

    /// <summary>Size of the eddies in units.</summary>
    public float TurbulenceSize { get; set; } = 1;

    public ParticleCollision Collision { get; set; } = new();

    public bool HeedsForceFields { get; set; }

    public ParticleTrails? Trails { get; set; }

    public ParticleRenderer? Renderer => getComponent<ParticleRenderer>();

    private static Vector3 DefaultGravity => new(0, -9.81f, 0);
}
