using Redoubt.Engine;

namespace Redoubt;

/// <summary>The battle's interface.</summary>
public sealed partial class InGameUIManager : SingletonManager
{
    public HUDHealthVisualisation? HUDHealth { get; set; }

    public InGameMenu? InGameMenu { get; set; }

    /// <summary>Holds what lies over the battle but below menus.</summary>
    public SceneObject? ForegroundUIParentObject { get; set; }

    /// <summary>A tutorial pauses the battle but lets the player choose towers: marks and highlights go on moving.</summary>
    public bool DoAllowTowerSelectionWhenPaused { get; set; }

    public bool IsInGameMenuOpen { get; private set; }

    /// <summary>Heard when the player holds the battle, by whatever button or key.</summary>
    public AudioSource? PauseSound { get; set; }

    public AudioSource? ResumeSound { get; set; }

    public Callback OnInGameMenuOpenCallback { get; } = new();

    public Callback OnInGameMenuClosedCallback { get; } = new();

    private bool CanOpenMenu =>
        SceneManager.IfPresent is { IsStarted: true, IsLeaving: false, IsBattleOver: false };

    /// <summary>The pause button. The battle stands still as long as the menu is open, and longer if a tutorial holds it too.</summary>
    public void toggleMainInGameMenu()
    {
        if (IsInGameMenuOpen) hideInGameMenu();
        else pause();
    }

    /// <summary>Opens the pause menu on the entry. The battle goes on when the player comes back from it.</summary>
    public void showTacticalDatabase(TacticalDatabaseInfo preSelectedInfo)
    {
        if (!IsInGameMenuOpen) pause(preSelectedInfo);
        else if (InGameMenu.exists()) InGameMenu.displayTacticalDatabase(preSelectedInfo);
    }

    public void hideInGameMenu()
    {
        if (!IsInGameMenuOpen || SceneManager.Instance.IsLeaving) return;
        IsInGameMenuOpen = false;
        ResumeSound?.play();
        returnFromInGameModalUI();
        if (InGameMenu.exists()) InGameMenu.hide(letGo);
        else letGo();
    }

    protected override void onFrame()
    {
        // Nobody loses a battle behind another window.
        if (!Input.IsAttended) showInGameMenu();
        else if (Input.wasPressed(Key.Escape) && !IsInGameMenuOpen && InputManager.IfPresent?.tryStepBack() == true) return;
        else if (Input.wasPressed(Key.Escape) && IsInGameMenuOpen && InGameMenu.exists()) InGameMenu.goBack();
        else if (Input.wasPressed(Key.Escape) || Input.wasPressed(Key.Space)) toggleMainInGameMenu();
    }

    private void pause(TacticalDatabaseInfo? entry = null)
    {
        showInGameMenu(entry);
        if (IsInGameMenuOpen) PauseSound?.play();
    }

    private void showInGameMenu(TacticalDatabaseInfo? entry = null)
    {
        if (IsInGameMenuOpen || !CanOpenMenu) return;
        IsInGameMenuOpen = true;
        SceneManager.Instance.pause(PauseOwner.Menu);
        prepareForInGameModalUI();
        OnInGameMenuOpenCallback.invoke();
        InGameMenu?.display(entry);
    }

    private void letGo()
    {
        SceneManager.Instance.unPause(PauseOwner.Menu);
        OnInGameMenuClosedCallback.invoke();
    }
}
