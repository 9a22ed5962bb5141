using Redoubt.Engine;

namespace Redoubt;

public abstract class Effect : CompRefEnhancedBehaviour, IEffect
{
    public Callback<IEffect> OnCompleteCallback { get; } = new();

    public abstract void apply(SceneObject target);

    /// <summary>Each kind calls it once for every application, when it is done. Others may call it to end an effect early.</summary>
    public virtual void onEffectComplete() => OnCompleteCallback.invoke(this);

    public override void onRelease()
    {
        base.onRelease();
        OnCompleteCallback.clear();
    }

    protected override void onDisabled()
    {
        // Nobody must wait for an effect that was switched off half-way.
        if (!SceneObject.IsDestroyed) OnCompleteCallback.invokeOnce(this);
        OnCompleteCallback.clear();
    }
}
