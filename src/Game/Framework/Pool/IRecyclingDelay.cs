namespace Redoubt;

/// <summary>Something on an object that has to finish before the object may go, such as its sounds.</summary>
public interface IRecyclingDelay
{
    /// <summary>Seconds of the battle.</summary>
    float DelayTimeForAudio { get; }
}
