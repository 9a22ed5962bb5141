/*
 * Sets up the tutorials of the main menu. A guided first visit leads from buying the airstrike to
 * starting a mission, snippets tell of research that experience or battles have opened, and two
 * more may ask for a rating. The first visit is a list of steps, each with a text, an object to
 * point at and a condition that ends it, which MainMenuTutorialManager works through. The others
 * use the same snippets and sequences as the battle does.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>The way to the first research and the first mission, and news about what battles have brought.</summary>
public static partial class Tutorials
{
    /// <summary>Over all other parts of the menu but its dialogs.</summary>
    private const int MenuOrder = 1;

    internal static void addTo(MainMenuManager menu, MainMenuButton missions, MainMenuButton research)
    {
        // Nothing is created when tutorials are off, so other code can't count on TutorialScreen
        // existing in the menu.
        if (!AreShown) return;
        var tutorials = new SceneObject("Tutorials");
        addKnowledge(tutorials);
        tutorials.add<TutorialScreen>(screen =>
        {
            screen.content = Style.addCanvas("Lines", MenuOrder).SceneObject;
            // The free strip below the lists. It is high enough for one line of text, and each line must fit into it.
            addTextBox(screen.content, screen, width: 790).at(Place.LowerLeft, Style.ScreenMargin, 8);
        });
        // The research screen may be hidden while the menu is set up, so inactive children are
        // searched as well.
        var researchScreen = menu.researchTreeCanvasGroup.SceneObject.getComponentInChildren<ResearchTreeUIManager>(includeInactive: true)!;
        addFirstVisit(tutorials, menu, missions, research, researchScreen);
        // The level is read from the research tree, so the message keeps pace when the requirement
        // there changes.
        add<CommandCentreUpgradeExperienceLevelReachedTutorialSnippet>(tutorials, TacticalDatabase.CommandCentreUpgrades,
            "Your experience opens \"Level 2\" of the command centre in the research tree.")
            .experienceLevelTrigger = getRequiredLevel(ResearchTree.SecondCommandCentre);
        add<TacticalDroneUnlockExperienceLevelReachedTutorialSnippet>(tutorials, TacticalDatabase.AirDrone,
            "Your experience opens the air drone in the research tree.")
            .experienceLevelTrigger = getRequiredLevel(ResearchTree.AirDrone);
        add<OnTowerSpecialAbilityUnlockedTutorialSnippet>(tutorials, TacticalDatabase.SpecialAttacks,
            "Towers of this kind now have a special attack. You call for it in their menu.").researchTreeUIManager = researchScreen;
        // Without a store address there is nowhere to send a rating, so the requests are left out.
        // Anything added below this line would be skipped along with them.
        if (StorePage.Address.Length == 0) return;
        addRatingRequest<OnJupiterFirstCompletedTutorialSnippet>(tutorials, mission: 6);
        addRatingRequest<OnLastStandCompletedTutorialSnippet>(tutorials, SceneManager.LastMissionId);
    }

    /// <summary>
    /// The research must exist in the tree: an unknown number fails here while the menu is being
    /// built.
    /// </summary>
    private static int getRequiredLevel(int research) => ResearchTree.All.getPurchasableUpgrade(research)!.RequiredExperienceLevel;

    private static void addFirstVisit(
        SceneObject tutorials, MainMenuManager menu, MainMenuButton missions, MainMenuButton researchTab, ResearchTreeUIManager research)
    {
        // Shared by the conditions below through isBought, which sets it once and never clears it.
        var hasBought = false;
        var lesson = new SceneObject("First visit", tutorials);
        // The frame starts without a size and hidden; the manager gets its rectangle as the
        // highlight. It takes no touches, so the button that it surrounds can still be pressed.
        var frame = lesson.addPainting(new BracketsPainting(18, Width: 4), 0, 0, 0, 0);
        (frame.Colour, frame.WantsTouches, frame.SceneObject.Active) = (Palette.Amber, false, false);
        frame.SceneObject.add<GraphicFlicker>();
        lesson.add<MainMenuTutorialManager>(manager =>
        {
            manager.highlight = frame.Rectangle;
            // The player has gone his own way if the missions are open and one is selected while
            // the airstrike isn't bought.
            manager.isDeclined = () => missions.IsActive && menu.SelectedLevel is not null && !isBought();
            // Objects are given as functions, so they are looked up when needed and not while the
            // menu is set up. The first two conditions also accept a finished purchase, so a
            // player who already owns the airstrike isn't held up by them.
            manager.steps =
            [
                new("You have some tech points to start with. Open the research tree.",
                    () => researchTab.SceneObject, () => isBought() || (researchTab.IsActive && research.IsReady)),
                new("Choose the airstrike.", () => research.BomberUnlockButton!.SceneObject, () => isBought() || research.IsBomberUnlockSelected,
                    Begin: research.disableAllUpgradeExceptCommandCentreBomberUnlock),
                new("What you buy here is yours in every mission. You can sell it for the full price.",
                    () => research.buyButton.SceneObject, isBought, Complete: () =>
                    {
                        // Takes back the limit set by the Begin of the step before. The two belong
                        // together: without this call the other upgrades would stay disabled.
                        research.enableAllUpgrades();
                        TutorialSnippet.unlockEntry(TacticalDatabase.Research);
                        TutorialSnippet.unlockEntry(TacticalDatabase.MissionBriefing);
                        // Called at the purchase, with three steps still to come. Who leaves the
                        // menu before the last of them has already completed the tutorial.
                        manager.onMainMenuTutorialCompleted();
                    }),
                new("That will do for now. Go to the missions.", () => missions.SceneObject, () => missions.IsActive),
                new("Choose the first one.",
                    () => menu.levelSelectionCanvasGroup.SceneObject.getComponentInChildren<LevelSelectionButton>(includeInactive: true)!.SceneObject,
                    () => menu.SelectedLevel is not null,
                    Begin: () => menu.levelSelectionCanvasGroup.SceneObject.getComponentInChildren<ScrollToRow>(includeInactive: true)?.show(0), Margin: -3),
                new("Read the briefing, choose a mode, and start.",
                    () => menu.briefingButton.SceneObject, () => menu.startLevelButton.Active),
            ];
        });

        // Who sells it again has still learned it.
        bool isBought() => hasBought |= !PurchasedUpgradeManager.Instance.isAbilityLocked(AbilityClass.Bomber);
    }

    /// <summary>
    /// Uses the sequence for a dialog in place of lines. There is no database entry, since nothing
    /// is taught.
    /// </summary>
    private static void addRatingRequest<T>(SceneObject tutorials, int mission) where T : RateGameTutorialSnippet, new() =>
        add<T>(tutorials, entry: null, (snippet, sequence) =>
        {
            (snippet.missionId, snippet.gameExternalRatingHelper) = (mission, new(StorePage.Address));
            // The sequence waits here until proceed is called, and only then reaches the
            // completing step that add puts at its end.
            sequence.thenAwait(proceed =>
            {
                var cover = Style.addCanvas("Rating", Order).SceneObject.addCover("Rating");
                var panel = cover.addColumn(new PlatePainting(new(20)), 520, 28).at(Place.Middle);
                panel.addParagraph("You have held the line for a while. Would you tell others about it?", Lettering.Sentence with { FontSize = 24 });
                addAnswer("RATE", () =>
                {
                    snippet.onRateGameButtonClicked();
                    close();
                });
                addAnswer("NOT NOW", close);
                // Escape counts as "NOT NOW".
                cover.add<Shortcut>(escape => (escape.Key, escape.Pressed) = (Key.Escape, close));
                // Switched on last, when the text, both answers and the shortcut are in place.
                cover.Active = true;

                void addAnswer(string text, Action given)
                {
                    var button = panel.addTextButton(text, 0).SceneObject;
                    button.add<UiAudioSourceController>();
                    button.add<ExecuteCallbacksOnClickButton>(answer => answer.successfulAudio = Sounds.Click).OnClickCallback.add(given);
                }

                // Every answer ends here. Without proceed the snippet would never complete, even
                // though the dialog is gone.
                void close()
                {
                    cover.destroy();
                    proceed();
                }
            });
        });
}
