using Redoubt.Engine;

namespace Redoubt;

/// <summary>Sits beside the particles of a weapon, and makes each one that meets a target a full hit.</summary>
public sealed class WeaponParticleDamageInflictor : CompRefEnhancedBehaviour
{
    private Weapon? weapon;

    protected override void onCreated()
    {
        base.onCreated();
        weapon = getComponentInSelfOrFirstParent<Weapon>();
        if (weapon is null) logError("No weapon found on self or parents");
        if (getRequiredComponent<ParticleSystemCollisionDispatcher>() is { } particles)
            particles.OnParticleCollidedCallback.add(onParticleHit);
    }

    private void onParticleHit(SceneObject hit, ParticleHit collision)
    {
        if (weapon is not null && hit.getComponent<AttackableTarget>() is { } target)
            target.applyDamage(weapon.getDamageToApply(target), applyCreditsIfKilled: true, showHealthBar: false);
    }
}
