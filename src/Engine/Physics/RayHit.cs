using System.Numerics;

namespace Redoubt.Engine;

/// <summary>Where a ray or a moving sphere met a collider. The normal points away from the collider.</summary>
public readonly record struct RayHit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance)
{
    public SceneObject SceneObject => Collider.SceneObject;
}
