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

    [InjectManager] private InputManager inputManager = null!;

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
        var (nearest, distance) = (point, float.MaxValue);
        foreach (var path in paths)
        {
            for (var i = 1; i < path.Length; i++)
            {
                Vector3 start = path[i - 1], way = path[i] - start;
                var onWay = start + way * Math.Clamp(Vector3.Dot(point - start, way) / way.LengthSquared(), 0, 1);
                if (Vector3.Distance(point, onWay) is var now && now < distance) (nearest, distance) = (onWay, now);
            }
        }

        if (distance > halfPathWidth + searchRadius) return null;
        return distance <= halfPathWidth ? point : Vector3.Lerp(nearest, point, halfPathWidth / distance);
    }

    public void startDrawInMask() => visualisationRenderer.SharedMaterial = towerRangeMaskedMaterial;

    public void stopDrawInMask() => visualisationRenderer.SharedMaterial = originalMaterial;

    protected override void onRegistered()
    {
        originalMaterial = visualisationRenderer.SharedMaterial!;
        visibleAlpha = visualisationRenderer.Colour.A;
        visualisationRenderer.Enabled = false;
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        inputManager.OnInputModeChangeCallback.add(onInputModeChange);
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
