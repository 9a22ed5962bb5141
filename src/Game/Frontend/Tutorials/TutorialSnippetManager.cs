namespace Redoubt;

/// <summary>Knows which tutorials the player has been through.</summary>
public sealed class TutorialSnippetManager : SingletonManager
{
    /// <summary>Saved by <see cref="save"/> only, and when the scene ends.</summary>
    public TutorialProgressionData Progress { get; private set; } = new();

    public void save() => PersistenceManager.save(Progress);

    protected override void onRegistered()
    {
        base.onRegistered();
        Progress = PersistenceManager.load<TutorialProgressionData>() ?? new();
        PersistenceManager.OnSerialisedDataDeletedCallback.add(forget);
    }

    protected override void onDestroyed()
    {
        base.onDestroyed();
        PersistenceManager.OnSerialisedDataDeletedCallback.remove(forget);
        save();
    }

    private void forget() => Progress = new();
}
