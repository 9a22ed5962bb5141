using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Stands on the camera's object; whoever moves the view does it here, so that others hear of it.</summary>
public abstract class CameraController : CompRefEnhancedBehaviour
{
    /// <summary>Nobody hears of smaller moves until they add up.</summary>
    private const float SmallestMove = 0.1f;

    private readonly Callback onMoveCallbacks = new();
    private readonly Callback onZoomCallbacks = new();
    private readonly Callback oneTimeOnMoveCallbacks = new();
    private readonly Callback oneTimeOnZoomCallbacks = new();
    private readonly Callback onCameraControlEnabledCallback = new();
    private Vector3 positionLastMoveCallbackInvoked;

    public override Vector3 Position
    {
        get => base.Position;
        set
        {
            base.Position = value;
            noticeMove();
        }
    }

    public override Vector3 LocalPosition
    {
        get => base.LocalPosition;
        set
        {
            base.LocalPosition = value;
            noticeMove();
        }
    }

    /// <summary>Half the height of the view.</summary>
    public virtual float OrthographicSize
    {
        get => Camera.OrthographicSize;
        set
        {
            var before = Camera.OrthographicSize;
            Camera.OrthographicSize = value;
            if (before.truncatedEquals(value, 2)) return;
            onZoomCallbacks.invoke();
            oneTimeOnZoomCallbacks.invokeOnce();
        }
    }

    /// <summary>The player may move the view.</summary>
    public bool IsCameraControlEnabled { get; private set; }

    protected Camera Camera => field ??= getComponent<Camera>()!;

    public void enableCameraController()
    {
        Enabled = true;
        IsCameraControlEnabled = true;
        onCameraControlEnabledCallback.invokeOnce();
    }

    public void disableCameraController()
    {
        Enabled = false;
        IsCameraControlEnabled = false;
    }

    /// <summary>Once, the next time that the player gets control.</summary>
    public void registerOnCameraControlEnabledCallback(Action handler) => onCameraControlEnabledCallback.add(handler);

    public void registerOnMoveCallback(Action handler) => onMoveCallbacks.add(handler);

    public void registerOnZoomCallback(Action handler) => onZoomCallbacks.add(handler);

    public void registerOneTimeOnMoveCallback(Action handler) => oneTimeOnMoveCallbacks.add(handler);

    public void registerOneTimeOnZoomCallback(Action handler) => oneTimeOnZoomCallbacks.add(handler);

    public void deRegisterOnMoveCallback(Action handler)
    {
        onMoveCallbacks.remove(handler);
        oneTimeOnMoveCallbacks.remove(handler);
    }

    public void deRegisterOnZoomCallback(Action handler)
    {
        onZoomCallbacks.remove(handler);
        oneTimeOnZoomCallbacks.remove(handler);
    }

    private void noticeMove()
    {
        var moved = Vector3.Abs(Transform.Position - positionLastMoveCallbackInvoked);
        if (MathF.Max(moved.X, MathF.Max(moved.Y, moved.Z)) <= SmallestMove) return;
        positionLastMoveCallbackInvoked = Transform.Position;
        onMoveCallbacks.invoke();
        oneTimeOnMoveCallbacks.invokeOnce();
    }
}
