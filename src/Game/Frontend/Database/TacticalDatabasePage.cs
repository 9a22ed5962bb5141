namespace Redoubt;

/// <summary>One of the pages of the tactical database.</summary>
public abstract class TacticalDatabasePage : SingletonManager
{
    /// <summary>Marked while the page is open.</summary>
    public TacticalDatabaseTabButton tab = null!;

    private bool isSelectionInitialised;

    /// <summary>Goes on where the player left it; the first time it chooses something by itself.</summary>
    public void open()
    {
        SceneObject.Active = true;
        tab.highlight();
        if (isSelectionInitialised) return;
        isSelectionInitialised = true;
        resetSelection();
    }

    public void close()
    {
        tab.deSelect();
        SceneObject.Active = false;
    }

    public abstract void resetSelection();

    /// <summary>Chooses an entry without a click of the player's.</summary>
    public abstract void forceSelectUnit(TacticalDatabaseInfo entry);
}
