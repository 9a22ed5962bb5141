namespace Redoubt;

/// <summary>
/// Plays its animations one after the other as soon as the building is hurt. The one that loops goes on until the building is as
/// good as new, or badly hurt.
/// </summary>
public sealed class CommandCentreHealthTriggeredSpriteAnimation : SingleSpriteAnimationManager
{
    public SpriteAnimation[] animationsToPlayInSequence = [];

    private AttackableTarget? attackableTarget;

    protected override void onCreated()
    {
        base.onCreated();
        attackableTarget = getComponentInFirstParent<AttackableTarget>();
    }

    protected override void onEnabled()
    {
        base.onEnabled();
        attackableTarget?.OnHealthFractionChangedCallback.add(onHealthChange);
    }

    protected override void onDisabled()
    {
        attackableTarget?.OnHealthFractionChangedCallback.remove(onHealthChange);
        base.onDisabled();
    }

    private static bool isHurt(float health) =>
        health is >= CommandCentreSpriteDamageController.HealthTier2 and < CommandCentreSpriteDamageController.HealthTier1;

    private void onHealthChange(float oldFraction, float newFraction)
    {
        if (!isHurt(newFraction))
        {
            if (CurrentAnimation is { Loop: true }) stop();
        }
        else if (oldFraction >= CommandCentreSpriteDamageController.HealthTier1 && !IsPlaying) playFrom(0);
    }

    private void playFrom(int index)
    {
        var animations = animationsToPlayInSequence;
        // What would loop for ever is left out when its time is over before it begins.
        if (index < animations.Length && animations[index].Loop && !isHurt(attackableTarget!.HealthFraction)) index++;
        // Hurt again while the last one ended.
        if (index == animations.Length && isHurt(attackableTarget!.HealthFraction)) index = 0;
        if (index == animations.Length) showNothing();
        else play(animations[index], _ => playFrom(index + 1));
    }
}
