using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

public abstract partial class AttackableTarget
{
    private const float PartOfWayToRim = 0.8f;

    /// <summary>In which there is surely something of the body.</summary>
    private const float PartOfReticle = 0.45f;

    /// <summary>A child at the point that weapons aim at.</summary>
    public Transform? targetTransform;

    /// <summary>How far ahead of the moving target those weapons aim that ask for it.</summary>
    public float targetPredictedPositionOffset;

    public WeaponParticleCollisionDesc? weaponParticleCollisionDesc;

    /// <summary>Shown where bullets go through the target.</summary>
    public TemplateDesc<ParticleEffect>? BulletPassThroughEffect { get; set; }

    private Vector3? fixedWorldSpaceTargetPositionOffset;
    private ComponentRef<SpriteGeometryHelper>? spriteGeometryHelper;
    private SceneObject? particleCollider;
    private int numberOfWeaponBlockParticleRequests;

    /// <summary>Where weapons aim now.</summary>
    public Vector3 AttackPosition => Position + AttackPositionOffSet;

    public Vector3 AttackPositionOffSet
    {
        get
        {
            if (fixedWorldSpaceTargetPositionOffset is { } fixedOffset) return fixedOffset;
            if (targetTransform is null) return Vector3.Zero;
            var facing = float.DegreesToRadians(Unit?.CurrentAngleAroundYAxis ?? 0);
            return Vector3.Transform(
                targetTransform.Position - Position, Quaternion.CreateFromAxisAngle(SceneManager.BaseUpVector, facing));
        }
    }

    public SpriteGeometryHelper? SpriteGeometryHelper => (spriteGeometryHelper ??= new(this)).Component;

    public AttackableTargetRangeHelper? AttackTargetRangeHelper =>
        field ??= SceneObject.getComponentInChildren<AttackableTargetRangeHelper>(includeInactive: false);

    /// <summary>Where to aim with a shot that arrives after so many seconds.</summary>
    public Vector3 getPredictedAttackablePosition(float seconds, bool useTargetPredictedPositionOffset)
    {
        if (Unit is not { } unit) return AttackPosition;
        var position = unit.getPredictedPosition(seconds) + AttackPositionOffSet;
        if (seconds != 0 && useTargetPredictedPositionOffset && unit.Velocity != Vector3.Zero)
            position += Vector3.Normalize(unit.Velocity) * targetPredictedPositionOffset;
        return position;
    }

    /// <summary>A point for an impact; none when the shape of the sprite isn't known.</summary>
    public Vector3? getRandomPositionOnClippedSprite() =>
        spriteRenderer is null ? null : SpriteGeometryHelper?.getRandomPositionInWorldSpace(spriteRenderer);

    /// <summary>A point for a hit, well inside the outline.</summary>
    public Vector3 getRandomPositionOnBody()
    {
        if (Unit is not { } unit) return AttackPosition;
        var centre = unit.getSelectionReticleWorldPosition();
        if (getRandomPositionOnClippedSprite() is { } place) return Vector3.Lerp(centre, place, PartOfWayToRim);
        var (random, size) = (GameRandom.Looks, unit.getSelectionReticleSize() * PartOfReticle);
        return centre + new Vector3((random.NextSingle() - 0.5f) * size.X, (random.NextSingle() - 0.5f) * size.Y, 0);
    }

    /// <summary>
    /// The particles of weapons stop at the target until each caller has called <see cref="stopBlockingWeaponParticles"/>.
    /// </summary>
    public void startBlockingWeaponParticles()
    {
        if (weaponParticleCollisionDesc?.ParticleColliderTemplate is not { } template) return;
        numberOfWeaponBlockParticleRequests++;
        particleCollider ??= ResourceManager.loadInstance(template, AttackPosition, Transform);
    }

    public void stopBlockingWeaponParticles()
    {
        if (weaponParticleCollisionDesc?.ParticleColliderTemplate is null) return;
        if (--numberOfWeaponBlockParticleRequests > 0) return;
        if (particleCollider is null) logError("Particle collider instance is already null - unexpected");
        else ResourceManager.release(particleCollider);
        particleCollider = null;
    }

    private void setUpAimingPoint()
    {
        if (targetTransform is null) return;
        var local = targetTransform.LocalPosition;
        if (!local.X.approximately(0) || !local.Z.approximately(0)) return;

        // Straight above the unit, the point doesn't turn with it.
        fixedWorldSpaceTargetPositionOffset = SceneManager.BaseUpVector * local.Y;
        targetTransform.SceneObject.destroy();
        targetTransform = null;
    }
}
