using Redoubt.Engine;

namespace Redoubt;

/// <summary>Opens a web page that never changes.</summary>
public sealed class OpenURLButton : EnhancedBehaviour
{
    public string URL = "";

    public void openURL() => Device.openLink(URL);
}
