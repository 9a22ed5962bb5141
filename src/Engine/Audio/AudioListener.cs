namespace Redoubt.Engine;

/// <summary>The ear of the scene. There is one: the listener enabled last.</summary>
public sealed class AudioListener : Component
{
    private static AudioListener? current;

    /// <summary>The listener that counts, or none.</summary>
    public static AudioListener? Current => current is { IsRunning: true } ? current : null;

    protected internal override void onEnabled() => current = this;

    protected internal override void onDestroyed()
    {
        if (current == this) current = null;
    }

    internal static void reset() => current = null;
}
