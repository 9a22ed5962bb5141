using System.Numerics;

namespace Redoubt;

/// <summary>A place of the level, and where in the view it is seen: 0 to 1 from the lower left corner.</summary>
public sealed record CameraAnchor(Vector3 SceneAnchorPosition, Vector2 CameraAnchorViewportPosition);
