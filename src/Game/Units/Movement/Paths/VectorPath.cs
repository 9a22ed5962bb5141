using System.Numerics;

namespace Redoubt;

/// <summary>A path made by code. It keeps the given array.</summary>
public sealed class VectorPath(params Vector3[] pathPoints) : PointPath(pathPoints);
