using System.Numerics;

namespace Redoubt.Engine;

/// <summary>What a navigation query found.</summary>
/// <param name="IsHit">A point was found; for a walk: an edge stopped it.</param>
/// <param name="Position">On the mesh, in world space.</param>
/// <param name="Normal">Of the edge, in world space, pointing into the mesh; zero where no edge is involved.</param>
/// <param name="Distance">From the asked position; for a walk: the distance walked.</param>
/// <param name="AreaMask">The bit of the area at the position.</param>
public readonly record struct NavigationHit(bool IsHit, Vector3 Position, Vector3 Normal, float Distance, int AreaMask);
