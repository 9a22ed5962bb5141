/*
 * Gives places as fractions of the holder's width and height, counted from the lower left, so 1 is
 * the top. Style.at compares them with 0.5 to turn margins inward from the right and upper edges.
 */
using System.Numerics;

namespace Redoubt.Content;

/// <summary>Corners, edges and the middle of whatever holds a part.</summary>
public static class Place
{
    public static readonly Vector2 UpperLeft = new(0, 1);
    public static readonly Vector2 Top = new(0.5f, 1);
    public static readonly Vector2 UpperRight = new(1, 1);
    public static readonly Vector2 Left = new(0, 0.5f);
    public static readonly Vector2 Middle = new(0.5f, 0.5f);
    public static readonly Vector2 Right = new(1, 0.5f);
    public static readonly Vector2 LowerLeft = new(0, 0);
    public static readonly Vector2 Bottom = new(0.5f, 0);
    public static readonly Vector2 LowerRight = new(1, 0);
}
