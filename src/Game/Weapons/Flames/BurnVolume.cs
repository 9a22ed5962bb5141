/*
 * Passes contacts with its collider on to BurningTargets, which starts and ends the burning by the
 * ParentWeapon set here. Contact with a fortification platform is noted as well, and keeps
 * leaveScorchMark from leaving a mark. Derived fires decide when to show flames and marks and when
 * to go. As they are used again, layer, targets, weapon and the note are reset between uses.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Fire in a place: whoever stands in it burns, and for a while after leaving it.</summary>
public class BurnVolume : CompRefEnhancedBehaviour, IDamageVolumeInflictor
{
    /// <summary>Plays and goes by itself.</summary>
    public Template? flameParticleTemplate;

    public Template? scorchMarkTemplate;

    private readonly BurningTargets inside;
    /// <summary>
    /// Once set it stays until the release, even if the contact ends.
    /// </summary>
    private bool suppressScorchMark;

    public BurnVolume() => inside = new(this);

    /// <summary>Set by whoever places the fire; without one it burns nobody.</summary>
    public Weapon? ParentWeapon { get; set; }

    public Collider? DamageVolumeCollider { get; private set; }

    public void onDamageVolumeEnter(Collider other)
    {
        if (IsInCacheOrIsBeingPreparedForCached) return;
        if (other.SceneObject.Layer == GlobalLayers.enemyUnit && other.getComponent<AttackableTarget>() is { } target) inside.add(target);
        else if (other.getComponent<FortificationPlatformBase>() is not null) suppressScorchMark = true;
    }

    public void onDamageVolumeExit(Collider other)
    {
        // Whoever isn't in the list is ignored there, so nothing needs checking here.
        if (other.getComponent<AttackableTarget>() is { } target) inside.remove(target);
    }

    public void stopTriggering() => DamageVolumeCollider?.SceneObject.Layer = GlobalLayers.noCollision;

    public override void onLoadFromCacheComplete()
    {
        base.onLoadFromCacheComplete();
        // stopTriggering may have changed the layer in the last use.
        DamageVolumeCollider?.SceneObject.Layer = GlobalLayers.damageVolume;
    }

    public override void onRelease()
    {
        base.onRelease();
        suppressScorchMark = false;
    }

    protected override void onCreated()
    {
        base.onCreated();
        DamageVolumeCollider = SceneObject.getComponentInChildrenOrSelf<Collider>(GlobalLayers.damageVolume, includeInactive: true);
        // The fire goes on without a collider: the other uses here pass over null, and nobody
        // burns.
        if (DamageVolumeCollider is null) logException("Could not find collider on game object in damage volume layer");
    }

    protected override void onDisabled()
    {
        // Must come before the weapon is cleared, as each removal reads its multiplier: at 1.5 the
        // targets would otherwise lose 0.5 of extra burn time.
        inside.removeAll();
        ParentWeapon = null;
    }

    protected override void onTriggerEnter(Collider other) => onDamageVolumeEnter(other);

    protected override void onTriggerExit(Collider other) => onDamageVolumeExit(other);

    /// <summary>Concrete shows no scorch marks.</summary>
    protected void leaveScorchMark(Vector3 position)
    {
        if (!suppressScorchMark && scorchMarkTemplate is not null) ResourceManager.Instance.loadInstance(scorchMarkTemplate, position);
    }
}
