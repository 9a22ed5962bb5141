using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Lays a wall of fire where the particles of its object's stream reach the ground.</summary>
public sealed class FlameWallController : CompRefEnhancedBehaviour, IParticleCollisionListener
{
    /// <summary>How far the stream has to advance until the next place catches fire.</summary>
    private const float SegmentLength = 0.35f;

    public TemplateInstance<FlameWall> flameWallTemplateInstance = new();

    private readonly List<ParticleHit> collisionEvents = [];
    private float newWallTime;
    private Vector3 lastFlamePosition;

    public Weapon? ParentWeapon { get; set; }

    /// <summary>What lands after so many seconds belongs to another wall.</summary>
    public void onNewWallStart(float delay) => newWallTime = TimeManager.TimeSinceLevelLoaded + delay;

    public void onParticleCollision(ParticleSystem system, SceneObject hit)
    {
        if (flameWallTemplateInstance.Template is null)
        {
            logError("No flame wall template specified");
            return;
        }

        system.getHits(collisionEvents, hit);
        foreach (var drop in collisionEvents)
        {
            var startNewWall = TimeManager.TimeSinceLevelLoaded >= newWallTime;
            if (!startNewWall && Vector3.Dot(drop.Point - lastFlamePosition, Transform.Forward) <= SegmentLength) continue;
            if (startNewWall) begin(drop);
            lastFlamePosition = drop.Point;
            flameWallTemplateInstance.Instance!.growWallToIncludePoint(drop.Point);
        }
    }

    private void begin(ParticleHit drop)
    {
        var direction = Rotations.look(SceneManager.Instance.getProjectionOnToGroundPlane(drop.Velocity), SceneManager.Instance.BaseUpVector);
        ResourceManager.Instance.loadInstance(flameWallTemplateInstance, drop.Point, direction)!.ParentWeapon = ParentWeapon;
        newWallTime = float.MaxValue;
    }
}
