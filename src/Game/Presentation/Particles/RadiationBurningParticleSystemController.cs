namespace Redoubt;

/// <summary>The glow of a unit that radiation hurts.</summary>
public class RadiationBurningParticleSystemController : ParticleSystemController;
