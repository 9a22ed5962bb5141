using System.Numerics;

namespace Redoubt;

/// <param name="FurthestNavigationPosition">The edge that stopped the walk, or else its destination.</param>
public readonly record struct NavigationRayCastResult(Vector3 FurthestNavigationPosition, bool WasRaycastBlocked);
