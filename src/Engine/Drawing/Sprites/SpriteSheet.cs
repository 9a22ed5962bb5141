namespace Redoubt.Engine;

/// <summary>A named animation seen from all sides: facings × frames of sprites on one pivot.</summary>
public sealed class SpriteSheet
{
    private readonly Sprite[] sprites;

    public SpriteSheet(string name, int facings, int frames, float framesPerSecond, bool loops, Sprite[] sprites)
    {
        if (sprites.Length != facings * frames)
            throw new ArgumentException($"{name} needs {facings} × {frames} sprites, not {sprites.Length}.");
        Name = name;
        Facings = facings;
        Frames = frames;
        FramesPerSecond = framesPerSecond;
        Loops = loops;
        this.sprites = sprites;
    }

    public string Name { get; }

    /// <summary>The first looks along base forward, away from the viewer; the next ones turn toward base right.</summary>
    public int Facings { get; }

    public int Frames { get; }

    public float FramesPerSecond { get; }

    public bool Loops { get; }

    public float Duration => Frames / FramesPerSecond;

    /// <summary>Degrees between two facings.</summary>
    public float FacingStep => 360f / Facings;

    public Sprite First => sprites[0];

    public Sprite this[int facing, int frame] => sprites[facing * Frames + frame];

    /// <summary>The sprite for an angle in degrees, from base forward toward base right, and a time in seconds.</summary>
    public Sprite at(float angle, float time) => this[facingAt(angle), frameAt(time)];

    public int facingAt(float angle)
    {
        var facing = (int)MathF.Round(angle / FacingStep) % Facings;
        return facing < 0 ? facing + Facings : facing;
    }

    public int frameAt(float time)
    {
        var frame = (int)MathF.Floor(time * FramesPerSecond);
        if (!Loops) return Math.Clamp(frame, 0, Frames - 1);
        frame %= Frames;
        return frame < 0 ? frame + Frames : frame;
    }
}
