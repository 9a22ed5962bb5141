using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>
/// Keeps a health bar small and sharp at every zoom, with its dark frame around it, and above the bars that it would cover. A
/// unit without a scratch shows no bar, nor does a dead one.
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

    /// <summary>A crowd's bars don't climb beyond so many rows.</summary>
    private const int MostRows = 4;
    private const float RowsPerSecond = 14;

    /// <summary>Those in sight. Each makes room for those before it; wide ones come first, as buildings stay where they are.</summary>
    private static readonly List<HealthBarSize> shown = [];

    static HealthBarSize() => GameLoop.Resetting += shown.Clear;

    private float widthShown;
    private float rows;
    private bool isShown;

    public Transform Size { get; set; } = null!;

    public SpriteRenderer Back { get; set; } = null!;

    public SpriteRenderer Health { get; set; } = null!;

    public SpriteRenderer Lost { get; set; } = null!;

    private HealthBar Bar => field ??= SceneObject.getComponent<HealthBar>()!;

    protected override void onCreated() => Back.Enabled = Health.Enabled = Lost.Enabled = false;

    protected override void onAfterFrame()
    {
        show(Bar.HealthFraction is > 0.001f and < 0.999f);
        if (!isShown) return;
        if (Back.Alpha != Health.Alpha) Back.Alpha = Health.Alpha;
        (Back.SortingLayerId, Back.SortingOrder) = (Health.SortingLayerId, Health.SortingOrder);
        if (Camera.Main is not { } camera) return;
        var view = camera.OrthographicSize;
        var pixel = 2 * view / ScreenHeight * MathF.Pow(UsualView / view, Growth);
        var width = Transform.LocalScale.X;
        climb(pixel);
        if (Size.LocalScale.Y == Height * pixel && widthShown == width) return;
        widthShown = width;
        Size.LocalScale = new(Width * pixel, Height * pixel, 1);
        Back.Transform.LocalScale = new(1 + 2 * Border / (Width * width), 1 + 2 * Border / Height, 1);
    }
    protected override void onDisabled() => show(false);

    private void show(bool isOn)
    {
        if (isShown == isOn) return;
        isShown = Back.Enabled = Health.Enabled = Lost.Enabled = isOn;
        rows = 0;
        if (!isOn) shown.Remove(this);
        else if (Transform.LocalScale.X > 1) shown.Insert(0, this);
        else shown.Add(this);
    }

    private void climb(float pixel)
    {
        var rowHeight = (Height + 2 * Border + 1) * pixel;
        var free = 0f;
        while (free < MostRows && findBarInTheWay(free, rowHeight, pixel) is { } above) free = above;
        rows += Math.Clamp(free - rows, -RowsPerSecond * Time.DeltaTime, RowsPerSecond * Time.DeltaTime);
        Size.LocalPosition = new(0, rows * rowHeight, 0);
    }

    /// <summary>How many rows up there is room above it; none when nothing is in the way.</summary>
    private float? findBarInTheWay(float row, float rowHeight, float pixel)
    {
        var place = Transform.Position;
        foreach (var other in shown)
        {
            if (other == this) return null;
            var away = other.Transform.Position - place;
            var room = (Width * (Transform.LocalScale.X + other.Transform.LocalScale.X) / 2 + 2 * Border) * pixel;
            var otherRow = away.Y / rowHeight + other.rows;
            if (MathF.Abs(away.X) < room && MathF.Abs(otherRow - row) < 0.99f) return otherRow + 1;
        }

        return null;
    }
}
