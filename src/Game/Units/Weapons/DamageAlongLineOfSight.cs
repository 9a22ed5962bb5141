namespace Redoubt;

/// <summary>A shot that also hurts whoever is near its way.</summary>
/// <param name="Radius">How near; below 0.01 only a direct hit counts.</param>
/// <param name="ParticleAttractorTemplate">Laid on each of them, with a force field that draws the particles of the shot.</param>
public sealed record DamageAlongLineOfSight(float Radius, Template? ParticleAttractorTemplate = null);
