namespace Redoubt;

/// <summary>The player's tech points, the currency of research. Every change is saved at once.</summary>
public sealed class TechPointsManager : SingletonManager
{
    private TechPoints? techPoints;

    public Callback<int, int> OnTechPointsChangeCallback { get; } = new();

    /// <summary>Who buys looks first whether it is enough.</summary>
    public int Points
    {
        get => Record.Number;
        set
        {
            if (Record.Number == value) return;
            if (value < 0) logError("Tech points cannot go negative...flooring at zero");
            var old = Record.Number;
            Record.Number = Math.Max(0, value);
            PersistenceManager.save(Record);
            OnTechPointsChangeCallback.invoke(Record.Number, old);
        }
    }

    private TechPoints Record => techPoints ??= load();

    public void addTechPoints(int amount) => Points += amount;

    protected override void onRegistered()
    {
        base.onRegistered();
        PersistenceManager.OnSerialisedDataDeletedCallback.add(onSerialisedDataDeleted);
    }

    protected override void onDestroyed()
    {
        base.onDestroyed();
        PersistenceManager.OnSerialisedDataDeletedCallback.remove(onSerialisedDataDeleted);
    }

    /// <summary>A file changed by hand may hold less than nothing, or more than can be added to.</summary>
    private static TechPoints load() =>
        new() { Number = Math.Clamp(PersistenceManager.load<TechPoints>()?.Number ?? 0, 0, 1_000_000_000) };

    private void onSerialisedDataDeleted()
    {
        var old = Record.Number;
        techPoints = new();
        if (old != 0) OnTechPointsChangeCallback.invoke(0, old);
    }
}
