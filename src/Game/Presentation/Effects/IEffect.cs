using Redoubt.Engine;

namespace Redoubt;

/// <summary>Does one visible or audible thing to an object.</summary>
public interface IEffect
{
    /// <summary>
    /// Called when the effect is done, which may be inside <see cref="apply"/>. Some effects last until their release.
    /// </summary>
    Callback<IEffect> OnCompleteCallback { get; }

    /// <summary>A disabled effect keeps its place in its bundle, but is not applied.</summary>
    bool Enabled { get; set; }

    void apply(SceneObject target);
}
