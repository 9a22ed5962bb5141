namespace Redoubt.Engine;

/// <summary>Shows a sprite sheet on its object's sprite renderer, from the side that the angle asks for.</summary>
public sealed class FlipBook : AnimationPlayer
{
    private SpriteRenderer? spriteRenderer;
    private Action? ended;

    public SpriteSheet? Sheet { get; set; }

    /// <summary>Degrees from base forward toward base right.</summary>
    public float Angle { get; set; }

    /// <summary>Seconds since the start of the sheet.</summary>
    public float Time { get; set; }

    public bool IsPlaying { get; set; } = true;

    /// <param name="onEnd">For sheets that don't loop: called once, when the last frame has been shown for its time.</param>
    public void play(SpriteSheet sheet, Action? onEnd = null)
    {
        (Sheet, Time, IsPlaying, ended) = (sheet, 0, true, onEnd);
        show();
    }

    protected override void advance(float seconds)
    {
        if (Sheet is not { } sheet) return;
        if (IsPlaying) Time += seconds;
        show();
        if (!IsPlaying || sheet.Loops || Time < sheet.Duration) return;
        IsPlaying = false;
        var callback = ended;
        ended = null;
        callback?.Invoke();
    }

    private void show()
    {
        spriteRenderer ??= getComponent<SpriteRenderer>();
        if (spriteRenderer is not null && Sheet is not null) spriteRenderer.Sprite = Sheet.at(Angle, Time);
    }
}
