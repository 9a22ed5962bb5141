using System.Numerics;

namespace Redoubt;

/// <summary>Decides for itself what is seen when a weapon's particle hits it.</summary>
public interface IParticleCollisionEffectSpawner
{
    void spawnParticleImpactEffect(Vector3 worldSpaceCollisionPosition, Vector3 collisionNormal);
}
