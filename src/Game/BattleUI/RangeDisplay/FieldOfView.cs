using System.Numerics;
using System.Runtime.InteropServices;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// A flat area on the ground around its object, as wide as a distance and cut back where something blocks the view. It lies
/// in the object's own x and z. A bearing is an angle in degrees from forward towards right; it may pass 360.
/// </summary>
public sealed partial class FieldOfView : CompRefEnhancedBehaviour
{
    /// <summary>How finely the edge of anything but a box is searched for.</summary>
    private const float MinBruteForceEdgeDetectionRayAngle = 1;

    private readonly List<Vector3> farEdge = [];

    /// <summary>The area itself. Its texture coordinates reach from -1 to 1 across the full distance.</summary>
    public MeshRenderer area = null!;

    /// <summary>Runs along the far edge, in local space.</summary>
    public LineRenderer perimeterLine = null!;

    public int fovAngle = 120;
    public int requestedAngleBetweenRays = 10;

    /// <summary>Sees the same as another one at the same place, but less far. The other one must be displayed first.</summary>
    public FieldOfView? fieldOfViewToOverlay;

    /// <summary>0 while hidden.</summary>
    public float FieldOfViewMaxDistance { get; private set; }

    /// <summary>The points at which the view ends, in local space, in the order of their bearings.</summary>
    public IReadOnlyList<Vector3> FarEdge => farEdge;

    /// <summary>Only the outline is seen; the area still marks its place for what is drawn inside of it.</summary>
    public bool IsMasking
    {
        get;
        set
        {
            field = value;
            area.Colour = value ? Colour.Clear : Colour.White;
        }
    }

    /// <param name="range">0 hides the area.</param>
    /// <param name="doRayCast">Whether anything may block the view at all.</param>
    public void rayCastFieldOFViewAndDisplay(float range, bool doRayCast, int layerMask)
    {
        FieldOfViewMaxDistance = MathF.Max(range, 0);
        area.Enabled = perimeterLine.Enabled = range > 0;
        if (range <= 0) return;
        raycastMask = layerMask;
        farEdge.Clear();
        if (fieldOfViewToOverlay is null) cast2DRaysAndCreateEdgePoints(doRayCast);
        else buildEdgePointsFromOverlay(fieldOfViewToOverlay.farEdge);
        buildMesh();
        perimeterLine.setPoints(CollectionsMarshal.AsSpan(farEdge));
    }

    public override void onRelease()
    {
        base.onRelease();
        rayCastFieldOFViewAndDisplay(0, doRayCast: false, layerMask: 0);
        IsMasking = false;
    }

    private void addWorldPointToFarEdge(Vector3 point)
    {
        angleOfLastPoint = getAngleOfLookVectorAroundYAxis(point - Position);
        farEdge.Add(Transform.toLocalPoint(point));
    }

    /// <summary>Follows the other edge where that is near enough, else the circle; each crossing gets a point of its own.</summary>
    private void buildEdgePointsFromOverlay(List<Vector3> other)
    {
        for (var i = 0; i < other.Count; i++)
        {
            if (i > 0 && isBeyond(other[i - 1]) != isBeyond(other[i]) && findCircleCrossing(other[i - 1], other[i]) is { } crossing)
                farEdge.Add(crossing);
            farEdge.Add(isBeyond(other[i]) ? other[i] * (FieldOfViewMaxDistance / other[i].Length()) : other[i]);
        }

        bool isBeyond(Vector3 point) => point.Length() > FieldOfViewMaxDistance;
    }

    /// <summary>Where a line through two local points leaves the area's circle: the crossing nearer to the second point.</summary>
    private Vector3? findCircleCrossing(Vector3 first, Vector3 second) => MathUtils.getClosestLineAndCircleIntersection(
        default, FieldOfViewMaxDistance, new(first.X, first.Z), new(second.X, second.Z)) is { } crossing
        ? new Vector3(crossing.X, 0, crossing.Y)
        : null;

    /// <summary>A fan from the middle to the far edge.</summary>
    private void buildMesh()
    {
        var mesh = area.Mesh;
        mesh.clear();
        mesh.addVertex(default, default, Colour32.White);
        for (var i = 0; i < farEdge.Count; i++)
        {
            var vertex = mesh.addVertex(farEdge[i], new Vector2(farEdge[i].X, farEdge[i].Z) / FieldOfViewMaxDistance, Colour32.White);
            if (i > 0) mesh.addTriangle(0, vertex - 1, vertex);
        }
    }
}
