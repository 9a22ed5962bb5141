namespace Redoubt.Engine;

/// <summary>
/// The scale at which something is turned into pixels. While it grows or shrinks the old pixels are stretched; when it stands
/// still it is made anew, so that it is sharp.
/// </summary>
internal struct RasterScale
{
    private const float Tolerance = 0.0005f;
    private const float LargestStretch = 1.6f;

    private float lastWanted;
    private int frame;

    public float Current { get; private set; }

    /// <param name="wanted">Pixels for each unit now.</param>
    /// <param name="usual">Expected when it comes to rest: most things that appear small are about to grow.</param>
    public float choose(float wanted, float usual)
    {
        // Equal but for rounding errors means equal pixels.
        wanted = MathF.Round(wanted * 1024) / 1024;
        var isNewFrame = frame != Time.FrameCount;
        var rests = isNewFrame && isNear(wanted, lastWanted);
        if (Current == 0) Current = Math.Max(wanted, usual);
        else if (!isNear(wanted, Current) && (rests || wanted > Current * LargestStretch)) Current = wanted;
        if (isNewFrame) lastWanted = wanted;
        frame = Time.FrameCount;
        return Current;
    }

    private static bool isNear(float a, float b) => Math.Abs(a - b) <= b * Tolerance;
}
