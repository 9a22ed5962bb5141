using System.Numerics;

namespace Redoubt;

/// <summary>Where a unit's path meets an obstacle.</summary>
/// <param name="DistanceAlongPathToObstruction">From the unit to the near edge.</param>
/// <param name="NearPointOnEdgeOfNavMesh">Where the walkable ground ends on the unit's side.</param>
/// <param name="FarPointOnEdgeOfNavMesh">Where it goes on behind the obstacle.</param>
/// <param name="DoesPathStartOnNavMesh">False when the unit stands over the obstacle.</param>
public readonly record struct ObstructedPathDesc(
    float DistanceAlongPathToObstruction,
    Vector3 NearPointOnEdgeOfNavMesh,
    Vector3 FarPointOnEdgeOfNavMesh,
    bool DoesPathStartOnNavMesh)
{
    public float Depth => Vector3.Distance(NearPointOnEdgeOfNavMesh, FarPointOnEdgeOfNavMesh);
}
