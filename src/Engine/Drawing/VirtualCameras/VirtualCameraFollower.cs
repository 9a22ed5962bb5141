using System.Numerics;

namespace Redoubt.Engine;

/// <summary>Lets the camera on its object show what the best <see cref="VirtualCamera"/> shows, and glide to the next one.</summary>
public sealed class VirtualCameraFollower : Component
{
    /// <summary>Scaled seconds from one view to another.</summary>
    private const float GlideTime = 1.2f;

    private Camera camera = null!;
    private VirtualCamera? followed;
    private (Vector3 Position, Quaternion Rotation, float FieldOfView) start;
    private float progress = 1;

    protected internal override void onCreated() => camera = getComponent<Camera>()!;

    protected internal override void onAfterFrame()
    {
        if (VirtualCamera.Best is not { } best) return;
        if (best != followed)
        {
            // The first view is simply there.
            progress = followed is null ? 1 : 0;
            start = (Transform.Position, Transform.Rotation, camera.FieldOfView);
            followed = best;
        }

        progress = MathF.Min(1, progress + Time.DeltaTime / GlideTime);
        var share = Ease.InOutCubic.apply(progress);
        var end = best.View;
        Transform.Position = Vector3.Lerp(start.Position, end.Position, share);
        Transform.Rotation = Quaternion.Slerp(start.Rotation, end.Rotation, share);
        camera.IsOrthographic = false;
        camera.FieldOfView = float.Lerp(start.FieldOfView, end.FieldOfView, share);
    }
}
