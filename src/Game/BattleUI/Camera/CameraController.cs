using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Stands on the camera's object; whoever moves the view does it here, so that others hear of it.</summary>
public abstract class CameraController : CompRefEnhancedBehaviour
{
    /// <summary>Nobody hears of smaller moves until they add up.</summary>
    private const float SmallestMove = 0.1f;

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
    public float OrthographicSize
    {
        get => Camera.OrthographicSize;
        set
        {
            var before = Camera.OrthographicSize;
            Camera.OrthographicSize = value;
            if (before.truncatedEquals(value, 2)) return;
            OnZoomCallback.invoke();
            OneTimeOnZoomCallback.invokeOnce();
        }
    }

    /// <summary>The player may move the view.</summary>
    public bool IsCameraControlEnabled { get; private set; }

    public Callback OnMoveCallback { get; } = new();

    public Callback OnZoomCallback { get; } = new();

    public Callback OneTimeOnMoveCallback { get; } = new();

    public Callback OneTimeOnZoomCallback { get; } = new();

    /// <summary>Once, the next time that the player gets control.</summary>
    public Callback OnCameraControlEnabledCallback { get; } = new();

    protected Camera Camera => field ??= getComponent<Camera>()!;

    public void enableCameraController()
    {
        Enabled = true;
        IsCameraControlEnabled = true;
        OnCameraControlEnabledCallback.invokeOnce();
    }

    public void disableCameraController()
    {
        Enabled = false;
        IsCameraControlEnabled = false;
    }

    private void noticeMove()
    {
        var moved = Vector3.Abs(Transform.Position - positionLastMoveCallbackInvoked);
        if (MathF.Max(moved.X, MathF.Max(moved.Y, moved.Z)) <= SmallestMove) return;
        positionLastMoveCallbackInvoked = Transform.Position;
        OnMoveCallback.invoke();
        OneTimeOnMoveCallback.invokeOnce();
    }
}
