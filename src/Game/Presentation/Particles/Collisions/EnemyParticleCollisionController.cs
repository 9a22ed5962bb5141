using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Sits on the collider that stops a weapon's particles at an enemy, and shows the hits on the enemy's body.</summary>
public sealed class EnemyParticleCollisionController : CompRefEnhancedBehaviour, IParticleCollisionEffectSpawner
{
    /// <summary>Else the enemy drowns in blood.</summary>
    private const float SecondsBetweenImpacts = 0.11f;

    private TargetOfPlayerUnit? targetOfPlayerUnit;
    private Collider particleCollider = null!;
    private float nextImpactTime;

    /// <summary>The place isn't used: the collider is only a rough idea of the body.</summary>
    public void spawnParticleImpactEffect(Vector3 worldSpaceCollisionPosition, Vector3 collisionNormal)
    {
        if (IsInCacheOrIsBeingPreparedForCached || TimeManager.TimeSinceLevelLoaded < nextImpactTime) return;
        targetOfPlayerUnit ??= getComponentInSelfOrFirstParent<TargetOfPlayerUnit>();
        if (targetOfPlayerUnit is null) logError("Could not find target of player unit on self or parent");
        if (targetOfPlayerUnit is not { IsVisibleToCamera: true } target) return;
        if (target.weaponParticleCollisionDesc?.BulletImpactParticleEffectTemplate is not { } template) return;
        nextImpactTime = TimeManager.TimeSinceLevelLoaded + SecondsBetweenImpacts;
        if (ResourceManager.Instance.loadInstance(template, target.Body.getRandomPosition()) is not { } impact) return;
        impact.Rotation = Rotations.look(collisionNormal, SceneManager.Instance.BaseUpVector);
        impact.apply(null);
    }

    public override void onRelease()
    {
        base.onRelease();
        targetOfPlayerUnit = null;
        particleCollider.Enabled = false;
    }

    public override void onLoadFromCacheComplete()
    {
        base.onLoadFromCacheComplete();
        nextImpactTime = 0;
        particleCollider.Enabled = true;
    }

    protected override void onCreated()
    {
        base.onCreated();
        particleCollider = getRequiredComponent<Collider>();
    }
}
