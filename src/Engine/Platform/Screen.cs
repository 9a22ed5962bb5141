using System.Numerics;

namespace Redoubt.Engine;

/// <summary>The picture that the player sees. Without a window it is as large as it was set last, 1920 × 1080 at first.</summary>
public static class Screen
{
    private static readonly Vector2 usualSize = new(1920, 1080);

    /// <summary>In real pixels; screen positions count in them, from the lower left corner.</summary>
    public static Vector2 Size
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Canvas.screenResized();
        }
    } = usualSize;

    public static int Width => (int)Size.X;

    public static int Height => (int)Size.Y;

    public static float AspectRatio => Size.X / Size.Y;

    public static float DotsPerInch { get; internal set; } = 96;

    public static float AreaInSquareInches => Size.X * Size.Y / (DotsPerInch * DotsPerInch);

    internal static void reset()
    {
        Size = usualSize;
        DotsPerInch = 96;
    }
}
