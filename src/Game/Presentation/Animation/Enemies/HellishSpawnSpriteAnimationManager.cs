namespace Redoubt;

/// <summary>Lays its eggs when it appears.</summary>
public sealed class HellishSpawnSpriteAnimationManager : EnemySpriteAnimationManager
{
    /// <summary>Tagged as complete, as the enemy waits for its end.</summary>
    public RotationSpriteAnimations? EggsLaidAnimations { get; set; }

    public override bool IsSpawning
    {
        get => base.IsSpawning;
        set
        {
            base.IsSpawning = value;
            if (value) playRotationAnimations(EggsLaidAnimations);
        }
    }
}
