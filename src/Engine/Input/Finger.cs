using System.Numerics;

namespace Redoubt.Engine;

/// <summary>A finger on the screen, or a held mouse button.</summary>
public sealed class Finger
{
    /// <summary>The tip of a true finger rolls further than a mouse trembles.</summary>
    private const float Roll = 2;

    private readonly double beganAt;
    private Vector2 positionAtFrameStart;
    private float furthest;

    internal Finger(long id, Vector2 position, bool beganOverInterface)
    {
        Id = id;
        beganAt = Time.Real;
        StartPosition = Position = positionAtFrameStart = position;
        BeganOverInterface = beganOverInterface;
    }

    public long Id { get; }

    public Vector2 StartPosition { get; }

    /// <summary>Pixels from the lower left corner of the screen.</summary>
    public Vector2 Position { get; private set; }

    /// <summary>Pixels moved in this frame.</summary>
    public Vector2 Movement => Position - positionAtFrameStart;

    /// <summary>Real seconds since it was put down.</summary>
    public float HeldTime => (float)(Time.Real - beganAt);

    public bool BeganOverInterface { get; }

    /// <summary>A left mouse button or a true finger: only these press buttons of the interface.</summary>
    public bool IsPrimary => Id >= Input.LeftMouseButton;

    /// <summary>It was put down only a moment ago and has stayed in its place.</summary>
    public bool IsShortAndStill => HeldTime < Input.ShortTime && !HasLeftPlace;

    /// <summary>A slow hand taps as well; of several fingers, one may only rest while another one moves the view.</summary>
    internal bool CouldBeTap => !HasLeftPlace && (!HadCompany || HeldTime < Input.ShortTime);

    internal bool HadCompany { get; set; }

    /// <summary>It has been further from its start than a finger trembles.</summary>
    public bool HasLeftPlace => furthest >= Input.DragTolerance * (Id >= 0 ? Roll : 1);

    internal void startFrame() => positionAtFrameStart = Position;

    internal void move(Vector2 position)
    {
        Position = position;
        furthest = Math.Max(furthest, Vector2.Distance(position, StartPosition));
    }

    public override string ToString() => $"finger {Id} at {Position}";
}
