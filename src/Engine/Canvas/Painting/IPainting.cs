using System.Numerics;
using SkiaSharp;

namespace Redoubt.Engine;

/// <summary>
/// Something drawn with vector shapes at run time, once for each size in which it is seen. Make it a record: equal paintings
/// share their pixels.
/// </summary>
public interface IPainting
{
    /// <summary>How far shadows and glows reach beyond the area.</summary>
    float Margin => 0;

    /// <summary>Draws into an area of this size with its origin at the upper left and y downward, in units of the interface.</summary>
    void paint(SKCanvas canvas, Vector2 size);
}
