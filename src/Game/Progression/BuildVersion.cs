using Redoubt.Engine;

namespace Redoubt;

/// <summary>Tells on the screen which build of the game this is.</summary>
public sealed class BuildVersion : EnhancedBehaviour
{
    public string prefix = "v";

    protected override void onCreated()
    {
        base.onCreated();
        getRequiredComponent<TextLabel>().Text = $"{prefix}{typeof(BuildVersion).Assembly.GetName().Version!.ToString(3)}";
    }
}
