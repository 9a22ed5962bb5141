/*
 * Turns an impact into a blast that lasts a few physics steps. onImpact shows the effect, sizes
 * the sphere and switches it on; onDamageVolumeEnter then hurts whoever is found inside, by
 * distance. onPhysicsStep takes the sphere out of collisions, switches it off a step later and has
 * the projectile released once effect and sound are over. Projectiles are used again, so onRelease
 * has to undo what a blast changed, even one that is cut short.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Explodes where it lands, and hurts the less the farther away somebody is. Who is near is told by a sphere on a child, which
/// is active only while the projectile explodes.
/// </summary>
public class ExplosiveProjectile : Projectile, IDamageVolumeInflictor, IStencilMaskable
{
    private const float MinimumBlastFraction = 0.2f;
    private const float HideHealthBarDelay = 1;

    /// <summary>
    /// Scratch lists shared by all projectiles, to spare a new list for each impact. showImpact
    /// empties them right after use, so they hold on to no effect.
    /// </summary>
    private static readonly List<ParticleSystemSpeedController> speedControllers = [];
    private static readonly List<IParentWeaponRequired> partsWithWeapon = [];

    /// <summary>Carries an <see cref="ImpactEffect"/>.</summary>
    public Template? impactEffectTemplate;

    /// <summary>Shown on those whom the blast doesn't kill.</summary>
    public TemplateDesc<EffectBundle>? hitEffectTemplate;

    /// <summary>Spreads the damage over so many seconds.</summary>
    public Optional<float> periodToApplyDamage;

    /// <summary>Found among the children if nothing is set.</summary>
    public SphereCollider? damageTriggerVolume;

    /// <summary>Research that lets the weapon reach farther widens the blast as well.</summary>
    public bool doesRangeUpgradeApplyToBlastRadius;

    private MaterialGroupStencilValueController materialGroupStencilValueController = null!;
    private SceneObject? impactEffectInstance;
    /// <summary>
    /// Read once and kept, since onImpact overwrites the radius of the collider itself.
    /// </summary>
    private float? originalDamageVolumeRadius;
    private int triggerVolumeOriginalLayer;
    private float durationOfImpactEffect;
    private BlastPhase phase;

    // Each takes one physics step. Counted here, not in a routine, since a routine costs garbage.
    private enum BlastPhase
    {
        None,
        Begun,
        Striking,
        Leaving,
    }

    /// <summary>For drawing the projectile and its impact as what is around it.</summary>
    public RendererGroupController RendererGroupController { get; private set; } = null!;

    /// <summary>Without any upgrade.</summary>
    public float OriginalDamageVolumeRadius => originalDamageVolumeRadius ??= DamageTriggerVolume.Radius;

    protected SphereCollider DamageTriggerVolume => damageTriggerVolume ??= findDamageVolume();

    /// <summary>Until the release; the impact is masked likewise.</summary>
    public void setStencilValue(int stencilValue) => materialGroupStencilValueController.overrideStencilValue(stencilValue);

    public virtual void onDamageVolumeEnter(Collider other)
    {
        if (findVictim(other) is not { } target) return;
        // Signed off again by onDamageVolumeExit, which is why the blast needs a step for leaving.
        target.Attackers.onAttackStart(ParentWeapon!.FiringUnit!, doShowHealthBar: false);
        // Along the ground: what bursts on a body is no farther away from it than what bursts at its feet.
        var way = SceneManager.Instance.getProjectionOnToGroundPlane(Position - target.Position);
        var damage = getDamageAtDistance(target, way.Length());
        // Worked out before the damage is applied, as Health may be lower afterwards.
        var survives = damage < target.Health;
        if (periodToApplyDamage.HasValue)
            target.applyDamage(damage, weaponApplyingDamage: null, periodToApplyDamage.Value, doShowHealthBar: survives);
        else
            target.applyDamage(damage, applyCreditsIfKilled: true, showHealthBar: survives);
        if (survives && hitEffectTemplate is { } effect) target.showHit(effect);
    }

    /// <summary>
    /// CanBeAttacked isn't asked either: a target that died inside must still have its attack
    /// ended.
    /// </summary>
    public virtual void onDamageVolumeExit(Collider other)
    {
        // Not asked for its layer, as the dead have left theirs.
        if (other.getComponent<AttackableTarget>() is { } target && isMeant(target)) target.Attackers.onAttackEnd(HideHealthBarDelay);
    }

    /// <summary>
    /// The sphere stays active but touches nobody any more, so that those inside are told as
    /// leaving. Switching it off at once would tell nobody.
    /// </summary>
    public void stopTriggering() => DamageTriggerVolume.SceneObject.Layer = GlobalLayers.noCollision;

    public override void onLoadFromCacheComplete()
    {
        base.onLoadFromCacheComplete();
        // The last blast switched the renderers off, and the projectile would otherwise fly
        // unseen.
        RendererGroupController.resetRenderersEnabledStatus();
    }

    public override void onRelease()
    {
        base.onRelease();
        // A release may come in the middle of a blast; without this the next flight would start
        // with its phase and an active sphere.
        endBlast();
        DamageTriggerVolume.SceneObject.Layer = triggerVolumeOriginalLayer;
        // Finds something only if the effect still waits for its routine; an effect released by
        // time has been forgotten already.
        releaseImpactEffect();
    }

    protected override void onCreated()
    {
        base.onCreated();
        _ = OriginalDamageVolumeRadius;
        triggerVolumeOriginalLayer = DamageTriggerVolume.SceneObject.Layer;
        RendererGroupController = SceneObject.getOrCreateComponent<RendererGroupController>();
        materialGroupStencilValueController = SceneObject.getOrCreateComponent<MaterialGroupStencilValueController>();
    }

    /// <summary>As belonging to such ground, until the release.</summary>
    protected void showAs(RenderChangeArea? area)
    {
        if (area is null) return;
        if (area.StencilValue is { } value) setStencilValue(value);
        RendererGroupController.overrideRenderLayers(area.RenderLayerDesc, automaticallyRestoreLayersOnRelease: true);
    }

    /// <summary>Whom the volume may hurt.</summary>
    protected AttackableTarget? findVictim(Collider other)
    {
        // A projectile on its way into the cache may still be told of contacts, and must hurt
        // nobody then.
        if (IsInCacheOrIsBeingPreparedForCached || other.SceneObject.Layer != GlobalLayers.enemyUnit) return null;
        return other.getComponent<AttackableTarget>() is { CanBeAttacked: true } target && isMeant(target) ? target : null;
    }

    protected float getDamageAtDistance(AttackableTarget target, float distance)
    {
        // With a radius of 5, a distance of 2 gives 0.6 of the damage. A distance of 4.5 gives
        // 0.1, which is raised to 0.2. So is the negative fraction of a target whose edge is in
        // the sphere while its position lies beyond the radius.
        var fraction = 1 - distance / DamageTriggerVolume.Radius;
        return MathF.Max(fraction, MinimumBlastFraction) * ParentWeapon!.getDamageToApply(target);
    }

    protected override void onImpact()
    {
        base.onImpact();
        var rangeBoost = doesRangeUpgradeApplyToBlastRadius ? ParentWeapon!.RangeUpgradeBoostMultiplier : 1;
        // The longer of the two counts: an effect of 1.5 seconds with a clip of 2.2 keeps the
        // projectile for 2.2, so its sound isn't cut off. With neither it is 0.
        durationOfImpactEffect = MathF.Max(showImpact(rangeBoost), impactAudioClipList?.getMaxClipLength() ?? 0);
        // From the original radius each time, so boosts don't pile up when the projectile is used
        // again: 4 at a boost of 1.25 is 5 on every impact.
        DamageTriggerVolume.Radius = OriginalDamageVolumeRadius * rangeBoost;
        DamageTriggerVolume.SceneObject.Active = true;
        phase = BlastPhase.Begun;
        releaseImpactEffectWhenOver();
    }

    protected override void onPhysicsStep()
    {
        // The first step after the impact only lets the sphere touch those inside, the second ends
        // the contacts, the third switches the sphere off and starts the timed release. In flight
        // the phase is None and nothing happens.
        switch (phase)
        {
            case BlastPhase.Begun:
                phase = BlastPhase.Striking;
                break;
            case BlastPhase.Striking:
                phase = BlastPhase.Leaving;
                stopTriggering();
                break;
            case BlastPhase.Leaving:
                endBlast();
                // The projectile itself stays until the effect is over, so it has to be hidden.
                RendererGroupController.disableAllRenderers();
                ResourceManager.Instance.release(SceneObject, durationOfImpactEffect);
                break;
        }
    }

    /// <summary>
    /// Asks the mask that the target keeps, not the layer of its object, so that it also holds on
    /// exit for the dead.
    /// </summary>
    private bool isMeant(AttackableTarget target) =>
        target.LayerMask == Layers.mask(GlobalLayers.enemyUnit) && ParentWeapon!.isMeantFor(target);

    private SphereCollider findDamageVolume()
    {
        var spheres = new List<SphereCollider>();
        // The sphere is inactive except in a blast, so a search of active children alone would
        // miss it.
        SceneObject.getComponentsInChildren(spheres, includeInactive: true);
        return spheres.FindLast(sphere => sphere.SceneObject.Layer == GlobalLayers.damageVolume)
            ?? throw new InvalidOperationException($"The projectile [{Name}] has no damage volume");
    }

    private void endBlast()
    {
        phase = BlastPhase.None;
        DamageTriggerVolume.SceneObject.Active = false;
    }

    /// <returns>Seconds that the effect lasts.</returns>
    private float showImpact(float rangeBoost)
    {
        if (impactEffectTemplate is null) return 0;
        impactEffectInstance = ResourceManager.Instance.loadInstance(impactEffectTemplate, Position, SceneManager.Instance.BaseRotation);
        var impact = impactEffectInstance.getRequiredComponent<ImpactEffect>();
        if (RendererGroupController.CurrentRenderDescOverride is { } change) impact.changeRenderLayerUntilReleased(change);
        if (materialGroupStencilValueController.CurrentStencilValueOverride is { } stencilValue) impact.setStencilValue(stencilValue);
        impact.onImpact();

        impactEffectInstance.getComponentsInChildren(partsWithWeapon, includeInactive: false);
        // Parts such as RadioactiveArea need the weapon as soon as an enemy enters them, so it is
        // set right after the effect is loaded, before physics goes on.
        foreach (var part in partsWithWeapon) part.ParentWeapon = ParentWeapon;
        partsWithWeapon.Clear();

        // Faster particles fly farther in the same time, so the picture widens along with the
        // sphere.
        if (rangeBoost != 1)
        {
            impactEffectInstance.getComponentsInChildren(speedControllers, includeInactive: false);
            foreach (var controller in speedControllers) controller.boostStartSpeed(rangeBoost);
            speedControllers.Clear();
        }

        return impact.Duration;
    }

    private void releaseImpactEffectWhenOver()
    {
        if (impactEffectInstance is not { } effect) return;
        // An effect that does damage itself can't just be released by time: it must first let go
        // of those inside, which the routine sees to. Any other is handed over with its delay and
        // forgotten here, so that onRelease doesn't release it a second time.
        if (effect.getComponent<IDamageVolumeInflictor>() is { } inflictor)
        {
            startRoutine(releaseImpactEffectAfterItsDamage(inflictor));
            return;
        }

        ResourceManager.Instance.release(effect, durationOfImpactEffect);
        impactEffectInstance = null;
    }

    private IEnumerator<Wait?> releaseImpactEffectAfterItsDamage(IDamageVolumeInflictor inflictor)
    {
        // Even an effect of no length gets one physics step, in which its volume can find
        // somebody.
        yield return durationOfImpactEffect > Time.PhysicsStep
            ? Yielders.getWaitScaled(durationOfImpactEffect)
            : Yielders.FixedStep;
        inflictor.stopTriggering();
        // One step in which the exits are told, before the effect is gone.
        yield return Yielders.FixedStep;
        releaseImpactEffect();
    }

    private void releaseImpactEffect()
    {
        if (impactEffectInstance is { } effect) ResourceManager.Instance.release(effect);
        impactEffectInstance = null;
    }
}
