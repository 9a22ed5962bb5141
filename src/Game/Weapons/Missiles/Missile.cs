using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Flies along a smooth way at its own speed, and explodes at the end of it.</summary>
public abstract class Missile : ExplosiveProjectile
{
    /// <summary>Of the way: the missile points so far ahead.</summary>
    private const float LookAhead = 0.1f;

    /// <summary>Heard for as long as it flies.</summary>
    public AudioClip? flightAudioClip;

    private float? flightStart;

    /// <summary>Units a second.</summary>
    public float Speed { get; set; }

    /// <summary>Missiles for one target land within this radius of it.</summary>
    public float ScatterDistance { get; set; }

    protected Spline FlightPath { get; } = new();

    /// <summary>For missiles that can only turn so fast.</summary>
    protected MissilePathPlanner PathPlanner => field ??= new(SceneManager.Instance);

    protected float FlightTime => FlightPath.Length / Speed;

    public override void onRelease()
    {
        base.onRelease();
        flightStart = null;
    }

    /// <summary>Begins the way that <see cref="FlightPath"/> was set to.</summary>
    protected void flyAlongPath()
    {
        flightStart = TimeManager.TimeSinceLevelLoaded;
        moveTo(0);
        if (flightAudioClip is not null) AudioSourceController?.playClipAndLoop(flightAudioClip);
    }

    protected override void onFrame()
    {
        if (flightStart is not { } start) return;
        var part = FlightTime > 0 ? (TimeManager.TimeSinceLevelLoaded - start) / FlightTime : 1;
        moveTo(part);
        if (part < 1) return;
        flightStart = null;
        AudioSourceController?.stopClip(flightAudioClip);
        onImpact();
    }

    protected override void onDisabled()
    {
        base.onDisabled();
        flightStart = null;
    }

    private void moveTo(float part)
    {
        Position = FlightPath.at(part * FlightPath.Length);
        var way = FlightPath.at((part + LookAhead) * FlightPath.Length) - Position;
        if (way != Vector3.Zero) Rotation = Rotations.look(way, SceneManager.Instance.BaseUpVector);
    }
}
