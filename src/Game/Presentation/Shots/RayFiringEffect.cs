using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>A shot as an arcing ray. Its ray comes from the pool once and stays with it.</summary>
public sealed class RayFiringEffect : WeaponFiringEffect
{
    /// <summary>For the ray to be gone before the effect is.</summary>
    private const float TimeAfterRay = 0.1f;

    private ArcRay? arc;

    /// <summary>Carries an <see cref="ArcRay"/>.</summary>
    public Template? rayTemplate;

    private ArcRay? Arc => arc ??= loadArc();

    public override void apply(Vector3 startPosition, Vector3 targetPosition, Weapon firingWeapon)
    {
        Arc?.replay(startPosition, targetPosition);
        finish(firingWeapon);
    }

    /// <summary>The ray follows its ends.</summary>
    public void apply(Transform start, Transform end, Weapon firingWeapon)
    {
        Arc?.replay(start, end);
        finish(firingWeapon);
    }

    public override void onRelease()
    {
        base.onRelease();
        arc?.Enabled = false;
    }

    private void finish(Weapon firingWeapon)
    {
        if (firingWeapon.FiringUnit is { } unit) Arc?.setSorting(unit.RenderingSortingLayerId, unit.RenderingSortingOrder);
        ResourceManager.release(SceneObject, (Arc?.lifeTime ?? 0) + TimeAfterRay);
    }

    private ArcRay? loadArc()
    {
        var ray = rayTemplate is null ? null : ResourceManager.loadInstance(rayTemplate, Position).getComponent<ArcRay>();
        if (ray is null) logError($"No arcing ray in template [{rayTemplate?.ToString() ?? "NULL"}]");
        return ray;
    }
}
