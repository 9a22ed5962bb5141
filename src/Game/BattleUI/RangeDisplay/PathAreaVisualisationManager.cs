using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Knows where the enemies' path is, and lights it up while the player picks a place on it.</summary>
public sealed class PathAreaVisualisationManager : SingletonManager
{
    private const float FadeTime = 0.2f;

    private Material originalMaterial = null!;
    private float visibleAlpha;
    private Tween currentFadeTween;

    /// <summary>One range may still fade when the next one takes over.</summary>
    private int numberOfMasks;

    public MeshRenderer visualisationRenderer = null!;

    /// <summary>Shows the path only inside of a tower's range.</summary>
    public Material towerRangeMaskedMaterial = null!;

    /// <summary>The middle of each way.</summary>
    public Vector3[][] paths = [];

    /// <summary>From the middle to the edge.</summary>
    public float halfPathWidth;

    /// <summary>None if no path is so near.</summary>
    public Vector3? getClosestPointOnPath(Vector3 point, float searchRadius)
    {
        var (nearest, distance, _) = findMiddle(point);
        if (distance > halfPathWidth + searchRadius) return null;
        return distance <= halfPathWidth ? point : Vector3.Lerp(nearest, point, halfPathWidth / distance);
    }

    /// <summary>From a point on the path, with the normal of the edge into the path.</summary>
    public NavigationHit findClosestEdge(Vector3 point, Vector3 up)
    {
        var (middle, distance, way) = findMiddle(point);
        if (distance > halfPathWidth) return default;
        var aside = Vector3.Normalize(Vector3.Cross(up, way));
        if (Vector3.Dot(aside, point - middle) < 0) aside = -aside;
        return new(true, middle + aside * halfPathWidth, -aside, halfPathWidth - distance, 0);
    }

    /// <summary>How far the path reaches from a point on it, up to the given distance.</summary>
    public float measure(Vector3 from, Vector3 direction, float maxDistance)
    {
        const float step = 0.05f;
        var distance = 0f;
        while (distance < maxDistance && findMiddle(from + direction * distance).Distance <= halfPathWidth) distance += step;
        return MathF.Min(distance, maxDistance);
    }

    public void startDrawInMask()
    {
        numberOfMasks++;
        visualisationRenderer.SharedMaterial = towerRangeMaskedMaterial;
    }

    public void stopDrawInMask()
    {
        if (--numberOfMasks == 0) visualisationRenderer.SharedMaterial = originalMaterial;
    }

    private (Vector3 Point, float Distance, Vector3 Way) findMiddle(Vector3 point)
    {
        var nearest = (Point: point, Distance: float.MaxValue, Way: Vector3.Zero);
        foreach (var path in paths)
        {
            for (var i = 1; i < path.Length; i++)
            {
                Vector3 start = path[i - 1], way = path[i] - start;
                var onWay = start + way * Math.Clamp(Vector3.Dot(point - start, way) / way.LengthSquared(), 0, 1);
                if (Vector3.Distance(point, onWay) is var now && now < nearest.Distance) nearest = (onWay, now, way);
            }
        }

        return nearest;
    }

    protected override void onRegistered()
    {
        originalMaterial = visualisationRenderer.SharedMaterial!;
        visibleAlpha = visualisationRenderer.Colour.A;
        visualisationRenderer.Enabled = false;
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        InputManager.Instance.OnInputModeChangeCallback.add(onInputModeChange);
    }

    private void onInputModeChange(InputMode oldMode, InputMode newMode)
    {
        if (isPickingPlace(newMode))
        {
            visualisationRenderer.Enabled = true;
            visualisationRenderer.Colour = visualisationRenderer.Colour.withAlpha(0);
            fadeTo(visibleAlpha);
        }
        else if (isPickingPlace(oldMode))
            fadeTo(0).onComplete(() => visualisationRenderer.Enabled = false);
    }

    private Tween fadeTo(float alpha)
    {
        currentFadeTween.kill();
        return currentFadeTween = Tweens.to(visualisationRenderer, static path => path.Colour.A,
            static (path, now) => path.Colour = path.Colour.withAlpha(now), alpha, FadeTime);
    }

    private static bool isPickingPlace(InputMode mode) => mode is InputMode.PickPositionOnPath or InputMode.PickEnemyOrPositionOnPath;
}
