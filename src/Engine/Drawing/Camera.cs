using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Redoubt.Engine;

/// <summary>
/// Sees what lies in front of its object, along forward. Draws every frame while enabled. All conversions work without a
/// window. Screen points count in pixels and viewport points from 0 to 1, both from the lower left; their z is the distance
/// in front of the camera.
/// </summary>
public sealed class Camera : Component
{
    private static readonly List<Camera> enabledCameras = [];

    // One lane for each side of the view; the last two planes are near and far.
    private Vector128<float> sideX, sideY, sideZ, sideOffset;
    private Vector3 viewPosition, viewForward;

    /// <summary>The enabled camera that is drawn first.</summary>
    public static Camera? Main => enabledCameras.Count > 0 ? enabledCameras[0] : null;

    public bool IsOrthographic
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            viewChanged();
        }
    } = true;

    /// <summary>Half the height of the view in units.</summary>
    public float OrthographicSize
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            viewChanged();
        }
    } = 5;

    /// <summary>Degrees from the lower to the upper edge of the view, with perspective.</summary>
    public float FieldOfView
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            viewChanged();
        }
    } = 60;

    public float Near { get; set; } = 0.1f;

    public float Far { get; set; } = 200;

    /// <summary>One bit for each layer of scene objects that is drawn.</summary>
    public int CullingMask { get; set; } = -1;

    /// <summary>Cameras with smaller numbers draw first.</summary>
    public int Depth
    {
        get;
        set
        {
            field = value;
            if (enabledCameras.Remove(this)) join();
        }
    }

    /// <summary>Fills the picture first; none to draw over what is there.</summary>
    public Colour? Background { get; set; } = Colour.Black;

    /// <summary>Covers the finished picture; its alpha says how much.</summary>
    public Colour Fade { get; set; } = Colour.Clear;

    /// <summary>Strength of moving static over the finished picture, from 0 to 1.</summary>
    public float Noise { get; set; }

    internal static List<Camera> EnabledCameras => enabledCameras;

    internal Vector3 ViewPosition => viewPosition;

    internal Vector3 ViewForward => viewForward;

    private Vector2 PixelSize => Screen.Size;

    public void copySettings(Camera source)
    {
        Transform.Position = source.Transform.Position;
        Transform.Rotation = source.Transform.Rotation;
        IsOrthographic = source.IsOrthographic;
        OrthographicSize = source.OrthographicSize;
        FieldOfView = source.FieldOfView;
        (Near, Far) = (source.Near, source.Far);
        CullingMask = source.CullingMask;
        Background = source.Background;
    }

    /// <summary>Draws what this camera sees now, inside the call; also when it is disabled. Does nothing without a window.</summary>
    public void renderTo(RenderTexture target) => Graphics.drawInto(this, target);

    public Vector3 worldToViewport(Vector3 world)
    {
        var seen = Vector3.Transform(world - Transform.Position, Quaternion.Inverse(Transform.Rotation));
        var half = halfViewAt(seen.Z);
        return new(seen.X / half.X / 2 + 0.5f, seen.Y / half.Y / 2 + 0.5f, seen.Z);
    }

    public Vector3 viewportToWorld(Vector3 viewport)
    {
        var half = halfViewAt(viewport.Z);
        var seen = new Vector3((viewport.X - 0.5f) * 2 * half.X, (viewport.Y - 0.5f) * 2 * half.Y, viewport.Z);
        return Transform.Position + Vector3.Transform(seen, Transform.Rotation);
    }

    public Vector3 worldToScreen(Vector3 world) => viewportToScreen(worldToViewport(world));

    public Vector3 screenToWorld(Vector3 screen) => viewportToWorld(screenToViewport(screen));

    public Vector3 screenToViewport(Vector3 screen) => new(screen.X / PixelSize.X, screen.Y / PixelSize.Y, screen.Z);

    public Vector3 viewportToScreen(Vector3 viewport) => new(viewport.X * PixelSize.X, viewport.Y * PixelSize.Y, viewport.Z);

    /// <summary>From the near plane through a point of the view.</summary>
    public Ray viewportRay(Vector2 viewport)
    {
        var start = viewportToWorld(new(viewport, Near));
        return new(start, viewportToWorld(new(viewport, Near + 1)) - start);
    }

    public Ray screenRay(Vector2 screen) => viewportRay(screen / PixelSize);

    protected internal override void onEnabled() => join();

    protected internal override void onDisabled() => enabledCameras.Remove(this);

    internal static void reset() => enabledCameras.Clear();

    /// <summary>For questions about what they see on the screen.</summary>
    internal static void prepareAll()
    {
        foreach (var camera in enabledCameras) camera.prepare(Screen.AspectRatio);
    }

    /// <summary>Takes over the current place for a pass: culling and distances use it.</summary>
    internal void prepare(float aspectRatio)
    {
        viewPosition = Transform.Position;
        viewForward = Transform.Forward;
        Vector3 right = Transform.Right, up = Transform.Up;
        Vector3 toRight, toLeft, toTop, toBottom;
        float reach = 0, tall = 0;
        if (IsOrthographic)
        {
            (toRight, toLeft, toTop, toBottom) = (-right, right, -up, up);
            tall = OrthographicSize;
            reach = tall * aspectRatio;
        }
        else
        {
            var slope = MathF.Tan(FieldOfView * MathF.PI / 360);
            toRight = Vector3.Normalize(viewForward * slope * aspectRatio - right);
            toLeft = Vector3.Normalize(viewForward * slope * aspectRatio + right);
            toTop = Vector3.Normalize(viewForward * slope - up);
            toBottom = Vector3.Normalize(viewForward * slope + up);
        }
        sideX = Vector128.Create(toRight.X, toLeft.X, toTop.X, toBottom.X);
        sideY = Vector128.Create(toRight.Y, toLeft.Y, toTop.Y, toBottom.Y);
        sideZ = Vector128.Create(toRight.Z, toLeft.Z, toTop.Z, toBottom.Z);
        sideOffset = Vector128.Create(reach, reach, tall, tall);
    }

    /// <summary>Whether a box may be seen; true now and then for one just outside.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal bool sees(in Bounds bounds)
    {
        var centre = (bounds.Min + bounds.Max) * 0.5f - viewPosition;
        var extents = (bounds.Max - bounds.Min) * 0.5f;
        var inside = sideX * centre.X + sideY * centre.Y + sideZ * centre.Z + sideOffset
            + Vector128.Abs(sideX) * extents.X + Vector128.Abs(sideY) * extents.Y + Vector128.Abs(sideZ) * extents.Z;
        if (!Vector128.GreaterThanOrEqualAll(inside, Vector128<float>.Zero)) return false;
        float depth = Vector3.Dot(centre, viewForward), thickness = Vector3.Dot(extents, Vector3.Abs(viewForward));
        return depth + thickness >= Near && depth - thickness <= Far;
    }

    /// <summary>From world space to the picture; x right, y up, nothing mirrored.</summary>
    internal Matrix4x4 viewProjection(float aspectRatio)
    {
        var turn = Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(Transform.Rotation));
        var view = Matrix4x4.CreateTranslation(-Transform.Position) * turn;
        return view * (IsOrthographic
            ? Matrix4x4.CreateOrthographicLeftHanded(OrthographicSize * 2 * aspectRatio, OrthographicSize * 2, Near, Far)
            : Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(float.DegreesToRadians(FieldOfView), aspectRatio, Near, Far));
    }

    /// <summary>Canvases that follow the view must take their new place.</summary>
    private void viewChanged() => Transform.markStale();

    private Vector2 halfViewAt(float distance)
    {
        var tall = IsOrthographic ? OrthographicSize : distance * MathF.Tan(FieldOfView * MathF.PI / 360);
        return new(tall * PixelSize.X / PixelSize.Y, tall);
    }

    private void join()
    {
        var place = enabledCameras.FindIndex(other => other.Depth > Depth);
        enabledCameras.Insert(place < 0 ? enabledCameras.Count : place, this);
    }
}
