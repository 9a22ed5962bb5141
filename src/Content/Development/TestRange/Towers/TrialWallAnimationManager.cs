namespace Redoubt.Content;

/// <summary>Shows a wall that rises out of its base, and sinks back when it dies.</summary>
internal sealed class TrialWallAnimationManager : UnitSingleSpriteAnimationManager
{
    public RotationSpriteAnimations RisingAnimations { get; set; } = null!;

    /// <summary>Tagged as dying.</summary>
    public RotationSpriteAnimations SinkingAnimations { get; set; } = null!;

    public override bool IsDying
    {
        get => base.IsDying;
        set
        {
            if (value) playRotationAnimations(SinkingAnimations);
            base.IsDying = value;
        }
    }

    protected override void onEnabled()
    {
        base.onEnabled();
        playRotationAnimations(RisingAnimations);
    }
}
