using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>A flash at one of the two barrels, rounds on their way, and now and then a splash where they hit.</summary>
internal sealed class GunShotEffect : WeaponFiringEffect
{
    /// <summary>For the flash to fade.</summary>
    private const float VisibleTime = 0.3f;

    /// <summary>From the middle of the gun.</summary>
    private const float BarrelOffset = 0.1f;

    /// <summary>Else the target drowns in blood and light.</summary>
    private const float SplashProbability = 0.5f;

    private ParticleSystemController flash = null!;

    /// <summary>The picture's barrels count, so the start is only where the weapon thinks they are.</summary>
    public override void apply(Vector3 startPosition, Vector3 targetPosition, Weapon firingWeapon)
    {
        var unit = firingWeapon.FiringUnit!;
        var random = GameRandom.Looks;
        var barrel = new Vector3(random.Next(2) == 0 ? BarrelOffset : -BarrelOffset, 0, firingWeapon.BarrelLength);
        var muzzle = firingWeapon.Position + BattleGround.offset(barrel, unit.SnappedAngleAroundYAxis);
        Position = muzzle - Vector3.UnitZ * 0.1f;
        Rotation = unit.SnappedRotation * BattleGround.Rotation;
        flash.play();

        var end = targetPosition + new Vector3(random.NextSingle() * 0.3f - 0.15f, random.NextSingle() * 0.2f - 0.1f, 0);
        ResourceManager.loadInstance(BattleEffects.Tracer, muzzle).getComponent<TracerFireEffect>()!.apply(muzzle, end, firingWeapon);
        if (random.NextSingle() < SplashProbability)
            ResourceManager.loadInstance(BattleEffects.BulletHitsFlesh, end - Vector3.UnitZ * 0.3f).getComponent<ParticleEffect>()!.apply(null);
        ResourceManager.release(SceneObject, VisibleTime);
    }

    protected override void onCreated()
    {
        base.onCreated();
        flash = getRequiredComponent<ParticleSystemController>();
    }
}
