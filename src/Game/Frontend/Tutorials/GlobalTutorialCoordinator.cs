using Redoubt.Engine;

namespace Redoubt;

/// <summary>One tutorial at a time. Who comes while another one plays may wait in a queue.</summary>
public sealed class GlobalTutorialCoordinator : SingletonManager
{
    /// <summary>Seconds of the battle in which the player tries out what he has just learned.</summary>
    private const double Breath = 4;

    private readonly Queue<Action> onCanShowTutorialCallbackQueue = [];
    private double lastEnd = double.NegativeInfinity;

    public bool HasJustTaught => Time.Scaled - lastEnd < Breath;

    /// <summary>Who starts a tutorial sets it, and takes it back at the end.</summary>
    public bool IsTutorialPlaying
    {
        get;
        set
        {
            if (field && !value) lastEnd = Time.Scaled;
            field = value;
            // A request may have become pointless meanwhile: then it starts nothing, and the next one gets its chance.
            while (!field && onCanShowTutorialCallbackQueue.TryDequeue(out var start)) start();
        }
    }

    /// <summary>Called at the end of the tutorial that plays now, if nobody before takes the chance.</summary>
    public void registerOnCanShowTutorialCallback(Action start) => onCanShowTutorialCallbackQueue.Enqueue(start);
}
