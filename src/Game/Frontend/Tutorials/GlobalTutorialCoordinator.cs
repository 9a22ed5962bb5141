namespace Redoubt;

/// <summary>One tutorial at a time. Who comes while another one plays may wait in a queue.</summary>
public sealed class GlobalTutorialCoordinator : SingletonManager
{
    private readonly Queue<Action> onCanShowTutorialCallbackQueue = [];

    /// <summary>Who starts a tutorial sets it, and takes it back at the end.</summary>
    public bool IsTutorialPlaying
    {
        get;
        set
        {
            field = value;
            // A request may have become pointless meanwhile: then it starts nothing, and the next one gets its chance.
            while (!field && onCanShowTutorialCallbackQueue.TryDequeue(out var start)) start();
        }
    }

    /// <summary>Called at the end of the tutorial that plays now, if nobody before takes the chance.</summary>
    public void registerOnCanShowTutorialCallback(Action start) => onCanShowTutorialCallbackQueue.Enqueue(start);
}
