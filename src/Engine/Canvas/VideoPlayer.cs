/*
 * Opens the picture file when the component is created, starts playing at once and hands its own
 * texture to the RawImage. Each frame adds the elapsed time, steps Frame past all frames whose
 * time is over, and only then decodes the one it landed on. The frame index and time run without a
 * window too, so LoopPointReached still fires there.
 */
using SkiaSharp;

namespace Redoubt.Engine;

/// <summary>Shows an animated picture file on the <see cref="RawImage"/> of its object, from the moment it is switched on.</summary>
public sealed class VideoPlayer : Component
{
    private SKCodec? codec;
    private SKCodecFrameInfo[] frames = [];
    private Texture? screen;
    private byte[] pixels = [];
    /// <summary>
    /// Index of the frame last decoded into pixels; -1 before the first, so that frame 0 counts as
    /// new.
    /// </summary>
    private int shownFrame = -1;
    /// <summary>
    /// Milliseconds, the unit of the codec's durations.
    /// </summary>
    private float timeInFrame;

    /// <summary>The last frame has been shown for its time.</summary>
    public event Action? LoopPointReached;

    /// <summary>Relative to the program's folder.</summary>
    public string File { get; set; } = "";

    public bool IsLooping { get; set; } = true;

    public bool IsPlaying { get; private set; }

    public int Frame { get; private set; }

    public void play() => IsPlaying = true;

    public void pause() => IsPlaying = false;

    public void seek(int frame)
    {
        if (frame < 0 || frame >= frames.Length) throw new ArgumentOutOfRangeException(nameof(frame), frame, $"[{File}] has {frames.Length} frames");
        (Frame, timeInFrame) = (frame, 0);
    }

    protected internal override void onCreated()
    {
        codec = SKCodec.Create(Path.Combine(AppContext.BaseDirectory, File));
        if (codec is null)
        {
            // With frames left empty, onFrame returns early and seek throws for every index.
            Log.error($"The film {File} can't be shown", this);
            return;
        }

        frames = codec.FrameInfo;
        pixels = new byte[codec.Info.Width * codec.Info.Height * 4];
        screen = new(File, codec.Info.Width, codec.Info.Height) { HasSmallerCopies = false };
        getComponent<RawImage>()!.Texture = screen;
        play();
    }

    protected internal override void onFrame()
    {
        if (!IsPlaying || frames.Length == 0) return;
        timeInFrame += Time.DeltaTime * 1000;
        while (IsPlaying && timeInFrame >= Math.Max(frames[Frame].Duration, 1)) moveOn();
        if (Graphics.IsDrawing && Frame != shownFrame) show();
    }

    protected internal override void onDestroyed()
    {
        codec?.Dispose();
        screen?.Dispose();
    }

    /// <summary>
    /// Keeps the surplus time for the next frame: with frames of 40 ms, 100 ms moves on twice and
    /// leaves 20. The minimum of 1 ms matches the loop in onFrame, which a duration of 0 would
    /// otherwise keep running forever.
    /// </summary>
    private void moveOn()
    {
        timeInFrame -= Math.Max(frames[Frame].Duration, 1);
        if (Frame + 1 < frames.Length)
        {
            Frame++;
            return;
        }

        if (IsLooping) Frame = 0;
        else pause();
        // Raised after Frame and IsPlaying are settled, so a handler may seek or pause; the loop
        // in onFrame reads both again.
        LoopPointReached?.Invoke();
    }

    /// <summary>
    /// The shown frame serves as a base only if it is the one the new frame builds on. Otherwise,
    /// as after a seek, -1 makes the codec decode the needed earlier frames itself.
    /// </summary>
    private unsafe void show()
    {
        // A frame may only hold what has changed since the one before it.
        var before = shownFrame == frames[Frame].RequiredFrame ? shownFrame : -1;
        fixed (byte* target = pixels)
            codec!.GetPixels(new SKImageInfo(screen!.Width, screen.Height, SKColorType.Rgba8888, SKAlphaType.Premul), (nint)target,
                new SKCodecOptions(Frame, before));
        screen.setPixels(0, 0, screen.Width, screen.Height, pixels);
        shownFrame = Frame;
    }
}
