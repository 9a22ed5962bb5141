using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Keeps its authored picture until it stands up.</summary>
public sealed class InfestedStructureSpriteAnimationManager : EnemySpriteAnimationManager, ICanStandUp
{
    /// <summary>
    /// Where the sprite lies while standing up, as that animation ends elsewhere in its frames than the walk begins.
    /// </summary>
    public Vector3 standingUpSpriteOffset;

    private Sprite? authoredSprite;
    private bool isStandingUp;

    /// <summary>Tagged as complete.</summary>
    public RotationSpriteAnimations? StandingUpAnimations { get; set; }

    protected override bool InitialiseWithIdleAnimation => false;

    public void playStandingUpAnimation()
    {
        if (!isStandingUp) SpriteRenderer!.Transform.LocalPosition += standingUpSpriteOffset;
        isStandingUp = true;
        playRotationAnimations(StandingUpAnimations);
    }

    public override void onRelease()
    {
        base.onRelease();
        stop();
        onStoodUp();
        SpriteRenderer!.Sprite = authoredSprite;
    }

    protected override void onCreated()
    {
        base.onCreated();
        authoredSprite = SpriteRenderer?.Sprite;
        registerAnimationStateExitEventListener(AnimatorStateTags.Complete, onStoodUp);
    }

    private void onStoodUp()
    {
        if (!isStandingUp) return;
        isStandingUp = false;
        SpriteRenderer!.Transform.LocalPosition -= standingUpSpriteOffset;
    }
}
