namespace Redoubt;

/// <summary>The glow of a unit that radiation hurts.</summary>
public sealed class RadiationBurningParticleSystemController : ParticleSystemController;
