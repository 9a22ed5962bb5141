/*
 * Swaps the menu's screens by fading the old one out before the new one fades in. The display
 * methods first point the camera, then hand screen and header to displaySubCanvas, which records
 * the wish and starts a fade-out unless one is running. The completion of that fade reads the
 * latest wish, so quick clicks on several tabs end at the last.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>One screen at a time, chosen by the tabs.</summary>
public sealed partial class MainMenuManager
{
    private const float SubMenuFadeTime = 0.5f;
    public const string levelSelectionHeaderText = "AVAILABLE MISSIONS";
    private const string researchTreeHeaderText = "RESEARCH TREE";
    private const string tacticalDatabaseHeaderText = "TACTICAL DATABASE";

    public TextLabel subMenuHeaderText = null!;
    public CanvasGroup levelSelectionCanvasGroup = null!;
    public CanvasGroup researchTreeCanvasGroup = null!;
    public CanvasGroup tacticalDatabaseCanvasGroup = null!;

    /// <summary>
    /// Set in onFirstActivated; displaySubCanvas uses it unchecked, so no screen may be asked for
    /// earlier.
    /// </summary>
    private CanvasGroup currentSubCanvasGroup = null!;

    /// <summary>The one asked for last: it appears when the old one has gone.</summary>
    private (CanvasGroup Screen, string Header) wantedSubMenu;

    private bool isSubMenuLeaving;

    /// <summary>Each tab then takes back its mark.</summary>
    public Callback OnSubMenuChangeAboutToChangeCallback { get; } = new();

    public void displayLevelSelection()
    {
        switchToVirtualCamera(currentLevelSelectionButton?.LevelMenuVisualisation?.VirtualCamera ?? defaultVirtualCamera);
        displaySubCanvas(levelSelectionCanvasGroup, levelSelectionHeaderText);
    }

    public void displayResearchTree()
    {
        switchToVirtualCamera(defaultVirtualCamera);
        displaySubCanvas(researchTreeCanvasGroup, researchTreeHeaderText);
    }

    public void displayTacticalDatabase()
    {
        switchToVirtualCamera(defaultVirtualCamera);
        displaySubCanvas(tacticalDatabaseCanvasGroup, tacticalDatabaseHeaderText);
    }

    private void displaySubCanvas(CanvasGroup screen, string header)
    {
        wantedSubMenu = (screen, header);
        // During a fade-out only the wish is replaced: research, then database within 0.5 s, fades
        // once and shows the database. Asking for the leaving screen again brings it back
        // afterwards.
        if (isSubMenuLeaving || screen == currentSubCanvasGroup) return;
        isSubMenuLeaving = true;
        currentSubCanvasGroup.Interactable = false;
        currentSubCanvasGroup.fadeTo(0, SubMenuFadeTime).onComplete(() =>
        {
            isSubMenuLeaving = false;
            // Restored on the old screen before the swap; otherwise it would still refuse input on
            // its next visit.
            currentSubCanvasGroup.Interactable = true;
            currentSubCanvasGroup.SceneObject.Active = false;
            (currentSubCanvasGroup, subMenuHeaderText.Text) = wantedSubMenu;
            currentSubCanvasGroup.Alpha = 0;
            currentSubCanvasGroup.SceneObject.Active = true;
            fade(currentSubCanvasGroup, SubMenuFadeTime, 1);
        });
    }
}
