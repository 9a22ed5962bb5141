using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Flies by itself from a weapon to a point on the ground. What the landing does, and the return to the pool, are up to
/// the derived kinds.
/// </summary>
public class Projectile : CompRefEnhancedBehaviour
{
    /// <summary>So near to its target the projectile begins to light the ground.</summary>
    private const float GroundGlowDistance = 3;

    public AudioClipList? impactAudioClipList;

    /// <summary>The body, which points along the flight: the meshes below the object unless some are listed.</summary>
    public readonly List<Renderer> renderersToDisableOnImpact = [];

    /// <summary>What else is seen only in flight, such as a trail or a flare.</summary>
    public readonly List<Renderer> particleSystemRenderersToDisableOnImpact = [];

    /// <summary>Lights the ground where the projectile is about to land.</summary>
    public TemplateDesc<LightDecalEffect>? groundGlowEffectTemplate;

    private ParticleSystemController? trailParticleSystemController;
    private Animator? animator;
    private LightDecalEffect? groundLightDecalEffectInstance;
    private Flight? flight;

    private enum FlightKind
    {
        Fired,
        Dropped,
    }

    private record struct Flight(
        FlightKind Kind, Vector3 Start, Vector3 Velocity, float FlightTime, Vector3 Target, float StartTime, Vector3 LastPosition);

    /// <summary>Whose damage the projectile does.</summary>
    public Weapon? ParentWeapon { get; set; }

    /// <summary>On an arc that leaves at the given angle above the ground.</summary>
    public virtual void fire(Vector3 startPosition, Vector3 targetPositionOnGround, float firingAngleDegrees)
    {
        initialise();
        Position = startPosition;
        var properties = calculateFlightProperties(startPosition, targetPositionOnGround, firingAngleDegrees);
        begin(FlightKind.Fired, properties, targetPositionOnGround);
    }

    /// <summary>From where it is, down by the distance.</summary>
    public void drop(Vector3 initialVelocity, float dropDistance, Vector3 targetPosition)
    {
        initialise();
        begin(FlightKind.Dropped, new(MathF.Sqrt(2 * dropDistance / SceneManager.Gravity), initialVelocity), targetPosition);
    }

    /// <summary>An arc that can't reach the target has no flight time.</summary>
    public FlightProperties calculateFlightProperties(
        Vector3 startPosition, Vector3 targetPositionOnGround, float firingElevationAngleDegrees) =>
        FlightProperties.calculate(SceneManager.Instance, startPosition, targetPositionOnGround, firingElevationAngleDegrees);

    public void playImpactSound()
    {
        if (impactAudioClipList?.getRandomAudioClip() is { } clip) AudioSourceController?.playClipOnce(clip);
    }

    public override void onRelease()
    {
        base.onRelease();
        flight = null;
        releaseGroundGlow();
    }

    protected override void onCreated()
    {
        base.onCreated();
        trailParticleSystemController = getComponent<ParticleSystemController>();
        animator = SceneObject.getComponentInChildren<Animator>(includeInactive: false);
        if (renderersToDisableOnImpact.Count > 0) return;
        var meshes = new List<MeshRenderer>();
        SceneObject.getComponentsInChildren(meshes, includeInactive: true);
        renderersToDisableOnImpact.AddRange(meshes);
    }

    protected override void onFrame()
    {
        if (flight is not { } current) return;
        var time = TimeManager.TimeSinceLevelLoaded - current.StartTime;
        var position = current.Start + current.Velocity * time + SceneManager.Instance.GravityVector * (time * time / 2);
        var hasPassedTarget = Vector3.Dot(current.Target - current.LastPosition, current.Target - position) < 0;
        if (hasPassedTarget || time >= current.FlightTime)
        {
            flight = null;
            Position = current.Target;
            onImpact();
            return;
        }

        if (current.Kind == FlightKind.Fired)
        {
            lookAlong(current.Velocity + SceneManager.Instance.GravityVector * time);
            flight = current with { LastPosition = position };
        }

        Position = position;
        if (current.Kind == FlightKind.Fired) lightGround(current.Target);
    }

    protected override void onDisabled() => flight = null;

    /// <summary>Makes the projectile visible again.</summary>
    protected void initialise()
    {
        show(true);
        trailParticleSystemController?.play();
        animator?.rebind();
    }

    /// <summary>The projectile has landed, and is seen no more.</summary>
    protected virtual void onImpact()
    {
        playImpactSound();
        trailParticleSystemController?.stop();
        releaseGroundGlow();
        show(false);
    }

    private void begin(FlightKind kind, FlightProperties properties, Vector3 target) => flight = new(
        kind, Position, properties.StartingVelocity, properties.FlightTime, target, TimeManager.TimeSinceLevelLoaded, Position);

    private void lookAlong(Vector3 direction)
    {
        var rotation = Rotations.look(direction, SceneManager.Instance.BaseUpVector);
        foreach (var renderer in renderersToDisableOnImpact) renderer.Transform.Rotation = rotation;
    }

    private void lightGround(Vector3 target)
    {
        if (groundGlowEffectTemplate?.Template is null) return;
        var distance = Vector3.Distance(target, Position);
        if (distance > GroundGlowDistance) return;
        groundLightDecalEffectInstance ??= ResourceManager.Instance.loadInstance(groundGlowEffectTemplate, target);
        groundLightDecalEffectInstance?.LocalScale = Vector3.One * (1 - distance / GroundGlowDistance);
    }

    private void releaseGroundGlow()
    {
        if (groundLightDecalEffectInstance is { } glow) ResourceManager.Instance.release(glow.SceneObject);
        groundLightDecalEffectInstance = null;
    }

    private void show(bool isVisible)
    {
        foreach (var renderer in renderersToDisableOnImpact) renderer.Enabled = isVisible;
        foreach (var renderer in particleSystemRenderersToDisableOnImpact) renderer.Enabled = isVisible;
    }
}
