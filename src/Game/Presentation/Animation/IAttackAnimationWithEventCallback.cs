namespace Redoubt;

/// <summary>An animation that knows at which moment of the attack the shot leaves.</summary>
public interface IAttackAnimationWithEventCallback
{
    void playAttackingAnimation(Action callbackWhenFrameReached);
}
