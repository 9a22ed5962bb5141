namespace Redoubt;

/// <summary>The way from a notification to what it tells about.</summary>
public sealed partial class MainMenuManager
{
    public TacticalDatabaseMainMenuButton tacticalDatabaseMainMenuButton = null!;
    public TacticalDatabaseMenuManager tacticalDatabaseMenuManager = null!;

    public void showTacticalDatabase(TacticalDatabaseInfo entry)
    {
        tacticalDatabaseMainMenuButton.Button.click();
        tacticalDatabaseMenuManager.select(entry);
    }
}
