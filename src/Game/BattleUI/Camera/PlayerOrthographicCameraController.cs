using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// The player's view of the battle. It follows a finger and coasts when that is lifted, and wheel or two fingers change its
/// size around the place that they point at.
/// </summary>
public sealed partial class PlayerOrthographicCameraController : OrthographicCameraController
{
    private const float LargestZoomStep = 2;

    /// <summary>A notch of the wheel counts as if it had been turned in a frame of this length, whatever the frame rate is.</summary>
    private const float WheelTime = 1f / 60;

    /// <summary>How fast the view catches up with the wheel, per second.</summary>
    private const float WheelFollowing = 14;

    private const float SmallestZoom = 0.002f;

    /// <summary>Seconds over which the speed of a finger is measured: single frames catch two of its moves, or none.</summary>
    private const float SpeedMeasureTime = 0.035f;

    private const float SlowestGlide = 0.1f;
    private const float MouseZoomSensitivity = 35;

    /// <summary>World units per second squared.</summary>
    private const float CameraDeceleration = 100;

    /// <summary>Carries the ears, which stay below the view.</summary>
    public Transform? proxyAudioListener;

    private readonly Action onDragStartAction;
    private readonly Action<Vector2> onDragAction;
    private readonly Action onDragEndAction;
    private InputManager? input;
    private Vector2 velocity;
    private Vector2 draggedThisFrame;
    private bool isGliding;

    /// <summary>What the wheel has asked for and the view hasn't done yet, in units of its size.</summary>
    private float wheelZoomLeft;

    private Vector2 wheelZoomCentre;

    public PlayerOrthographicCameraController()
    {
        (onDragStartAction, onDragAction, onDragEndAction) = (onDragStart, onDrag, onDragEnd);
        OnMoveCallback.add(placeEars);
        OnZoomCallback.add(placeEars);
    }

    /// <summary>The window has another size and the view is fitted to it. Who must be seen can see to it now.</summary>
    public Callback OnFittedToScreenCallback { get; } = new();

    /// <summary>The view moves, but not because the player wants to see something else.</summary>
    public bool IsFittingToScreen { get; private set; }

    private float UnitsPerPixel => 2 * OrthographicSize / Screen.Height;

    public void fitToScreen(float size)
    {
        IsFittingToScreen = true;
        resizeWithinLimits(size);
        OnFittedToScreenCallback.invoke();
        IsFittingToScreen = false;
    }

    /// <summary>Moves the view no further than it must, and than the edge of the field lets it.</summary>
    public void bringIntoView(Rect area)
    {
        var view = CameraManager.Instance.getCameraWorldSpaceRect();
        moveWithinLimits(Vector2.Max(Vector2.Zero, area.Max - view.Max) + Vector2.Min(Vector2.Zero, area.Min - view.Min));
    }

    protected override void onEnabled()
    {
        input = InputManager.IfPresent;
        input?.OnSingleFingerDragStart.add(onDragStartAction);
        input?.OnSingleFingerDrag.add(onDragAction);
        input?.OnSingleFingerDragEnd.add(onDragEndAction);
        placeEars();
    }

    protected override void onDisabled()
    {
        input?.OnSingleFingerDragStart.remove(onDragStartAction);
        input?.OnSingleFingerDrag.remove(onDragAction);
        input?.OnSingleFingerDragEnd.remove(onDragEndAction);
        (isGliding, wheelZoomLeft) = (false, 0);
    }

    protected override void onFrame()
    {
        if (!IsCameraControlEnabled || !input.exists()) return;
        zoom(input);
        if (Time.RealDeltaTime <= 0) return;
        if (isGliding) glide(Time.RealDeltaTime);
        else measureSpeed(Time.RealDeltaTime);
    }

    private void onDragStart()
    {
        interruptTweens();
        (isGliding, velocity, draggedThisFrame) = (false, default, default);
    }

    private void onDrag(Vector2 pixels) => draggedThisFrame += moveWithinLimits(-pixels * UnitsPerPixel);

    private void onDragEnd() => isGliding = true;

    private void measureSpeed(float seconds)
    {
        velocity = Vector2.Lerp(velocity, draggedThisFrame / seconds, 1 - MathF.Exp(-seconds / SpeedMeasureTime));
        draggedThisFrame = default;
    }

    /// <summary>Slows down evenly, and stops at the edge of the field or when the battle is paused.</summary>
    private void glide(float seconds)
    {
        var speed = velocity.Length();
        isGliding = speed >= SlowestGlide && TimeManager.DeltaTime > 0;
        if (!isGliding) return;
        var time = MathF.Min(seconds, speed / CameraDeceleration);
        var way = velocity / speed * (speed * time - CameraDeceleration * time * time / 2);
        var isCut = (moveWithinLimits(way) - way).LengthSquared() > 1e-8f;
        velocity = isCut ? default : velocity * (1 - CameraDeceleration * time / speed);
    }

    private void zoom(InputManager input)
    {
        if (input.FingerSeparationDelta is { } pixels)
        {
            wheelZoomLeft = 0;
            if (pixels != 0) zoomAround(input.ZoomCentre, pixels * UnitsPerPixel);
            return;
        }

        if (TimeManager.DeltaTime <= 0) return;
        if (input.MouseScrollWheelDelta != 0)
        {
            wheelZoomLeft -= input.MouseScrollWheelDelta * WheelTime * MouseZoomSensitivity * 10;
            wheelZoomCentre = input.ZoomCentre;
        }

        if (wheelZoomLeft == 0) return;
        var step = wheelZoomLeft * (1 - MathF.Exp(-WheelFollowing * Time.RealDeltaTime));
        if (MathF.Abs(wheelZoomLeft) < SmallestZoom) step = wheelZoomLeft;
        var before = OrthographicSize;
        zoomAround(wheelZoomCentre, step);
        // At the limit the rest is forgotten, so that turning back works at once.
        wheelZoomLeft = before == OrthographicSize ? 0 : wheelZoomLeft - step;
    }

    /// <summary>What lies at the pixel stays there, as far as the field's edge allows it.</summary>
    private void zoomAround(Vector2 pixel, float change)
    {
        interruptTweens();
        var place = Camera.screenToWorld(new(pixel, 0));
        resizeWithinLimits(OrthographicSize + Math.Clamp(change, -LargestZoomStep, LargestZoomStep));
        moveWithinLimits((place - Camera.screenToWorld(new(pixel, 0))).asVector2());
    }

    private void placeEars()
    {
        if (!proxyAudioListener.exists() || !GlobalManagerRegistry.isManagerRegistered<SceneManager>()) return;
        if (AudioManager.IfPresent is not { } audio) return;
        var fractionZoomedOut = Constraints?.OrthographicSizeConstraint.getFractionOf(OrthographicSize) ?? 1;
        proxyAudioListener.Position = audio.getCameraAudioProxyPosition(Position, Transform.Forward, fractionZoomedOut);
    }
}
