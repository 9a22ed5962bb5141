using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>While it is active, the alarms and terminals of the interface are halted. Clicks are still heard.</summary>
internal sealed class InterfaceSilence : EnhancedBehaviour
{
    private static AudioManager? AudioManager => AudioManager.IfPresent;

    protected override void onEnabled()
    {
        base.onEnabled();
        AudioManager?.pauseUI();
    }

    protected override void onDisabled()
    {
        base.onDisabled();
        AudioManager?.unpauseUI();
    }
}
