using Redoubt.Engine;

namespace Redoubt;

/// <summary>Makes a part of the interface answer a click like empty ground.</summary>
public sealed class BackgroundClickProcessor : CompRefEnhancedBehaviour, IClickHandler
{
    public void onClicked(Finger finger) => InputManager.Instance.onBackgroundPointerClickRelease();
}
