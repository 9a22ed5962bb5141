namespace Redoubt.Engine;

/// <summary>Many particles at one moment of each run.</summary>
/// <param name="Time">Seconds since the start of the run.</param>
/// <param name="Cycles">How often it is repeated in one run.</param>
/// <param name="Interval">Seconds between the repetitions.</param>
public readonly record struct ParticleBurst(float Time, ParticleValue Count, int Cycles = 1, float Interval = 0.1f);
