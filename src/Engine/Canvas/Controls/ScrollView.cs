using System.Numerics;

namespace Redoubt.Engine;

/// <summary>
/// Moves its content behind a window by drag, wheel and bar. Let go while moving, the content glides on. It needs a
/// <see cref="ViewWindow"/> on the object that holds the content, and a graphic that takes the touches.
/// </summary>
public sealed class ScrollView : Component, IDragHandler, IWheelHandler
{
    private const float UnitsPerNotch = 60;
    private const float GlideLeftAfterSecond = 0.06f;
    private const float SlowestGlide = 8;

    private Vector2 velocity;
    private Finger? dragging;

    /// <summary>Below the window; its pivot and anchors should lie at the upper left.</summary>
    public RectTransform? Content { get; set; }

    public Slider? VerticalBar { get; set; }

    public bool ScrollsSideways { get; set; }

    public bool ScrollsUpAndDown { get; set; } = true;

    /// <summary>0 at the left and the bottom, 1 at the right and the top.</summary>
    public Vector2 Position
    {
        get
        {
            var room = Room;
            var from = Offset;
            return new(room.X > 0 ? from.X / room.X : 0, room.Y > 0 ? 1 - from.Y / room.Y : 1);
        }
        set
        {
            velocity = Vector2.Zero;
            Offset = new Vector2(value.X, 1 - value.Y) * Room;
        }
    }

    /// <summary>How far the content has been pushed left and up, in its own units.</summary>
    public Vector2 Offset
    {
        get
        {
            if (!Content.exists() || Content.Parent is not { } window) return default;
            var (outer, inner) = (window.Rect, Content.Rect);
            var place = Content.Transform.LocalPosition;
            return new(outer.MinX - (place.X + inner.MinX), place.Y + inner.MaxY - outer.MaxY);
        }
        set
        {
            if (!Content.exists()) return;
            var change = Vector2.Clamp(value, Vector2.Zero, Room) - Offset;
            if (change != Vector2.Zero) Content.AnchoredPosition += new Vector2(-change.X, change.Y);
            showBar();
        }
    }

    /// <summary>It glides no further.</summary>
    public void stop() => velocity = Vector2.Zero;

    private Vector2 Room =>
        Content.exists() && Content.Parent is { } window ? Vector2.Max(Content.Size - window.Size, Vector2.Zero) : default;

    public void onDragStarted(Finger finger)
    {
        dragging = finger;
        velocity = Vector2.Zero;
    }

    public void onDragged(Finger finger)
    {
    }

    public void onDragEnded(Finger finger) => dragging = null;

    public void onWheelTurned(float amount)
    {
        velocity = Vector2.Zero;
        var way = -amount / Input.WheelNotch * UnitsPerNotch;
        Offset += ScrollsUpAndDown ? new(0, way) : new(way, 0);
    }

    protected internal override void onCreated()
    {
        if (VerticalBar.exists()) VerticalBar.Changed += part => Position = Position with { Y = part };
    }

    protected internal override void onDisabled() => (dragging, velocity) = (null, default);

    protected internal override void onFrame()
    {
        if (dragging is not null) follow(dragging);
        else glide();
        // The content may have another size than in the last frame.
        Offset = Offset;
    }

    private void follow(Finger finger)
    {
        if (!Content.exists() || Content.Parent is not { } window) return;
        if (!window.tryGetLocalPoint(finger.Position, out var now)) return;
        if (!window.tryGetLocalPoint(finger.Position - finger.Movement, out var before)) return;
        var way = new Vector2(ScrollsSideways ? before.X - now.X : 0, ScrollsUpAndDown ? now.Y - before.Y : 0);
        Offset += way;
        if (Time.RealDeltaTime > 0) velocity = Vector2.Lerp(velocity, way / Time.RealDeltaTime, 0.5f);
    }

    private void glide()
    {
        if (velocity == Vector2.Zero) return;
        Offset += velocity * Time.RealDeltaTime;
        velocity *= MathF.Pow(GlideLeftAfterSecond, Time.RealDeltaTime);
        if (velocity.Length() < SlowestGlide) velocity = Vector2.Zero;
    }

    private void showBar()
    {
        if (!VerticalBar.exists()) return;
        VerticalBar.SceneObject.Active = Room.Y > 0.5f;
        VerticalBar.setSilently(Position.Y);
    }
}
