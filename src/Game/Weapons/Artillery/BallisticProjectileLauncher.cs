using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Throws projectiles in a high arc over everything, at a place or at where its target will be when they land. The barrel
/// begins at the launcher and is raised by the launch angle.
/// </summary>
public sealed class BallisticProjectileLauncher : TimeDrivenWeapon
{
    /// <summary>A place with something so close above it is covered.</summary>
    private const float FreeHeightAboveTarget = 10;

    private readonly List<ShotToCome> salvo = [];
    private float? projectileBlastRadius;
    private ParticleSystemController? flash;

    private readonly record struct ShotToCome(float Time, int Barrel, Vector3 Location, AttackableTargetDesc? Target);

    /// <summary>Carries a <see cref="Projectile"/>.</summary>
    public Template ProjectileTemplate { get; set; } = null!;

    /// <summary>Each firing is a salvo of all barrels. They begin where the given transforms are.</summary>
    public MultiShot? MultiShot { get; set; }

    /// <summary>Degrees above the way to the target.</summary>
    public float LaunchAngle { get; set; } = 60;

    /// <summary>Shown at the end of the barrel.</summary>
    public Template? MuzzleFlash { get; set; }

    public float ProjectileBlastRadius =>
        projectileBlastRadius ??= ProjectileTemplate.read<BallisticExplosive>()!.OriginalDamageVolumeRadius;

    public override bool IsLineOfSightRequiredToHitTarget => false;

    public override int MultipleShotDamageMultiplier => MultiShot?.NumberOfShots ?? 1;

    /// <summary>Seconds from the shot until it lands at the location.</summary>
    public float getProjectileFlightTime(Vector3 targetLocation)
    {
        var end = SceneManager.Instance.getClosestPointOnGround(targetLocation);
        return FlightProperties.calculate(SceneManager.Instance, getBarrelEnd(Position, end), end, LaunchAngle).FlightTime;
    }

    public override float getSecondsToFireAheadOfTarget(Vector3 targetPosition) =>
        ShouldFireAheadOfTarget ? FireAheadOfTargetInSeconds : getProjectileFlightTime(targetPosition);

    public override bool canTargetBeHit(AttackableTarget target) => !target.IsInArtilleryExclusionZone;

    public override bool canTargetPositionBeHit(Vector3 position, float rangeBoostFraction)
    {
        if (!isPositionInAttackRange(position, rangeBoostFraction)) return false;
        var up = SceneManager.Instance.BaseUpVector;
        return !Physics.rayCast(
            position + up * FreeHeightAboveTarget, -up, FreeHeightAboveTarget, Layers.mask(GlobalLayers.obstruction), out _);
    }

    public void fire(AttackableTarget target)
    {
        for (var barrel = 0; barrel < MultipleShotDamageMultiplier; barrel++) fire(barrel, target.Position, new(target));
    }

    public void fire(Vector3 attackLocation) => fire(attackLocation, attackLocation);

    /// <summary>With several barrels the shots alternate between the locations, beginning with the second one.</summary>
    public void fire(Vector3 shot1AttackLocation, Vector3 shot2AttackLocation)
    {
        if (MultiShot is null)
        {
            fire(0, shot1AttackLocation, null);
            return;
        }

        for (var barrel = 0; barrel < MultiShot.NumberOfShots; barrel++)
            fire(barrel, barrel % 2 == 1 ? shot1AttackLocation : shot2AttackLocation, null);
    }

    /// <summary>Brings the barrels to where the tower's picture shows them.</summary>
    public override void onAttackSequenceStart(AttackableTarget? target, Vector3 attackPosition) => Rotation = Rotations.look(
        SceneManager.Instance.getLookVectorFromAngleAroundYAxis(FiringUnit!.SnappedAngleAroundYAxis), SceneManager.Instance.BaseUpVector);

    public override void onFiringUnitRelease()
    {
        base.onFiringUnitRelease();
        salvo.Clear();
    }

    protected override AttackingTargetState createAttack(UnitStateManager states) => states.getStateInstance<BallisticProjectileAttackingState>();

    protected override void onFrame()
    {
        while (salvo.Count > 0 && salvo[0].Time <= TimeManager.TimeSinceLevelLoaded)
        {
            var shot = salvo[0];
            salvo.RemoveAt(0);
            fire(shot);
        }
    }

    protected override void onDisabled() => salvo.Clear();

    /// <summary>At once, or when it is the barrel's turn.</summary>
    private void fire(int barrel, Vector3 location, AttackableTargetDesc? target)
    {
        var delay = barrel * (MultiShot?.TimeBetweenShots ?? 0);
        var shot = new ShotToCome(TimeManager.TimeSinceLevelLoaded + delay, barrel, location, target);
        if (delay > 0) salvo.Add(shot);
        else fire(shot);
    }

    private void fire(ShotToCome shot)
    {
        var barrelStart = MultiShot?.BarrelEndTransforms[shot.Barrel].Position ?? Position;
        var aim = shot.Location;
        // Whoever has died since the salvo began is shot at where he was.
        if (shot.Target is { HasGenerationChanged: false, AttackableTarget: { CanBeAttacked: true } target })
        {
            var secondsAhead = getSecondsToFireAheadOfTarget(target.AttackPosition);
            aim = target.getPredictedAttackablePosition(secondsAhead);
        }

        var impact = SceneManager.Instance.getClosestPointOnGround(aim);
        var start = getBarrelEnd(barrelStart, impact);
        playFireAudioClip(loopClip: false, 0);
        if (FiringUnit!.IsVisible) showFlash(start, start - barrelStart);
        var projectile = ResourceManager.Instance.loadInstance(ProjectileTemplate, start).getRequiredComponent<Projectile>();
        projectile.ParentWeapon = this;
        (projectile as BallisticExplosive)?.applyRenderChangeForImpactArea(impact);
        projectile.fire(start, impact, LaunchAngle);
    }

    private Vector3 getBarrelEnd(Vector3 barrelStart, Vector3 aim)
    {
        var way = Vector3.Normalize(aim - barrelStart);
        var side = Vector3.Normalize(Vector3.Cross(way, SceneManager.Instance.BaseUpVector));
        var raised = Quaternion.CreateFromAxisAngle(side, float.DegreesToRadians(LaunchAngle));
        return barrelStart + Vector3.Transform(way, raised) * BarrelLength;
    }

    private void showFlash(Vector3 position, Vector3 direction)
    {
        if (MuzzleFlash is null) return;
        flash ??= ResourceManager.Instance.loadInstance(MuzzleFlash, Transform).getRequiredComponent<ParticleSystemController>();
        flash.Position = position;
        flash.Rotation = Rotations.look(direction, SceneManager.Instance.BaseUpVector);
        flash.play();
    }
}
