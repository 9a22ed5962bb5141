namespace Redoubt;

/// <summary>The battle's interface.</summary>
public sealed partial class InGameUIManager : SingletonManager
{
    [InjectManager(Required = false)] private SceneManager sceneManager = null!;

    public HUDHealth? HUDHealth { get; set; }

    public InGameMenu? InGameMenu { get; set; }

    /// <summary>A tutorial pauses the battle but lets the player choose towers: marks and highlights go on moving.</summary>
    public bool DoAllowTowerSelectionWhenPaused { get; set; }

    public bool IsInGameMenuOpen { get; private set; }

    /// <summary>The pause button: the battle stands still as long as the menu is open.</summary>
    public void toggleMainInGameMenu()
    {
        if (IsInGameMenuOpen) hideInGameMenu();
        else if (sceneManager is { IsStarted: true, IsPaused: false, IsLeaving: false, IsMissionComplete: false }) showInGameMenu();
    }

    public void hideInGameMenu()
    {
        if (!IsInGameMenuOpen || sceneManager.IsLeaving) return;
        IsInGameMenuOpen = false;
        InGameMenu?.hide(sceneManager.unPause);
    }

    private void showInGameMenu()
    {
        IsInGameMenuOpen = true;
        sceneManager.pause();
        InGameMenu?.display();
    }
}
