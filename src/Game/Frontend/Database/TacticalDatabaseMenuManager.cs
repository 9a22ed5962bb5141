namespace Redoubt;

/// <summary>The tactical database: what the player has met, on three pages. The main menu and the pause menu show it.</summary>
public sealed class TacticalDatabaseMenuManager : SingletonManager
{
    private TacticalDatabasePage? current;

    public TacticalDatabaseTowerClassInfoDisplayManager TacticalDatabaseTowerClassInfoDisplayManager { get; set; } = null!;

    public TacticalDatabaseAlienInfoDisplayManager TacticalDatabaseAlienInfoDisplayManager { get; set; } = null!;

    public TacticalDatabaseTutorialInfoDisplayManager TacticalDatabaseTutorialInfoDisplayManager { get; set; } = null!;

    public void onHumansSelected() => open(TacticalDatabaseTowerClassInfoDisplayManager);

    public void onAliensSelected() => open(TacticalDatabaseAlienInfoDisplayManager);

    public void onTutorialSelected() => open(TacticalDatabaseTutorialInfoDisplayManager);

    /// <summary>Opens the entry's page on it.</summary>
    public void select(TacticalDatabaseInfo entry)
    {
        open(entry switch
        {
            EnemyInfo => TacticalDatabaseAlienInfoDisplayManager,
            TutorialInfo => TacticalDatabaseTutorialInfoDisplayManager,
            _ => TacticalDatabaseTowerClassInfoDisplayManager,
        });
        current!.forceSelectUnit(entry);
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        // Unless it was opened on an entry.
        if (current is null) onHumansSelected();
    }

    private void open(TacticalDatabasePage page)
    {
        if (current != page) current?.close();
        current = page;
        page.open();
    }
}
