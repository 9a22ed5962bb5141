using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Lays the shadow of something that flies where the light throws it: the higher, the wider and softer.</summary>
public sealed class FakeShadowCaster : CompRefEnhancedBehaviour
{
    private static readonly Quaternion lying = Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.PI / 2);

    /// <summary>Units across, on the ground.</summary>
    public float size = 0.3f;

    /// <summary>A child with a soft round spot.</summary>
    public SpriteRenderer Shadow { get; set; } = null!;

    /// <summary>When the caster has moved.</summary>
    protected override void onBeforeDrawing()
    {
        if (!Shadow.Enabled || SceneManager.Instance.getShadowPosition(Position) is not { } place) return;
        var height = SceneManager.Instance.getDistanceToGroundPlane(Position);
        Shadow.Transform.Position = place;
        Shadow.Transform.Rotation = SceneManager.Instance.BaseRotation * lying;
        Shadow.Transform.LocalScale = new(size * (1.4f + height / 3) / Shadow.Sprite!.Size.X);
        Shadow.Alpha = 0.75f / (1 + height / 2);
    }
}
