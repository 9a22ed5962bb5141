using Redoubt.Engine;

namespace Redoubt;

/// <summary>Says when its size on the screen changes.</summary>
public interface IBoundsChangedBroadcaster
{
    Callback<Bounds> OnBoundsChangedCallback { get; }
}
