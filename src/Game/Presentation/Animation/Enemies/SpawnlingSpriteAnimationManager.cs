namespace Redoubt;

/// <summary>Hatches from an egg: <see cref="triggerEvent1"/> breaks it.</summary>
public sealed class SpawnlingSpriteAnimationManager : EnemySpriteAnimationManager
{
    public Audio? eggLaidAudio;
    public Audio? hatchingAudio;

    public RotationSpriteAnimations? EggsLaidAnimations { get; set; }

    /// <summary>Tagged as activating, as the enemy waits for its end.</summary>
    public RotationSpriteAnimations? HatchingAnimations { get; set; }

    public override bool IsHatching
    {
        get => base.IsHatching;
        set
        {
            base.IsHatching = value;
            if (!value) return;
            playRotationAnimations(EggsLaidAnimations);
            eggLaidAudio?.playRandom(SceneObject);
        }
    }

    public override void triggerEvent1()
    {
        playRotationAnimations(HatchingAnimations);
        hatchingAudio?.playRandom(SceneObject);
    }
}
