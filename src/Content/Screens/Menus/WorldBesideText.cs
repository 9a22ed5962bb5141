using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Moves a world to the right where a narrow window would put it under the text. Players may reshape the window.</summary>
internal sealed class WorldBesideText : Component
{
    public VirtualCamera Camera { get; set; } = null!;

    /// <summary>Where the world's middle is in a window that is wide enough.</summary>
    public Vector2 Place { get; set; }

    /// <summary>Of the world's middle to the left edge of the screen, in units of the interface.</summary>
    public float SmallestDistance { get; set; }

    protected override void onFrame()
    {
        var width = Canvas.ReferenceHeight * Screen.Width / Screen.Height;
        // In the widest windows the view would turn past the end of the sky.
        var edge = MathF.Tan(float.DegreesToRadians(Camera.FieldOfView / 2)) * Screen.AspectRatio;
        var farthest = 0.5f + MathF.Tan(MathF.Max(0, StarSky.Width - MathF.Atan(edge))) / edge / 2;
        Camera.AimPoint = Place with { X = MathF.Min(MathF.Max(Place.X, SmallestDistance / width), farthest) };
    }
}
