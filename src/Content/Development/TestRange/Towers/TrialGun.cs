using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>A turret's weapon: either its shots hit at once, or it throws shells at where the target will be.</summary>
internal sealed class TrialGun : Weapon<TrialFiringState>
{
    private const float ThrowAngle = 48;

    /// <summary>Not every bullet is seen to hit, else the target drowns in blood and light.</summary>
    private const int ShotsPerSplash = 3;

    private ParticleSystemController? flash;
    private int shots;

    /// <summary>Seconds from shot to shot.</summary>
    public float Cycle { get; set; } = 1;

    /// <summary>Shots in a row, with a rest after them; 0 for an even fire. It changes nothing in how many there are in all.</summary>
    public int Burst { get; set; }

    /// <summary>How long one shot is seen on the gun.</summary>
    public float FiringTime { get; set; } = 0.12f;

    /// <summary>To the unit's right, up and front.</summary>
    public Vector3 Muzzle { get; set; }

    public Template? Shell { get; set; }

    /// <summary>How far from its impact a shell hurts.</summary>
    public float Reach { get; set; }

    public override float? RateOfFire => 1 / Cycle;

    public float SecondsToNextShot
    {
        get
        {
            if (Burst == 0) return Cycle;
            const float haste = 0.7f;
            return shots % Burst == 0 ? Cycle * (Burst - haste * (Burst - 1)) : Cycle * haste;
        }
    }

    public Vector3 getAimingPoint(AttackableTarget target) =>
        Shell is null ? target.AttackPosition : target.getPredictedAttackablePosition(getFlightTime(target), false);

    public void fire(AttackableTarget target)
    {
        playFireAudioClip(loopClip: false, 0);
        // Two barrels take turns.
        var barrel = ++shots % 2 == 0 ? Muzzle : Muzzle with { X = -Muzzle.X };
        var muzzle = FiringUnit!.Position + BattleGround.offset(barrel, FiringUnit.SnappedAngleAroundYAxis);
        if (FiringUnit.IsVisible) flashAt(muzzle);
        if (Shell is not null)
        {
            var shell = ResourceManager.loadInstance(Shell, muzzle).getComponent<TrialShell>()!;
            shell.ParentWeapon = this;
            shell.Radius = Reach;
            shell.fire(muzzle, SceneManager.getClosestPointOnGround(getAimingPoint(target)), ThrowAngle);
            return;
        }

        if (FiringUnit.IsVisible || target.IsVisibleToCamera)
        {
            var aim = target.AttackPosition + scatter();
            ResourceManager.loadInstance(BattleEffects.Tracer, muzzle).getComponent<TracerFireEffect>()!.apply(muzzle, aim, this);
            if (shots % ShotsPerSplash == 0)
                TrialEffects.showHit(ResourceManager, BattleEffects.BulletHitsFlesh, aim - Vector3.UnitZ * 0.3f);
        }

        target.applyDamage(getDamageToApply(target), this, applyCreditsIfKilled: true, doShowHealthBar: true);
    }

    private static Vector3 scatter()
    {
        var random = GameRandom.Looks;
        return new(random.NextSingle() * 0.3f - 0.15f, random.NextSingle() * 0.2f - 0.1f, 0);
    }

    private void flashAt(Vector3 muzzle)
    {
        var look = Shell is null ? BattleEffects.MuzzleFlash : BattleEffects.HeavyMuzzleFlash;
        flash ??= ResourceManager.loadInstance(look, muzzle).getComponent<ParticleSystemController>()!;
        flash.Position = muzzle - Vector3.UnitZ * 0.1f;
        flash.Rotation = FiringUnit!.SnappedRotation * BattleGround.Rotation;
        flash.play();
    }

    private float getFlightTime(AttackableTarget target)
    {
        var distance = Vector3.Distance(Position, target.Position);
        return MathF.Sqrt(2 * distance * MathF.Tan(ThrowAngle * MathF.PI / 180) / SceneManager.Gravity);
    }
}
