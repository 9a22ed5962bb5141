using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Has a rack that turns to the target, and from whose places missiles start in turn.</summary>
public abstract class MissileLauncher : TimeDrivenWeapon
{
    /// <summary>Degrees to either side of where the unit faces.</summary>
    private const int TargetingFieldOfView = 45;

    /// <summary>Below it are the places, which point the way that missiles leave. Without a rack they start at the launcher.</summary>
    public Transform? missileLaunchParent;

    private Vector3 missileLaunchParentInitialLocalPosition;
    private Quaternion missileLaunchParentInitialLocalRotation;
    private int missilesFired;

    /// <summary>Carries a <see cref="Missile"/>.</summary>
    public Template Projectile { get; set; } = null!;

    public override bool canTargetBeHit(AttackableTarget target) =>
        base.canTargetBeHit(target) && isTargetPositionWithinFOV(target.AttackPosition);

    protected override AttackingTargetState createAttack(UnitStateManager states) => states.getStateInstance<TowerMissileAttackingState>();

    protected override void onCreated()
    {
        base.onCreated();
        if (missileLaunchParent is not { } rack) return;
        missileLaunchParentInitialLocalPosition = rack.LocalPosition;
        missileLaunchParentInitialLocalRotation = rack.LocalRotation;
    }

    /// <summary>Units without such a state fire at a command.</summary>
    protected override void prepareAttacks(Unit parent, bool isPrimaryWeapon)
    {
        if (parent is TowerUnit) base.prepareAttacks(parent, isPrimaryWeapon);
    }

    /// <summary>Around the unit, as its picture turns.</summary>
    protected void rotateToAngle(float angleAroundYAxis)
    {
        if (missileLaunchParent is not { } rack) return;
        rack.LocalPosition = missileLaunchParentInitialLocalPosition;
        rack.LocalRotation = missileLaunchParentInitialLocalRotation;
        var centre = FiringUnit!.Position;
        var turn = Quaternion.CreateFromAxisAngle(SceneManager.Instance.BaseUpVector, float.DegreesToRadians(angleAroundYAxis));
        rack.Position = centre + Vector3.Transform(rack.Position - centre, turn);
        rack.Rotation = turn * rack.Rotation;
    }

    protected Transform getNextLaunchTransform() =>
        missileLaunchParent?.SceneObject.Children is { Count: > 0 and var count } places
            ? places[missilesFired++ % count].Transform
            : Transform;

    private bool isTargetPositionWithinFOV(Vector3 targetPosition)
    {
        var angle = FiringUnit!.getAngleOfLookPositionAroundYAxis(targetPosition);
        return MathF.Abs(MathUtils.angleDelta(FiringUnit.CurrentAngleAroundYAxis, angle)) < TargetingFieldOfView;
    }
}
