/*
 * Switches off the idle animation that enemies otherwise start with, and plays the standing up
 * only on request.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Keeps its authored picture until it stands up.</summary>
public sealed class InfestedStructureSpriteAnimationManager : EnemySpriteAnimationManager, ICanStandUp
{
    private Sprite? authoredSprite;

    /// <summary>Tagged as complete.</summary>
    public RotationSpriteAnimations? StandingUpAnimations { get; set; }

    protected override bool InitialiseWithIdleAnimation => false;

    public void playStandingUpAnimation() => playRotationAnimations(StandingUpAnimations);

    public override void onRelease()
    {
        base.onRelease();
        // The base class plays no idle set here, so the last animation is stopped before the
        // authored sprite goes back.
        stop();
        SpriteRenderer!.Sprite = authoredSprite;
    }

    protected override void onCreated()
    {
        base.onCreated();
        authoredSprite = SpriteRenderer?.Sprite;
    }
}
