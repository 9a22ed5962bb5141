namespace Redoubt;

/// <summary>The enemies inside a volume of fire. They burn by the damage of its weapon, and for a while after they have left.</summary>
internal sealed class BurningTargets
{
    /// <summary>Seconds.</summary>
    private const float BurnTimeAfterExit = 1;

    private readonly IDamageVolumeInflictor volume;
    private readonly List<AttackableTarget> targets = [];
    private readonly Action<AttackableTarget> onTargetLostAction;

    public BurningTargets(IDamageVolumeInflictor volume)
    {
        this.volume = volume;
        onTargetLostAction = remove;
    }

    /// <summary>Only those whom the weapon's tower may attack: flyers are above the fire.</summary>
    public void add(AttackableTarget target)
    {
        if (volume.ParentWeapon is not { FiringUnit: OffensiveUnit unit } weapon) return;
        if (!target.CanBeAttacked || !unit.canIAttackLayer(target.SecondaryLayerAsInt) || targets.Contains(target)) return;
        targets.Add(target);
        target.registerOnTargetCanNoLongerBeAttackedCallback(onTargetLostAction);
        target.FlameBurnController.onEnterBurnVolume(volume, weapon.getDamageToApply(target));
    }

    public void remove(AttackableTarget target)
    {
        if (!targets.Remove(target)) return;
        target.deregisterOnTargetCanNoLongerBeAttackedCallback(onTargetLostAction);
        target.FlameBurnController.onExitBurnVolume(volume, BurnTimeAfterExit, (volume.ParentWeapon?.RateOfDamageApplicationBoostMultiplier ?? 1) - 1);
    }

    /// <summary>For a volume that vanishes: nobody tells it who was inside.</summary>
    public void removeAll()
    {
        while (targets.Count > 0) remove(targets[^1]);
    }
}
