using Redoubt.Engine;

namespace Redoubt;

/// <summary>A mission's world, with the view of it.</summary>
public sealed class LevelMenuVisualisation : EnhancedBehaviour
{
    public VirtualCamera VirtualCamera => field ??= SceneObject.getComponentInChildren<VirtualCamera>(includeInactive: true)!;
}
