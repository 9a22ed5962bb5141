using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Finds out where a unit's path meets the hole that the raised obstacle cuts into the walkable ground.</summary>
public partial class DynamicUnitBlockingObstacle
{
    /// <summary>A point this near to the navigation mesh counts as on it.</summary>
    public const float NavMeshSearchTolerance = 0.1f;

    private const float ReachBesideObstruction = 10;
    private const float CarvingVolumeMargin = 1.3f;

    private static readonly int obstructionMask = Layers.mask(GlobalLayers.obstruction);

    private BoxCollider? obstructionCollider;
    private NavigationManager navigationManager = null!;

    /// <summary>Cuts the hole.</summary>
    public NavigationModifierVolume? NavMeshCarvingVolume { get; set; }

    /// <summary>Also true a little outside it, as walkers keep their distance from it.</summary>
    private bool isPointInCarvingVolume(Vector3 point) =>
        NavMeshCarvingVolume is { } volume
        && MathUtils.isPointInOBB(volume.Transform, volume.Centre, volume.Size * CarvingVolumeMargin, point);

    private ObstructedPathDesc? getObstructedPathDesc(Unit approachingUnit, UnitPathDesc path)
    {
        var position = approachingUnit.PositionOnPath;
        if (isOnNavMesh(position)) return getObstructedPathDescForUnitOnNavMesh(position, path);
        if (isPointInCarvingVolume(position)) return getObstructedPathDescForUnitOffNavMeshInObstructedArea(position, path);
        return path.Path.getPositionOfPoint(path.NextPathPointIndex) is { } nextPoint
            && getClosestPositionOnNavMeshOnNearSideOfObstruction(position, nextPoint) is { } nearSide
                ? getObstructedPathDescForUnitOnNavMesh(nearSide, path)
                : null;
    }

    /// <summary>Follows the path until the ground ends because of this obstacle.</summary>
    private ObstructedPathDesc? getObstructedPathDescForUnitOnNavMesh(Vector3 start, UnitPathDesc path)
    {
        var distance = 0f;
        var points = path.Path.PathPointPositions;
        for (var i = path.NextPathPointIndex; i < points.Count; i++)
        {
            var end = points[i];
            var way = walk(start, end);
            distance += Vector3.Distance(start, way.FurthestNavigationPosition);
            if (way.WasRaycastBlocked && (distance < Unit?.getMaxColliderBoundSize() || isFirstObstructionBetween(start, end)))
                return new(distance, way.FurthestNavigationPosition, walk(end, start).FurthestNavigationPosition, true);
            start = end;
        }

        return null;
    }

    /// <summary>The unit stands over the obstacle: the path's nearest points before and behind it give the edges.</summary>
    private ObstructedPathDesc? getObstructedPathDescForUnitOffNavMeshInObstructedArea(Vector3 position, UnitPathDesc path)
    {
        var points = path.Path.PathPointPositions;
        var after = path.NextPathPointIndex;
        while (after < points.Count && !isOnNavMesh(points[after])) after++;
        if (after >= points.Count)
        {
            logException("Could not find a point on the path after obstruction that is on the navmesh");
            return null;
        }

        if (rayCastObstructions(points[after], position, out var hit) && hit.Collider != obstructionCollider) return null;
        // Who hatches here may head for a point well behind the obstacle.
        var before = after - 1;
        while (before >= 0 && (!isOnNavMesh(points[before]) || areOnSameSide(points[before], points[after]))) before--;
        if (before < 0) return null;
        return new(
            0,
            walk(points[before], points[after]).FurthestNavigationPosition,
            walk(points[after], points[before]).FurthestNavigationPosition,
            false);
    }

    /// <summary>For a unit beside the walkable ground: the edge that faces it, in front of the obstacle.</summary>
    private Vector3? getClosestPositionOnNavMeshOnNearSideOfObstruction(Vector3 position, Vector3 nextPoint)
    {
        if (!obstructionCollider.exists()
            || !obstructionCollider.rayCast(position, nextPoint - position, ReachBesideObstruction, out var hit)) return null;
        if (navigationManager.getClosestPointOnNavMesh(hit.Point, navigationManager.DefaultAgentType) is { } onMesh)
            return walk(onMesh, position).FurthestNavigationPosition;
        logError("Could not find position on navmesh close to hit point on obstruction collider");
        return null;
    }

    private bool isFirstObstructionBetween(Vector3 start, Vector3 end) =>
        rayCastObstructions(start, end, out var hit) && hit.Collider == obstructionCollider;

    private bool areOnSameSide(Vector3 place, Vector3 other) =>
        BlockingDirectionTransform is { } face
        && Vector3.Dot(place - face.Position, face.Forward) > 0 == Vector3.Dot(other - face.Position, face.Forward) > 0;

    private static bool rayCastObstructions(Vector3 start, Vector3 end, out RayHit hit) =>
        Physics.rayCast(start, end - start, Vector3.Distance(start, end), obstructionMask, out hit);

    private bool isOnNavMesh(Vector3 point) =>
        navigationManager.getClosestPointOnNavMesh(point, NavMeshSearchTolerance, navigationManager.DefaultAgentType) is not null;

    private NavigationRayCastResult walk(Vector3 from, Vector3 to) =>
        navigationManager.getWalkableNavMeshEdgeAtPointAlongLineBetweenTwoPointsOnNavmesh(
            from, to, navigationManager.DefaultAgentType);
}
