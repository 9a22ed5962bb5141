using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Points the picture of a thrown thing along its way, and lays its shadow on the ground below.</summary>
internal sealed class ThrownBody : CompRefEnhancedBehaviour
{
    private static readonly Quaternion lying = Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.PI / 2);

    private Vector3 lastPosition;

    public SpriteRenderer Body { get; set; } = null!;

    public SpriteRenderer Shadow { get; set; } = null!;

    protected override void onEnabled() => lastPosition = Position;

    protected override void onAfterFrame()
    {
        if (!Body.Enabled) return;
        var way = Position - lastPosition;
        lastPosition = Position;
        if (way != Vector3.Zero) Body.Transform.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(way.Y, way.X));

        // The higher it flies, the softer.
        var height = MathF.Max(SceneManager.getDistanceToGroundPlane(Position), 0);
        Shadow.Transform.Position = SceneManager.getClosestPointOnGround(Position);
        Shadow.Transform.Rotation = SceneManager.BaseRotation * lying;
        Shadow.Transform.LocalScale = new((0.3f + 0.1f * height) / Shadow.Sprite!.Size.X);
        Shadow.Colour = Colour.Black.withAlpha(0.75f / (1 + 0.45f * height));
    }
}
