using Redoubt.Engine;

namespace Redoubt;

/// <summary>The tactical database inside the pause menu. Most battles do without, so it is built when it is first looked at.</summary>
public sealed class InGameTacticalDatabaseMenuController : EnhancedBehaviour
{
    private TacticalDatabaseMenuManager? tacticalDatabaseMenuManager;

    public Func<TacticalDatabaseMenuManager> BuildDatabase { get; set; } = null!;

    /// <param name="entry">To open it on; else it shows what it showed before.</param>
    public void displayTacticalDatabase(TacticalDatabaseInfo? entry)
    {
        SceneObject.Active = true;
        tacticalDatabaseMenuManager ??= BuildDatabase();
        if (entry is not null) tacticalDatabaseMenuManager.select(entry);
    }

    public void hideTacticalDatabase() => SceneObject.Active = false;
}
