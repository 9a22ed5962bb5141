using System.Numerics;

namespace Redoubt.Engine;

/// <summary>One camera drawing once, or the plane of pixels that lies over all cameras.</summary>
public sealed class DrawPass
{
    internal DrawPass(RenderQueue queue) => Queue = queue;

    /// <summary>Where triangles go, in world space; over the screen in pixels from its lower left corner.</summary>
    public RenderQueue Queue { get; }

    /// <summary>None for the plane over the screen, which is drawn last.</summary>
    public Camera? Camera { get; internal set; }

    public bool IsOverScreen => Camera is null;

    /// <summary>Size of the picture in pixels.</summary>
    public Vector2 PixelSize { get; internal set; }

    public int CullingMask { get; internal set; } = -1;

    internal Matrix4x4 ViewProjection { get; set; }

    /// <summary>From the viewer to a point; everywhere the same without perspective.</summary>
    public Vector3 directionTo(Vector3 position) =>
        Camera is { IsOrthographic: false } ? Vector3.Normalize(position - ViewPosition) : ViewForward;

    /// <summary>How many units one pixel covers at a point.</summary>
    public float unitsPerPixel(Vector3 position)
    {
        if (Camera is null) return 1;
        if (Camera.IsOrthographic) return Camera.OrthographicSize * 2 / PixelSize.Y;
        return MathF.Abs(distanceTo(position)) * MathF.Tan(Camera.FieldOfView * MathF.PI / 360) * 2 / PixelSize.Y;
    }

    internal Vector3 ViewPosition { get; set; }

    internal Vector3 ViewForward { get; set; } = Vector3.UnitZ;

    /// <summary>Whether objects of this layer (0 to 31) are drawn.</summary>
    public bool shows(int layer) => (CullingMask & 1 << layer) != 0;

    /// <summary>The value for <see cref="DrawState.Distance"/>.</summary>
    public float distanceTo(Vector3 position) => Vector3.Dot(position - ViewPosition, ViewForward);
}
