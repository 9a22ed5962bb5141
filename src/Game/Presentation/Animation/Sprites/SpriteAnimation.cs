using Redoubt.Engine;

namespace Redoubt;

/// <summary>A flip-book: one facing of a sprite sheet, shown frame by frame.</summary>
public sealed class SpriteAnimation
{
    private readonly SpriteSheet sheet;
    private readonly int facing;

    /// <param name="tag">One of <see cref="AnimatorStateTags"/>, or 0. A tagged animation doesn't loop, as attacks and deaths wait for its end.</param>
    /// <param name="frames">How many frames from the first one on; all unless given. Beyond the sheet's own the last one stays.</param>
    public SpriteAnimation(SpriteSheet sheet, int facing = 0, int tag = 0, int? frames = null)
    {
        this.sheet = sheet;
        this.facing = facing;
        Tag = tag;
        Frames = frames ?? sheet.Frames;
        Loop = sheet.Loops && tag == 0;
    }

    public int Frames { get; }

    public float FramesPerSec => sheet.FramesPerSecond;

    /// <summary>Runs until it is cut short.</summary>
    public bool Loop { get; }

    public int Tag { get; }

    public float SecondsPerFrame => 1 / FramesPerSec;

    /// <summary>Seconds.</summary>
    public float Duration => Frames / FramesPerSec;

    public Sprite this[int frame] => sheet[facing, Math.Min(frame, sheet.Frames - 1)];

    public override string ToString() => $"{sheet.Name} {facing}";
}
