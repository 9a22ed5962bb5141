using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Where a target is hit, and what of it stops the particles of weapons.</summary>
public sealed class TargetBody(AttackableTarget target)
{
    private const float PartOfWayToRim = 0.8f;

    /// <summary>In which there is surely something of the body.</summary>
    private const float PartOfReticle = 0.45f;

    private Vector3? fixedAimOffset;
    private ComponentRef<SpriteGeometryHelper>? spriteGeometryHelper;
    private SceneObject? particleCollider;
    private int numberOfWeaponBlockParticleRequests;

    /// <summary>From the target's position to the point that weapons aim at.</summary>
    public Vector3 AimOffset
    {
        get
        {
            if (fixedAimOffset is { } fixedOffset) return fixedOffset;
            if (target.targetTransform is not { } aim) return Vector3.Zero;
            var facing = float.DegreesToRadians(target.Unit?.CurrentAngleAroundYAxis ?? 0);
            return Vector3.Transform(
                aim.Position - target.Position, Quaternion.CreateFromAxisAngle(SceneManager.Instance.BaseUpVector, facing));
        }
    }

    /// <summary>A point for a hit, well inside the outline.</summary>
    public Vector3 getRandomPosition()
    {
        if (target.Unit is not { } unit) return target.AttackPosition;
        var centre = unit.getSelectionReticleWorldPosition();
        var geometry = (spriteGeometryHelper ??= new(target)).Component;
        if (target.SpriteRenderer is { } sprite && geometry?.getRandomPositionInWorldSpace(sprite) is { } place)
            return Vector3.Lerp(centre, place, PartOfWayToRim);
        var (random, size) = (GameRandom.Looks, unit.getSelectionReticleSize() * PartOfReticle);
        return centre + new Vector3((random.NextSingle() - 0.5f) * size.X, (random.NextSingle() - 0.5f) * size.Y, 0);
    }

    /// <summary>
    /// The particles of weapons stop at the target until each caller has called <see cref="stopBlockingWeaponParticles"/>.
    /// </summary>
    public void startBlockingWeaponParticles()
    {
        if (target.weaponParticleCollisionDesc?.ParticleColliderTemplate is not { } template) return;
        numberOfWeaponBlockParticleRequests++;
        particleCollider ??= ResourceManager.Instance.loadInstance(template, target.AttackPosition, target.Transform);
    }

    public void stopBlockingWeaponParticles()
    {
        if (target.weaponParticleCollisionDesc?.ParticleColliderTemplate is null) return;
        if (--numberOfWeaponBlockParticleRequests > 0) return;
        if (particleCollider is null) target.logError("Particle collider instance is already null - unexpected");
        else ResourceManager.Instance.release(particleCollider);
        particleCollider = null;
    }

    /// <summary>An aim straight above the unit doesn't turn with it, and needs no object.</summary>
    public void setUpAim()
    {
        if (target.targetTransform is not { } aim) return;
        var local = aim.LocalPosition;
        if (!local.X.approximately(0) || !local.Z.approximately(0)) return;
        fixedAimOffset = SceneManager.Instance.BaseUpVector * local.Y;
        aim.SceneObject.destroy();
        target.targetTransform = null;
    }
}
