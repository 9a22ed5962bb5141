using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Where the interface finds room in the view.</summary>
public sealed partial class CameraManager
{
    /// <summary>The part of the world that is in view.</summary>
    public Rect getCameraWorldSpaceRect()
    {
        var half = new Vector2(MainCamera.OrthographicSize * Screen.AspectRatio, MainCamera.OrthographicSize);
        return new(MainCamera.Transform.Position.asVector2() - half, half * 2);
    }

    public Vector3 getScreenSpacePosition(Vector3 worldPosition) => MainCamera.worldToScreen(worldPosition);

    /// <summary>
    /// How much of a part of the interface would be out of view at a place of the world, from 0 to 1 on each axis: negative at the
    /// left and below.
    /// </summary>
    public Vector2 getFractionOutsideFrustumAtWorldSpacePosition(RectTransform rectangle, Vector2 worldTargetPosition)
    {
        var rect = rectangle.getAxisAlignedBoundingRectInWorldSpace(worldTargetPosition);
        var view = getCameraWorldSpaceRect();
        return new(
            getFractionOutside(rect.MinX, rect.MaxX, view.MinX, view.MaxX),
            getFractionOutside(rect.MinY, rect.MaxY, view.MinY, view.MaxY));
    }

    /// <summary>The place nearest to the target where all of the part is on the screen.</summary>
    /// <param name="fractionExtraPadding">Room to leave around it, in parts of its size.</param>
    /// <param name="upperMargin">Pixels that are taken at the upper edge.</param>
    public Vector3 getWorldSpacePositionToFitRectTransformInFrustum(
        Vector3 target, RectTransform rectangle, Vector2 fractionExtraPadding = default, float upperMargin = 0)
    {
        var place = MainCamera.worldToScreen(target);
        var half = rectangle.getScreenSpaceExtents() * (Vector2.One + fractionExtraPadding);
        // Of what is larger than the screen, the right and upper parts are seen.
        var inside = Vector2.Min(Vector2.Max(place.asVector2(), half), Screen.Size - half - new Vector2(0, upperMargin));
        return MainCamera.screenToWorld(new(inside, place.Z));
    }

    private static float getFractionOutside(float min, float max, float viewMin, float viewMax)
    {
        if (max > viewMax) return MathF.Min(1, (max - viewMax) / (max - min));
        return min < viewMin ? -MathF.Min(1, (viewMin - min) / (max - min)) : 0;
    }
}
