/*
 * Passes trigger events, and calls made through the interface, on to the damage volume that
 * onCreated finds on the parent. Without one an error is logged, and later calls do nothing.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Lets a trigger volume on a child work for the damage volume of its parent.</summary>
public sealed class DamageVolumeInflictorRedirector : EnhancedBehaviour, IDamageVolumeInflictor
{
    private IDamageVolumeInflictor? redirectToDamageVolumeInflictor;

    public Weapon? ParentWeapon => redirectToDamageVolumeInflictor?.ParentWeapon;

    public void onDamageVolumeEnter(Collider other)
    {
        // Only entering is blocked for a cached object. Exits still pass, so that a target already
        // inside can be taken off the parent's volume.
        if (!IsInCacheOrIsBeingPreparedForCached) redirectToDamageVolumeInflictor?.onDamageVolumeEnter(other);
    }

    public void onDamageVolumeExit(Collider other) => redirectToDamageVolumeInflictor?.onDamageVolumeExit(other);

    public void stopTriggering() => redirectToDamageVolumeInflictor?.stopTriggering();

    protected override void onCreated()
    {
        base.onCreated();
        // Looked up only here, so a later change of parent is not followed.
        redirectToDamageVolumeInflictor = SceneObject.Parent?.getComponent<IDamageVolumeInflictor>();
        if (redirectToDamageVolumeInflictor is null) logError("The parent has no damage volume");
    }

    protected override void onTriggerEnter(Collider other) => onDamageVolumeEnter(other);

    protected override void onTriggerExit(Collider other) => onDamageVolumeExit(other);
}
