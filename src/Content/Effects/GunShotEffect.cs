using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>A short burst: the two barrels flash in turns and send their rounds off, and some splash where they hit.</summary>
internal sealed class GunShotEffect : WeaponFiringEffect
{
    private const int Rounds = 3;
    private const float SecondsBetweenRounds = 0.08f;

    /// <summary>For the last flash to fade.</summary>
    private const float VisibleTime = 0.45f;

    /// <summary>From the middle of the gun.</summary>
    private const float BarrelOffset = 0.1f;

    private ParticleSystemController flash = null!;
    private Weapon weapon = null!;
    private Vector3 middle;
    private Vector3 barrel;
    private Vector3 end;
    private float startTime;
    private int roundsFired = Rounds;

    /// <summary>The barrels of the picture count, so the start is only where the weapon thinks they are.</summary>
    public override void apply(Vector3 startPosition, Vector3 targetPosition, Weapon firingWeapon)
    {
        weapon = firingWeapon;
        var unit = weapon.FiringUnit!;
        middle = weapon.Position + BattleGround.offset(new(0, 0, weapon.BarrelLength), unit.SnappedAngleAroundYAxis);
        barrel = BattleGround.offset(new(BarrelOffset, 0, 0), unit.SnappedAngleAroundYAxis);
        Rotation = unit.SnappedRotation * BattleGround.Rotation;
        end = targetPosition;
        startTime = TimeManager.TimeSinceLevelLoaded;
        roundsFired = 0;
        fireRound();
        ResourceManager.Instance.release(SceneObject, VisibleTime);
    }

    protected override void onCreated()
    {
        base.onCreated();
        flash = getRequiredComponent<ParticleSystemController>();
    }

    protected override void onFrame()
    {
        if (roundsFired < Rounds && TimeManager.TimeSinceLevelLoaded >= startTime + roundsFired * SecondsBetweenRounds) fireRound();
    }

    private void fireRound()
    {
        var muzzle = ++roundsFired % 2 == 0 ? middle - barrel : middle + barrel;
        Position = muzzle - Vector3.UnitZ * 0.1f;
        flash.play();
        var random = GameRandom.Looks;
        var hit = end + new Vector3(random.NextSingle() * 0.3f - 0.15f, random.NextSingle() * 0.2f - 0.1f, 0);
        ResourceManager.Instance.loadInstance(BattleEffects.Tracer, muzzle).getComponent<TracerFireEffect>()!.apply(muzzle, hit, weapon);
        // The first one hurts already; a splash for each would drown the target in blood and light.
        if (roundsFired == 1)
            ResourceManager.Instance.loadInstance(BattleEffects.BulletHitsFlesh, hit - Vector3.UnitZ * 0.3f).getComponent<ParticleEffect>()!.apply(null);
    }
}
