using Redoubt.Engine;

namespace Redoubt;

/// <summary>Tells on the screen which build of the game this is.</summary>
public sealed class BuildVersion : EnhancedBehaviour
{
    protected override void onCreated()
    {
        base.onCreated();
        getRequiredComponent<TextLabel>().Text = $"v{typeof(BuildVersion).Assembly.GetName().Version!.ToString(3)}";
    }
}
