using Redoubt.Engine;

namespace Redoubt;

/// <summary>The ground of a level, known to its <see cref="NavigationManager"/>.</summary>
public sealed class EnhancedNavigationSurface : NavigationSurface
{
    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        NavigationManager.IfPresent?.registerNavigationSurface(this);
    }
}
