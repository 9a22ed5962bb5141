using System.Numerics;

namespace Redoubt.Engine;

public enum ParticleCollisionKind
{
    /// <summary>Endless planes, given by transforms: through their position, across their up direction.</summary>
    Planes,

    /// <summary>The solid colliders of the world.</summary>
    World,
}

/// <summary>What happens to particles that meet something.</summary>
public sealed class ParticleCollision
{
    public bool IsEnabled { get; set; }

    public ParticleCollisionKind Kind { get; set; }

    public List<Transform> Planes { get; } = [];

    public int LayerMask { get; set; } = -1;

    /// <summary>How much of the speed toward the surface comes back.</summary>
    public float Bounce { get; set; }

    /// <summary>How much of the speed along the surface is lost.</summary>
    public float Friction { get; set; }

    /// <summary>How much of its lifetime a hit takes from a particle; 1 ends it.</summary>
    public float LifetimeLoss { get; set; }

    /// <summary>Tells the components of the system's object that implement <see cref="IParticleCollisionListener"/>.</summary>
    public bool SendsMessages { get; set; }

    /// <summary>Replaces the plane at an index, or adds it.</summary>
    public void setPlane(int index, Transform plane)
    {
        if (index < Planes.Count) Planes[index] = plane;
        else Planes.Add(plane);
    }
}

/// <summary>One particle meeting one thing. The velocity is the one with which it came.</summary>
public readonly record struct ParticleHit(SceneObject SceneObject, Vector3 Point, Vector3 Normal, Vector3 Velocity, int ColliderId);

/// <summary>Called in the particle update, once for each object that was hit; the hits are then read from the system.</summary>
public interface IParticleCollisionListener
{
    void onParticleCollision(ParticleSystem system, SceneObject hit);
}
