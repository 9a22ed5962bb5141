using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// A sound as one of the effects of a bundle. It plays on the effect's own object, which carries the channel's controller.
/// </summary>
public sealed class AudioEffect : Effect
{
    public Audio? audio;

    private Action? onHeard;
    private Tween wait;

    public override void apply(SceneObject target)
    {
        wait.kill();
        if (audio?.playRandom(SceneObject) is { } sound) wait = Tweens.after(sound.LengthInSeconds, onHeard ??= onEffectComplete);
        else onEffectComplete();
    }

    protected override void onDisabled()
    {
        wait.kill();
        base.onDisabled();
    }
}
