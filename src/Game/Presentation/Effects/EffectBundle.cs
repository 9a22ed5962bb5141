using Redoubt.Engine;

namespace Redoubt;

/// <summary>Effects that are applied to an object together. Taken from the pool.</summary>
public class EffectBundle : CompRefEnhancedBehaviour
{
    /// <summary>Called when all effects are done, then forgotten.</summary>
    public Callback<EffectBundle> OnAllEffectsCompleteOneTimeCallback { get; } = new();

    /// <summary>With <paramref name="automaticallyReleaseOnCompletion"/> the bundle returns to the pool by itself.</summary>
    public virtual void apply(SceneObject target, bool automaticallyReleaseOnCompletion) { }
}
