/*
 * Hands enemies to their own RadiationBurnController on entry, with a damage worked out there and
 * then, and signs them off through release. That happens when they leave the volume or can no
 * longer be attacked, whichever comes first. ExplosiveProjectile sets the weapon after loading the
 * effect and calls stopTriggering a physics step before releasing it.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Sits on the effect of an impact. Enemies inside glow and lose health, and go on to for a while when they have left.</summary>
public sealed class RadioactiveArea : EnhancedBehaviour, IDamageVolumeInflictor, IParentWeaponRequired
{
    /// <summary>Seconds.</summary>
    private const float BurnTimeAfterExitFromDamageVolume = 1;

    /// <summary>A second, one value for each <see cref="ArmourClass"/>.</summary>
    public float[] damageByArmourClass = new float[5];

    public Collider damageVolumeCollider = null!;

    /// <summary>
    /// Kept in a field so that the same delegate is registered and deregistered.
    /// </summary>
    private readonly Action<AttackableTarget> onTargetCanNoLongerBeAttackedAction;
    private int originalLayer;

    /// <summary>
    /// At a multiplier of 1.5 the extra burn time is 0.5; without a weapon it is 0.
    /// </summary>
    public RadioactiveArea() => onTargetCanNoLongerBeAttackedAction =
        target => release(target, (ParentWeapon?.RateOfDamageApplicationBoostMultiplier ?? 1) - 1);

    /// <summary>Its upgrades make the area stronger as well.</summary>
    public Weapon? ParentWeapon { get; set; }

    public void onDamageVolumeEnter(Collider other)
    {
        if (IsInCacheOrIsBeingPreparedForCached || other.SceneObject.Layer != GlobalLayers.enemyUnit) return;
        if (other.getComponent<AttackableTarget>() is not { CanBeAttacked: true } target || !ParentWeapon!.isMeantFor(target)) return;
        // The armour class is the index, so the array needs a value for each. 10 with boosts of
        // 1.2 and 1.5 gives 18, and an upgrade during the stay counts only from the next entry.
        var damage = damageByArmourClass[(int)target.ArmourClass]
            * ParentWeapon.DamageUpgradeBoostMultiplier * ParentWeapon.DamageBoostCoefficient;
        target.RadiationBurnController.onEnterBurnVolume(this, damage);
        target.registerOnTargetCanNoLongerBeAttackedCallback(onTargetCanNoLongerBeAttackedAction);
    }

    public void onDamageVolumeExit(Collider other)
    {
        // Layer and CanBeAttacked aren't asked, as both may have changed since the entry.
        if (other.getComponent<AttackableTarget>() is { } target) release(target, extraBurnTime: 0);
    }

    public void stopTriggering() => damageVolumeCollider.SceneObject.Layer = GlobalLayers.noCollision;

    public override void onRelease()
    {
        base.onRelease();
        ParentWeapon = null;
        // Undoes stopTriggering, or the area would touch nobody when used again.
        damageVolumeCollider.SceneObject.Layer = originalLayer;
    }

    protected override void onCreated()
    {
        base.onCreated();
        originalLayer = damageVolumeCollider.SceneObject.Layer;
    }

    protected override void onTriggerEnter(Collider other) => onDamageVolumeEnter(other);

    protected override void onTriggerExit(Collider other) => onDamageVolumeExit(other);

    private void release(AttackableTarget target, float extraBurnTime)
    {
        target.RadiationBurnController.onExitBurnVolume(this, BurnTimeAfterExitFromDamageVolume, extraBurnTime);
        target.deregisterOnTargetCanNoLongerBeAttackedCallback(onTargetCanNoLongerBeAttackedAction);
    }
}
