/*
 * These tabs differ only in the MainMenuManager method they call; the base class has already dealt
 * with repeated clicks and the marks when displaySubMenu runs.
 */
namespace Redoubt;

public sealed class LevelSelectionMainMenuButton : MainMenuButton
{
    protected override void displaySubMenu() => mainMenuManager.displayLevelSelection();
}

public sealed class ResearchTreeMainMenuButton : MainMenuButton
{
    protected override void displaySubMenu() => mainMenuManager.displayResearchTree();
}

public sealed class TacticalDatabaseMainMenuButton : MainMenuButton
{
    protected override void displaySubMenu() => mainMenuManager.displayTacticalDatabase();
}
