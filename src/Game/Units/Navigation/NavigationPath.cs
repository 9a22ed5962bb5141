using System.Numerics;

namespace Redoubt;

/// <summary>A path over the navigation mesh. When the end can't be reached it leads to the nearest point that can.</summary>
public sealed class NavigationPath(Vector3[] corners) : PointPath(corners);
