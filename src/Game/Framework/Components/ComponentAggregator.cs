using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// The references that all components of one scene object share, each looked up once. Every subsystem adds its own
/// getters in a part of this class and a getter of the same name to <see cref="CompRefEnhancedBehaviour"/>.
/// </summary>
public sealed partial class ComponentAggregator : Component
{
    /// <summary>A component of the same object; it may be added later.</summary>
    private T? sibling<T>(ref ComponentRef<T>? holder) where T : class
    {
        holder ??= new(this);
        return holder.Component ?? (holder.Component = getComponent<T>());
    }
}
