/*
 * Works out a flight time from distance, angle and gravity, asks the target where it will be after
 * that time, and throws a BallisticExplosive at the ground there. TowerShellAttackingState passes
 * its shots to fire. FiringUnit must be set by then, since the barrel's end follows its snapped
 * angle. The muzzle flash is a single instance, made at the first visible shot and moved for later
 * ones.
 */
using System.Numerics;

namespace Redoubt;

/// <summary>Throws shells in a high arc at where its target will be.</summary>
public sealed class ShellLauncher : TimeDrivenWeapon<TowerShellAttackingState>
{
    public Template ShellTemplate { get; set; } = null!;

    /// <summary>Degrees above the ground.</summary>
    public float FiringAngle { get; set; } = 48;

    /// <summary>Shown at the barrel.</summary>
    public Template? MuzzleFlash { get; set; }

    private ParticleSystemController? flash;

    private Vector3 BarrelEnd =>
        Position + SceneManager.getLookVectorFromAngleAroundYAxis(FiringUnit!.SnappedAngleAroundYAxis) * BarrelLength;

    public override float getSecondsToFireAheadOfTarget(Vector3 targetPosition)
    {
        var distance = Vector3.Distance(Position, targetPosition);
        // Flight time of a throw over level ground: 10 units at 45 degrees under a gravity of 5
        // take sqrt(2 * 10 * 1 / 5) = 2 seconds. The angle must lie between 0 and 90, where the
        // tangent is positive.
        return MathF.Sqrt(2 * distance * MathF.Tan(float.DegreesToRadians(FiringAngle)) / SceneManager.Gravity);
    }

    public void fire(AttackableTarget target)
    {
        var start = BarrelEnd;
        playFireAudioClip(loopClip: false, 0);
        if (FiringUnit!.IsVisible) showFlash(start);
        var end = target.getPredictedAttackablePosition(getSecondsToFireAheadOfTarget(target.Position), UseTargetPredictedPositionOffset);
        var shell = ResourceManager.loadInstance(ShellTemplate, start).getRequiredComponent<BallisticExplosive>();
        shell.ParentWeapon = this;
        shell.fire(start, SceneManager.getClosestPointOnGround(end), FiringAngle);
    }

    private void showFlash(Vector3 position)
    {
        if (MuzzleFlash is null) return;
        flash ??= ResourceManager.loadInstance(MuzzleFlash, Transform).getRequiredComponent<ParticleSystemController>();
        flash.Position = position;
        flash.Rotation = FiringUnit!.SnappedRotation * SceneManager.BaseRotation;
        flash.play();
    }
}
