using System.Numerics;

namespace Redoubt;

/// <summary>
/// Where a barrage comes down: a rectangle that lies along the edge of the path and leaves out what is beside it, in cells of
/// about one blast.
/// </summary>
public sealed class BarrageArea(SceneManager scene, NavigationManager navigation)
{
    /// <summary>Of a cell: nearer to the edge, the edge itself is meant.</summary>
    private const float EdgeFraction = 0.25f;

    private const float LeastDistanceFromEdge = 0.001f;
    private const float StepInside = 0.1f;

    // Enemies could also walk beside the path.
    private readonly PathAreaVisualisationManager? paths = PathAreaVisualisationManager.IfPresent;

    public SubDividedOrientatedRect Rect { get; } = new();

    public bool IsAtEdgeOfPath { get; private set; }

    public void fitOntoPath(Vector3 centre, float maxSideLength, float minimumSubdivisionSize)
    {
        IsAtEdgeOfPath = false;
        var half = maxSideLength / 2;
        var edge = paths?.findClosestEdge(centre, scene.BaseUpVector) ?? navigation.getClosestNavMeshEdge(centre);
        if (!edge.IsHit || edge.Distance > half)
        {
            var cells = (int)(maxSideLength / minimumSubdivisionSize);
            Rect.initialise(scene.BaseForwardVector, scene.BaseUpVector, centre, new(maxSideLength), (cells, cells));
            return;
        }

        IsAtEdgeOfPath = edge.Distance < EdgeFraction * minimumSubdivisionSize;
        if (edge.Distance < LeastDistanceFromEdge) centre = edge.Position + edge.Normal * StepInside;

        // What the path lacks on one side is added on the other.
        var toEdge = -Vector3.Normalize(edge.Normal);
        var along = Vector3.Cross(scene.BaseUpVector, toEdge);
        var toEdgeRoom = look(toEdge, half);
        var alongRoom = look(along, half);
        var awayRoom = look(-toEdge, half + (IsAtEdgeOfPath ? 0 : half - toEdgeRoom));
        var backRoom = look(-along, half + half - alongRoom);

        var middle = centre + (toEdge * (toEdgeRoom - awayRoom) + along * (alongRoom - backRoom)) / 2;
        var size = new Vector2(toEdgeRoom + awayRoom, alongRoom + backRoom);
        Rect.initialise(along, scene.BaseUpVector, middle, size,
            (countCells(size.X, minimumSubdivisionSize), countCells(size.Y, minimumSubdivisionSize)));

        float look(Vector3 direction, float distance) =>
            paths?.measure(centre, direction, distance) ?? navigation.getRectRayCastHit(centre, distance, direction).Distance;
    }

    /// <summary>The nearest place where enemies may be; corners of the area can lie beside a bend.</summary>
    public Vector3? getClosestPointOnPath(Vector3 position) => navigation.getClosestPointOnNavMesh(
        paths?.getClosestPointOnPath(position, NavigationManager.MaxNavMeshSearchDistance) ?? position, navigation.DefaultAgentType);

    private static int countCells(float length, float cell) => Math.Max(1, (int)(length / cell));
}
