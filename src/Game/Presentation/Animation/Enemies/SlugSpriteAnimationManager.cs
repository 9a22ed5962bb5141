namespace Redoubt;

/// <summary>Its shot leaves at a certain frame of the attack.</summary>
public sealed class SlugSpriteAnimationManager : EnemySpriteAnimationManager, IAttackAnimationWithEventCallback
{
    /// <summary>One for each direction of the attacking set.</summary>
    public int[] attackingAnimationFrameIndexEvents = [];

    public void playAttackingAnimation(Action callbackWhenFrameReached) =>
        playRotationAnimations(AttackingAnimations, 1, attackingAnimationFrameIndexEvents, callbackWhenFrameReached);
}
