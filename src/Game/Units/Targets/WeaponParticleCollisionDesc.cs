namespace Redoubt;

/// <summary>What stops the particles of a weapon at its target.</summary>
public sealed class WeaponParticleCollisionDesc
{
    public Template? ParticleColliderTemplate { get; init; }

    /// <summary>Shown where a particle has hit.</summary>
    public TemplateDesc<ParticleEffect>? BulletImpactParticleEffectTemplate { get; init; }
}
