/*
 * Takes each shot through two timed stages: fire puts it into a list, and advance, called from
 * onFrame, lets it leave the barrel once the fire delay is over and lands it once its flight is
 * over. The end point and those hurt on the way are settled at launch, the damage on arrival.
 * Shots that have landed go to a stack for reuse, as do those that forgetShots drops when the gun
 * is disabled or its firing unit is released.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>The machine gun of a tower.</summary>
public sealed class TowerGun : Gun
{
    /// <summary>
    /// The size of the shared hit buffer, and so the most hits that one shot can take in.
    /// </summary>
    private const int MostHits = 50;
    private const float SideDamageFraction = 0.5f;
    private const float ThinnestLine = 0.01f;

    /// <summary>Seconds for which a shot's particles still feel whom it has hurt on its way.</summary>
    private const float AttractionAfterImpact = 0.5f;

    /// <summary>
    /// Shared by all tower guns, so its content counts only within one call of findSideTargets.
    /// </summary>
    private static readonly RayHit[] raycastHitsTemp = new RayHit[MostHits];

    /// <summary>What a shot looks like from the barrel to its end.</summary>
    public TemplateDesc<WeaponFiringEffect>? weaponFiringEffectTemplate;

    /// <summary>The barrel points where the tower's picture does, instead of straight at the target.</summary>
    public bool alignWeaponWithAnimationAngle;

    /// <summary>Seconds from the trigger to the shot.</summary>
    public float fireDelay;

    /// <summary>Also hurts who is in the way, by half.</summary>
    public DamageAlongLineOfSight? damageAlongLineOfSight;

    /// <summary>Leaves the barrel with each shot; what it does to whom it meets is its own affair.</summary>
    public ParticleSystem? pellets;

    public int pelletsPerShot;

    private readonly List<GunShot> shots = [];
    private readonly Stack<GunShot> unusedShots = [];

    /// <summary>Something leaves the barrel that is seen to fly: from where, and to where.</summary>
    public Callback<Vector3, Vector3> OnProjectileLaunchCallback { get; } = new();

    /// <summary>
    /// Invoked when a GunProjectile ends its flight, just before the damage is dealt.
    /// </summary>
    public Callback OnProjectileImpactCallback { get; } = new();

    public override int MultipleShotDamageMultiplier => 1 + pelletsPerShot;

    private Vector3 BarrelEnd => Position + Transform.Forward * BarrelLength;

    public override float getSecondsToFireAheadOfTarget(Vector3 targetPosition)
    {
        var authored = base.getSecondsToFireAheadOfTarget(targetPosition);
        // An authored time other than 0 wins. Otherwise it is distance over speed: 30 units at 60
        // a second take 0.5 seconds. A speed of 0 must not get as far as the division.
        return authored != 0 || ProjectileSpeed == 0 ? authored : Vector3.Distance(BarrelEnd, targetPosition) / ProjectileSpeed;
    }

    public void fire(AttackableTarget targetToAttack)
    {
        var shot = unusedShots.TryPop(out var unused) ? unused : new();
        shot.Target = new(targetToAttack);
        shot.NextTime = TimeManager.TimeSinceLevelLoaded + fireDelay;
        shots.Add(shot);
        // Without a delay the shot leaves within this call, and if its flight takes no time
        // either, the damage is dealt before fire returns.
        if (fireDelay <= 0) advance(shot);
    }

    public override void onFiringUnitRelease()
    {
        base.onFiringUnitRelease();
        forgetShots();
    }

    protected override AttackingTargetState createAttack(UnitStateManager states) => states.getStateInstance<TowerGunAttackingState>();

    protected override void onFrame()
    {
        // Backwards, as those that arrive leave the list.
        for (var i = shots.Count - 1; i >= 0; i--) advance(shots[i]);
    }

    protected override void onDisabled() => forgetShots();

    private void advance(GunShot shot)
    {
        var now = TimeManager.TimeSinceLevelLoaded;
        if (!shot.HasLeftBarrel)
        {
            if (now < shot.NextTime) return;
            launch(shot);
        }

        // A launch has just moved NextTime on to the arrival. With a flight time of 0 that is now,
        // so the shot lands in the same call.
        if (now < shot.NextTime)
        {
            // The share of the flight that is left falls from 1 to 0, hence the way from End back
            // to Start: with 0.2 of 0.5 seconds left it is 0.4, and the visual has covered 60% of
            // its way.
            shot.Visual?.Position = Vector3.Lerp(shot.End, shot.Start, (shot.NextTime - now) / shot.FlightTime);
            return;
        }

        // Off the list first, so that a forgetShots set off by the damage cannot recycle the shot
        // a second time. Recycling comes last, as it clears the visual and the targets that the
        // calls before it need.
        shots.Remove(shot);
        endVisual(shot);
        applyDamage(shot);
        recycle(shot);
    }

    private void launch(GunShot shot)
    {
        shot.HasLeftBarrel = true;
        var target = shot.Target.AttackableTarget;
        // The flight time depends on where the target will be, so it is estimated twice: 0.5
        // seconds to where it stands now may become 0.6 to where it will be by then, and End is
        // its place after 0.6.
        var firstGuess = target.getPredictedAttackablePosition(
            getSecondsToFireAheadOfTarget(target.Position));
        shot.FlightTime = getSecondsToFireAheadOfTarget(firstGuess);
        shot.NextTime = TimeManager.TimeSinceLevelLoaded + shot.FlightTime;
        shot.End = target.getPredictedAttackablePosition(shot.FlightTime);
        var lookPosition = alignWeaponWithAnimationAngle ? calculatedPositionAtSnappedRotationAngle(shot.End) : shot.End;
        // The gun turns before Start is read, as BarrelEnd follows the rotation. A snapped angle
        // changes where the barrel points, but the shot still goes to End.
        Rotation = Rotations.look(lookPosition - Position, SceneManager.Instance.BaseUpVector);
        shot.Start = BarrelEnd;
        for (var i = 0; i < numberOfFireRepetitions; i++) playFireAudioClip(loopClip: false, i == 0 ? 0 : delayBetweenFireRepetitions);
        pellets?.emit(pelletsPerShot);
        // Has to come before findSideTargets, which places attractors only for a shot that has a
        // visual.
        show(shot, target);
        findSideTargets(shot);
    }

    /// <summary>Nothing when neither end is in view.</summary>
    private void show(GunShot shot, AttackableTarget target)
    {
        if (!FiringUnit!.IsVisible && !target.IsVisibleToCamera) return;
        if (weaponFiringEffectTemplate is { Template: not null } effect)
            ResourceManager.Instance.loadInstance(effect, shot.Start)?.apply(shot.Start, shot.End, this);
        if (shot.FlightTime == 0 || ProjectileVisualisationTemplate is null) return;
        var visual = ResourceManager.Instance.loadInstance(ProjectileVisualisationTemplate, shot.Start).getRequiredComponent<CompRefEnhancedBehaviour>();
        shot.Visual = visual;
        if (visual is not GunProjectile projectile) return;
        projectile.Rotation = Rotations.look(shot.End - shot.Start, SceneManager.Instance.BaseUpVector);
        projectile.onLaunch();
        OnProjectileLaunchCallback.invoke(shot.Start, shot.End);
    }

    private void findSideTargets(GunShot shot)
    {
        if (damageAlongLineOfSight is not { Radius: var radius, ParticleAttractorTemplate: var attractor }) return;
        var way = shot.End - shot.Start;
        // The front of the sphere runs ahead of its centre by the radius, so a way of 10 with a
        // radius of 0.5 is swept for 9.5 and ends at the target.
        var length = way.Length() - radius;
        var layers = Layers.mask(GlobalLayers.enemyUnit);
        var count = radius < ThinnestLine
            ? Physics.rayCastAll(shot.Start, way, length, layers, raycastHitsTemp)
            : Physics.sphereCastAll(shot.Start, radius, way, length, layers, raycastHitsTemp);
        var hits = raycastHitsTemp.AsSpan(0, count);
        foreach (var hit in hits)
        {
            // The main target is left out, as it takes the full damage in applyDamage.
            if (hit.SceneObject.getComponent<AttackableTarget>() is not { } target || target == shot.Target.AttackableTarget) continue;
            shot.SideTargets.Add(new(target));
            if (attractor is null || shot.Visual is null) continue;
            ResourceManager.Instance.release(ResourceManager.Instance.loadInstance(attractor, target.AttackPosition), shot.FlightTime + AttractionAfterImpact);
        }

        // Else they would keep a battlefield in memory that was left long ago.
        hits.Clear();
    }

    private void applyDamage(GunShot shot)
    {
        foreach (var side in shot.SideTargets)
        {
            // Time has passed since the launch; a target whose generation has changed meanwhile is
            // no longer the one that was noted.
            if (side.HasGenerationChanged) continue;
            var target = side.AttackableTarget;
            target.Attackers.onAttackStart(FiringUnit!, doShowHealthBar: true);
            target.applyDamage(getDamageToApply(target) * SideDamageFraction, this, applyCreditsIfKilled: true, doShowHealthBar: false);
            target.Attackers.onAttackEnd(hideHealthBarDelay: 1);
        }

        // Checked after the side targets, so that they are hurt even when the main target is gone.
        if (shot.Target.HasGenerationChanged) return;
        var main = shot.Target.AttackableTarget;
        main.OnRoundHitCallback.invoke();
        main.applyDamage(getDamageToApply(main), this, applyCreditsIfKilled: true, doShowHealthBar: false);
    }

    private void endVisual(GunShot shot)
    {
        if (shot.Visual is not { } visual) return;
        visual.Position = shot.End;
        // A GunProjectile releases itself after a delay in onImpact; anything else has to be
        // released here, at once.
        if (visual is not GunProjectile projectile)
        {
            ResourceManager.Instance.release(visual.SceneObject);
            return;
        }

        projectile.onImpact();
        OnProjectileImpactCallback.invoke();
    }

    private void forgetShots()
    {
        foreach (var shot in shots)
        {
            if (shot.Visual is { } visual) ResourceManager.IfPresent?.release(visual.SceneObject);
            recycle(shot);
        }

        shots.Clear();
    }

    private void recycle(GunShot shot)
    {
        // The times and the two ends keep their old values, which fire and launch overwrite before
        // they are read again.
        shot.clear();
        unusedShots.Push(shot);
    }
}
