using System.Numerics;

namespace Redoubt;

/// <summary>A view to come back to.</summary>
public readonly record struct CameraPhysicalStateDesc(Vector2 CameraPosition, float OrthographicSize);
