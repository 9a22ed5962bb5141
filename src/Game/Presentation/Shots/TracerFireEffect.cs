/*
 * Draws the streak once, as a line that nothing moves afterwards, and asks for its own release in
 * the same call. Release sets the scale to one and the colour to that read at creation, so changes
 * made during one shot don't reach the next.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>A streak of light on the way to the target; it touches neither the barrel nor the target.</summary>
public sealed class TracerFireEffect : WeaponFiringEffect
{
    private const float VisibleTime = 0.15f;
    private const float Start = 0.5f;
    private const float End = 0.8f;

    private Colour colour;

    private LineRenderer LineRenderer => field ??= getRequiredComponent<LineRenderer>();

    public override void apply(Vector3 startPosition, Vector3 targetPosition, Weapon firingWeapon)
    {
        // With the target 10 units away, the streak runs from 5 to 8.
        LineRenderer.setPoints(Vector3.Lerp(startPosition, targetPosition, Start), Vector3.Lerp(startPosition, targetPosition, End));
        if (firingWeapon.FiringUnit is { } unit)
            (LineRenderer.SortingLayerId, LineRenderer.SortingOrder) = (unit.RenderingSortingLayerId, unit.RenderingSortingOrder);
        ResourceManager.Instance.release(SceneObject, VisibleTime);
    }

    public override void onRelease()
    {
        base.onRelease();
        LocalScale = Vector3.One;
        LineRenderer.Colour = colour;
    }

    protected override void onCreated()
    {
        base.onCreated();
        colour = LineRenderer.Colour;
    }
}
