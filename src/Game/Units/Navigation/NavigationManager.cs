using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Answers where one can walk in the level, and changes it when something is built.</summary>
public sealed partial class NavigationManager : SingletonManager
{
    /// <summary>How far queries look for the mesh that aren't given a radius.</summary>
    public const float MaxNavMeshSearchDistance = 5;

    private static readonly Colour faultColour = new(1, 0.1f, 0.1f);

    private readonly List<Vector3> corners = [];

    /// <summary>The kind of walker that units on paths are.</summary>
    public int DefaultAgentType { get; set; }

    /// <summary>The kind of walker that wandering enemies are.</summary>
    public int FreeRoamingEnemyType { get; set; }

    public Vector3? getClosestPointOnNavMesh(Vector3 position, int agentTypeID, int areaMask = NavigationAreas.All) =>
        getClosestPointOnNavMesh(position, MaxNavMeshSearchDistance, agentTypeID, areaMask);

    public Vector3? getClosestPointOnNavMesh(
        Vector3 position, float searchRadius, int agentTypeID, int areaMask = NavigationAreas.All) =>
        getMesh(agentTypeID)?.findClosestPoint(position, searchRadius, areaMask) is { IsHit: true } hit ? hit.Position : null;

    /// <summary>The same with the edge's normal and distance; no hit without a mesh.</summary>
    public NavigationHit getClosestNavMeshEdge(Vector3 position, int areaMask = NavigationAreas.All) =>
        getMesh(DefaultAgentType)?.findClosestEdge(position, areaMask) ?? default;

    /// <summary>How the things at the position are to be drawn; none where nothing special holds.</summary>
    public RenderChangeArea? getRenderChangeArea(Vector3 position, int agentTypeID, int areaMask = NavigationAreas.All) =>
        getMesh(agentTypeID)?.findClosestPoint(position, MaxNavMeshSearchDistance, areaMask) is { IsHit: true } hit
            ? GlobalNavMeshAreas.getRenderChangeAreaForMask(hit.AreaMask)
            : null;

    /// <summary>Walks straight to the destination until the edge of the mesh stops it. Without a mesh nothing does.</summary>
    public NavigationRayCastResult getWalkableNavMeshEdgeAtPointAlongLineBetweenTwoPointsOnNavmesh(
        Vector3 startPointOnNavmesh, Vector3 destinationPointOnNavMesh, int agentTypeID) =>
        getMesh(agentTypeID)?.walk(startPointOnNavmesh, destinationPointOnNavMesh) is { IsHit: true } hit
            ? new(hit.Position, WasRaycastBlocked: true)
            : new(destinationPointOnNavMesh, WasRaycastBlocked: false);

    /// <summary>The edge of the mesh in the direction, or else the end of the way.</summary>
    public NavigationHit getRectRayCastHit(Vector3 rectCentre, float maxSideDistanceFromCentre, Vector3 rayDirection)
    {
        var end = rectCentre + rayDirection * maxSideDistanceFromCentre;
        return getMesh(DefaultAgentType)?.walk(rectCentre, end) is { IsHit: true } hit
            ? hit
            : new NavigationHit(false, end, default, maxSideDistanceFromCentre, 0);
    }

    /// <summary>None, which is logged, when an end is further from the mesh than the radius.</summary>
    public IPath? getPath(Vector3 startPosition, Vector3 endPosition, int agentType, float searchRadius = 1)
    {
        if (getClosestPointOnNavMesh(startPosition, searchRadius, agentType) is not { } start)
            logFault($"Could not find point on navmesh for start position [{startPosition}]", startPosition);
        else if (getClosestPointOnNavMesh(endPosition, searchRadius, agentType) is not { } end)
            logFault($"Could not find point on navmesh for end position [{endPosition}]", endPosition);
        else
            return calculatePath(start, end, agentType);
        return null;
    }

    public IPath? getPathToRandomPointOnNavMesh(Vector3 startPosition, float searchRadius, int agentId)
    {
        const float startRadius = 1;
        if (getClosestPointOnNavMesh(startPosition, startRadius, agentId) is not { } start)
        {
            logNoPointForRandomLocation(startPosition, startRadius);
            return null;
        }

        var sceneManager = SceneManager.Instance;
        var onGround = sceneManager.getClosestPointOnGround(start + getRandomPointInUnitSphere() * searchRadius);
        var endRadius = searchRadius * 1.3f;
        if (getClosestPointOnNavMesh(onGround, endRadius, agentId) is { } end) return calculatePath(start, end, agentId);
        logNoPointForRandomLocation(onGround, endRadius);
        return null;
    }

    private static Vector3 getRandomPointInUnitSphere()
    {
        Vector3 point;
        do point = new(GameRandom.range(-1f, 1f), GameRandom.range(-1f, 1f), GameRandom.range(-1f, 1f));
        while (point.LengthSquared() > 1);
        return point;
    }

    private NavigationMesh? getMesh(int agentType) => navigationSurface.exists() ? navigationSurface.Data?.meshOf(agentType) : null;

    private NavigationPath? calculatePath(Vector3 start, Vector3 end, int agentType)
    {
        if (getMesh(agentType)!.findPath(start, end, corners) != NavigationPathStatus.None) return new([.. corners]);
        logFault($"Could not calculate path between [{start}] and [{end}]", start, end);
        return null;
    }

    private void logNoPointForRandomLocation(Vector3 position, float radius) =>
        logFault($"Could not find point on navmesh for random location related to position [{position}] and radius [{radius}]", position);

    /// <summary>Marks the place as well: a designer can't find it by numbers.</summary>
    private void logFault(string text, Vector3 place, Vector3? end = null)
    {
        const float seconds = 15;
        logError(text);
        DebugLines.add(place, end ?? place + SceneManager.Instance.BaseUpVector, faultColour, seconds);
    }
}
