namespace Redoubt;

/// <summary>Remembers what is at work on its object, in order.</summary>
public abstract class Tracker<T> : EnhancedBehaviour
{
    protected List<T> ItemsToTrack { get; } = [];

    public void add(T item) => ItemsToTrack.Add(item);

    public void remove(T item) => ItemsToTrack.Remove(item);
}
