using System.Runtime.InteropServices;

namespace Redoubt;

/// <summary>
/// Lets a target burn in damage volumes and for a while after it has left them. It is enabled only while there is a burn.
/// </summary>
/// <typeparam name="T">Shows the burn.</typeparam>
public abstract class UnitParticleBurnController<T> : CompRefEnhancedBehaviour where T : ParticleSystemController
{
    protected const float SecondsForLastParticles = 2;

    public TemplateDesc<T>? unitBurnEffectTemplate;

    /// <summary>The effect ends with the life of the target, not with the burn.</summary>
    public bool stopBurnOnDeath;

    /// <summary>So many times as long as others the target burns on once it has left the fire.</summary>
    public float burnTimeMultiplierAfterLeavingDamageVolume = 1;

    private readonly List<(IDamageVolumeInflictor Inflictor, Weapon? Weapon, float DamagePerSecond)> volumes = [];
    private readonly List<DamageApplicator> damageApplicators = [];
    private readonly Action<AttackableTarget> onTargetCanNoLongerBeAttackedAction;

    protected UnitParticleBurnController() => onTargetCanNoLongerBeAttackedAction = _ => forceStop();

    /// <summary>How many volumes of this kind the target is in.</summary>
    public int NumberOfAttackers => volumes.Count;

    protected T? BurningParticleSystemController { get; set; }

    public void onEnterBurnVolume(IDamageVolumeInflictor inflictor, float damageToApplyPerSecond)
    {
        if (AttackableTarget is not { } target) return;
        Enabled = true;
        if (stopBurnOnDeath)
        {
            target.deregisterOnTargetCanNoLongerBeAttackedCallback(onTargetCanNoLongerBeAttackedAction);
            target.registerOnTargetCanNoLongerBeAttackedCallback(onTargetCanNoLongerBeAttackedAction);
        }

        if (BurningParticleSystemController is null && unitBurnEffectTemplate?.Template is not null) createBurnEffectVisualisation();
        var weapon = inflictor.ParentWeapon;
        volumes.Add((inflictor, weapon, damageToApplyPerSecond));
        var index = indexOf(weapon);
        if (index < 0)
        {
            index = damageApplicators.Count;
            damageApplicators.Add(new(weapon));
        }

        CollectionsMarshal.AsSpan(damageApplicators)[index].onEnterDamageVolume(damageToApplyPerSecond);
        if (weapon?.FiringUnit is { } firingUnit) target.Attackers.onAttackStart(firingUnit, doShowHealthBar: true);
    }

    /// <summary>Also for a target that dies inside.</summary>
    public void onExitBurnVolume(
        IDamageVolumeInflictor inflictor, float burnTimeAfterExitFromDamageVolume, float extraBurnTimeAsFractionOfTimeInDamageVolume)
    {
        var volume = volumes.Count - 1;
        while (volume >= 0 && volumes[volume].Inflictor != inflictor) volume--;
        if (volume < 0) return;
        var (_, weapon, damagePerSecond) = volumes[volume];
        volumes.RemoveAt(volume);
        var burnTime = burnTimeAfterExitFromDamageVolume * burnTimeMultiplierAfterLeavingDamageVolume;
        CollectionsMarshal.AsSpan(damageApplicators)[indexOf(weapon)]
            .onExitDamageVolume(damagePerSecond, burnTime, extraBurnTimeAsFractionOfTimeInDamageVolume);
        if (weapon?.FiringUnit is not null) AttackableTarget!.Attackers.onAttackEnd(burnTime);
    }

    /// <summary>Stops what is seen of the burn.</summary>
    public virtual void forceStop() => BurningParticleSystemController?.stop();

    public override void onRelease()
    {
        base.onRelease();
        volumes.Clear();
        damageApplicators.Clear();
        if (BurningParticleSystemController is { } effect) ResourceManager.Instance.release(effect.SceneObject);
        BurningParticleSystemController = null;
        Enabled = false;
    }

    protected override void onFrame()
    {
        var damage = 0f;
        var fullDamage = 0f;
        var burns = CollectionsMarshal.AsSpan(damageApplicators);
        for (var i = burns.Length - 1; i >= 0; i--)
        {
            burns[i].update(TimeManager.DeltaTime);
            if (burns[i].IsBurntOut)
            {
                damageApplicators.RemoveAt(i);
                continue;
            }

            damage += burns[i].DamageToApplyPerSecond;
            fullDamage += burns[i].OriginalDamageToApplyPerSecond;
        }

        updateBurnEffect(fullDamage > 0 ? damage / fullDamage : 0);
        BurningParticleSystemController?.hideLike(getComponent<MaterialGroupStencilValueController>());
        if (damageApplicators.Count == 0) Enabled = false;

        // Last, as it may kill and release the unit.
        if (damage > 0)
            AttackableTarget!.applyDamage(damage * TimeManager.DeltaTime, applyCreditsIfKilled: true, showHealthBar: false);
    }

    /// <summary>Takes the effect from the pool and starts it.</summary>
    protected abstract void createBurnEffectVisualisation();

    /// <summary>At 0 the burn has ended.</summary>
    protected abstract void updateBurnEffect(float fractionOfFullBurnEffect);

    private int indexOf(Weapon? weapon)
    {
        for (var i = 0; i < damageApplicators.Count; i++)
            if (damageApplicators[i].Weapon == weapon) return i;
        return -1;
    }
}
