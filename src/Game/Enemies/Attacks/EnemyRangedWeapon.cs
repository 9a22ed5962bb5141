using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Throws something that is seen to fly; what it does to the target comes with the end of the flight.</summary>
public sealed class EnemyRangedWeapon : AnimationDrivenWeapon
{
    /// <summary>Without it nothing is seen.</summary>
    public Template? projectileVisualisationTemplate;

    /// <summary>World units a second. At 0 the hit is immediate.</summary>
    public float projectileSpeed;

    /// <summary>The muzzle, as it stands while the unit faces forward.</summary>
    public Transform? startLocation;

    // Not in routines, since each costs garbage.
    private readonly List<(AttackableTargetDesc Target, float Time)> hits = [];
    private Vector3 startLocationInitialLocalPosition;
    private Quaternion startLocationInitialLocalRotation;

    public void resetStartLocation()
    {
        startLocation?.LocalRotation = startLocationInitialLocalRotation;
        startLocation?.LocalPosition = startLocationInitialLocalPosition;
    }

    /// <summary>Where a shot leaves the unit, as it faces now.</summary>
    public Vector3 getMuzzlePosition()
    {
        if (startLocation is null) return Position;
        resetStartLocation();
        var turn = Quaternion.CreateFromAxisAngle(SceneManager.Instance.BaseUpVector, float.DegreesToRadians(FiringUnit!.CurrentAngleAroundYAxis));
        var position = FiringUnit.Position + Vector3.Transform(startLocation.Position - FiringUnit.Position, turn);
        startLocation.Position = position;
        return position;
    }

    public void fire(AttackableTarget target, Vector3 from, Vector3 to)
    {
        var unit = FiringUnit!;
        var isTooClose = projectileVisualisationTemplate is not null
            && MathF.Abs(Vector3.Dot(unit.Forward, to - unit.Position)) < MathF.Abs(Vector3.Dot(unit.Forward, from - unit.Position));
        var flightTime = isTooClose || projectileSpeed == 0 ? 0 : Vector3.Distance(Position, to) / projectileSpeed;
        playFireAudioClip(loopClip: false, 0);
        if (flightTime == 0)
        {
            hit(new(target));
            return;
        }

        hits.Add((new(target), TimeManager.TimeSinceLevelLoaded + flightTime));
        if (projectileVisualisationTemplate is not { } template) return;
        var shot = ResourceManager.Instance.loadInstance(template, from);
        shot.Transform.moveTo(to, flightTime);
        ResourceManager.Instance.release(shot, flightTime);
    }

    public override void onFiringUnitRelease()
    {
        base.onFiringUnitRelease();
        hits.Clear();
    }

    protected override AttackingTargetState createAttack(UnitStateManager states) => states.getStateInstance<EnemyProjectileAttackingState>();

    protected override void onCreated()
    {
        base.onCreated();
        if (startLocation is null) return;
        startLocationInitialLocalPosition = startLocation.LocalPosition;
        startLocationInitialLocalRotation = startLocation.LocalRotation;
    }

    protected override void onFrame()
    {
        for (var i = 0; i < hits.Count; i++)
        {
            if (hits[i].Time > TimeManager.TimeSinceLevelLoaded) continue;
            var target = hits[i].Target;
            hits.RemoveAt(i--);
            hit(target);
        }
    }

    /// <summary>Not one that has taken the target's place meanwhile.</summary>
    private void hit(AttackableTargetDesc target)
    {
        if (!target.HasGenerationChanged)
            target.AttackableTarget.applyDamage(getDamageToApply(target.AttackableTarget), this, applyCreditsIfKilled: true, doShowHealthBar: false);
    }
}
