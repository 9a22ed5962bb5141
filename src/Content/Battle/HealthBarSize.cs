using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>
/// Keeps a health bar small and sharp at every zoom, and its dark frame around it. A unit without a scratch shows no bar, nor
/// does a dead one.
/// </summary>
internal sealed class HealthBarSize : Component
{
    private const float Width = 42;
    private const float Height = 5;
    private const float Border = 1.5f;

    /// <summary>Pixels of a screen this high.</summary>
    private const float ScreenHeight = 1080;

    /// <summary>
    /// Half the height of the view in which the bar has its true size. Nearer it grows a little, farther it shrinks a little.
    /// </summary>
    private const float UsualView = 6.5f;
    private const float Growth = 0.4f;

    private float widthShown;

    public Transform Size { get; set; } = null!;

    public SpriteRenderer Back { get; set; } = null!;

    public SpriteRenderer Health { get; set; } = null!;

    public SpriteRenderer Lost { get; set; } = null!;

    private HealthBar Bar => field ??= SceneObject.getComponent<HealthBar>()!;

    protected override void onAfterFrame()
    {
        Back.Enabled = Health.Enabled = Lost.Enabled = Bar.HealthFraction is > 0.001f and < 0.999f;
        if (!Back.Enabled) return;
        if (Back.Alpha != Health.Alpha) Back.Alpha = Health.Alpha;
        (Back.SortingLayerId, Back.SortingOrder) = (Health.SortingLayerId, Health.SortingOrder);
        if (Camera.Main is not { } camera) return;
        var view = camera.OrthographicSize;
        var pixel = 2 * view / ScreenHeight * MathF.Pow(UsualView / view, Growth);
        var width = Transform.LocalScale.X;
        if (Size.LocalScale.Y == Height * pixel && widthShown == width) return;
        widthShown = width;
        Size.LocalScale = new(Width * pixel, Height * pixel, 1);
        Back.Transform.LocalScale = new(1 + 2 * Border / (Width * width), 1 + 2 * Border / Height, 1);
    }
}
