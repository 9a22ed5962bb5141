namespace Redoubt;

/// <summary>What stops the particles of a weapon at its target.</summary>
public sealed class WeaponParticleCollisionDesc
{
    public Template? ParticleColliderTemplate { get; init; }
}
