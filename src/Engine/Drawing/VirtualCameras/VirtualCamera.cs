using System.Numerics;

namespace Redoubt.Engine;

/// <summary>
/// A view that a real camera may take: that of the highest priority, and of equal ones the youngest. A
/// <see cref="VirtualCameraFollower"/> on the real camera glides there.
/// </summary>
public sealed class VirtualCamera : Component
{
    private static readonly List<VirtualCamera> enabledCameras = [];

    public int Priority { get; set; }

    /// <summary>Degrees from the lower to the upper edge of the view.</summary>
    public float FieldOfView { get; set; } = 60;

    /// <summary>None to look along its own forward.</summary>
    public Transform? LookAt { get; set; }

    /// <summary>Where in the view that is seen, from 0 to 1, from the lower left.</summary>
    public Vector2 AimPoint { get; set; } = new(0.5f);

    internal static VirtualCamera? Best
    {
        get
        {
            VirtualCamera? best = null;
            foreach (var camera in enabledCameras)
                if (best is null || camera.Priority >= best.Priority) best = camera;
            return best;
        }
    }

    internal (Vector3 Position, Quaternion Rotation, float FieldOfView) View
    {
        get
        {
            var position = Transform.Position;
            if (!LookAt.exists()) return (position, Transform.Rotation, FieldOfView);
            var slope = MathF.Tan(FieldOfView * MathF.PI / 360);
            var aim = (AimPoint * 2 - Vector2.One) * new Vector2(slope * Screen.AspectRatio, slope);
            var rotation = Rotations.look(LookAt.Position - position, Vector3.UnitY)
                * Quaternion.Inverse(Rotations.look(new(aim, 1), Vector3.UnitY));
            return (position, rotation, FieldOfView);
        }
    }

    protected internal override void onEnabled() => enabledCameras.Add(this);

    protected internal override void onDisabled() => enabledCameras.Remove(this);

    internal static void reset() => enabledCameras.Clear();
}
