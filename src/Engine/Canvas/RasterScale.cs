using System.Numerics;

namespace Redoubt.Engine;

/// <summary>
/// The scale at which something is turned into pixels. While it grows or shrinks the old pixels are stretched; when it stands
/// still it is made anew, so that it is sharp. In the same way only still things are moved onto whole pixels: slow ones would
/// stutter.
/// </summary>
internal struct RasterScale
{
    private const float Tolerance = 0.0005f;
    private const float LargestStretch = 1.6f;
    private const float SmallestMove = 0.01f;

    private float current;
    private float lastWanted;
    private Vector2 lastPlace;
    private int frame;

    /// <summary>Pixels for each unit; tells the painter as well whether the thing rests.</summary>
    public float choose(FlatPainter painter)
    {
        // Equal but for rounding errors means equal pixels.
        var wanted = MathF.Round(painter.Scale * 1024) / 1024;
        var isNewFrame = frame != Time.FrameCount;
        var rests = isNewFrame && isNear(wanted, lastWanted);
        // Most things that appear small are about to grow to the usual size.
        if (current == 0) current = Math.Max(wanted, painter.UsualScale);
        else if (!isNear(wanted, current) && (rests || wanted > current * LargestStretch)) current = wanted;
        if (isNewFrame)
        {
            painter.IsSnapping = lastWanted == 0
                || Vector2.DistanceSquared(painter.OriginPixel, lastPlace) < SmallestMove * SmallestMove;
            (lastWanted, lastPlace, frame) = (wanted, painter.OriginPixel, Time.FrameCount);
        }

        return current;
    }

    private static bool isNear(float a, float b) => Math.Abs(a - b) <= b * Tolerance;
}
