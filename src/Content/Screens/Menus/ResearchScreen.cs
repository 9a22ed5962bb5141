/*
 * Builds the research page as one column and hands its live parts to ResearchTreeUIManager, which
 * is added before them so that the helpers can fill its fields and lists. Subject buttons are made
 * one for each subject of the tree, but option buttons are a shared pool, sized for the largest
 * subject and not tied to any upgrade here. Texts that depend on the player or the chosen upgrade
 * start empty. The helpers addAction and addSounds give the buttons their sound parts in a fixed
 * order.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>The research tree: subjects above, the upgrades of the chosen one below them, and what can be said of one upgrade.</summary>
internal static class ResearchScreen
{
    /// <summary>As wide as the narrowest window allows.</summary>
    private const float Width = 1392;

    private const float Gap = 12;
    private const float SubjectHeight = 156;
    private const float OptionHeight = 324;
    private const float DetailHeight = 264;
    private const float Padding = 24;

    /// <summary>The branches between a subject and its upgrades.</summary>
    private const float BranchHeight = 34;

    /// <summary>
    /// The largest number of upgrades in one subject, so that the pool of option buttons suffices
    /// for whichever is chosen. Max throws on an empty sequence, so the tree needs at least one
    /// subject.
    /// </summary>
    private static readonly int optionCount = ResearchTree.All.Subjects.Max(subject => subject.PurchasableUpgrades.Count);

    public static void build(SceneObject screen, float top)
    {
        var column = screen.addColumn(Width, spacing: 0).at(Place.Top, 0, top);
        var manager = screen.add<ResearchTreeUIManager>(manager =>
            (manager.canAffordColour, manager.unaffordableColour) = (Palette.Amber, Palette.Red));
        addHead(column, manager);

        var subjects = column.addRow(Gap);
        // The manager's list gets the buttons in the order of the tree, which is also their order
        // from left to right.
        foreach (var subject in ResearchTree.All.Subjects) manager.upgradeSubjectButtons.Add(addSubject(subjects, manager, subject));
        column.addPainting(new PanelPainting(default, Palette.Amber, Palette.Amber, Colour.Clear), 0, 0, 0, 2);
        // The box has the full width and height whatever the row inside it measures, and the row
        // hangs centred from its top, where the branches meet the line above.
        var options = column.addBox("Options", 0, 0, Width, OptionHeight + BranchHeight).addRow(Gap).at(Place.Top);
        for (var i = 0; i < optionCount; i++) manager.researchTreeUpgradeOptionButtons.Add(addOption(options, manager));
        column.addGap(BranchHeight);
        addDetails(column, manager);
    }

    private static void addHead(SceneObject column, ResearchTreeUIManager manager)
    {
        const float height = 66;
        var head = column.addBox("Head", 0, 0, Width, height);
        var row = head.addRow(spacing: 28).at(Place.Left);
        // Both numbers have a fixed width, so the button to their right stays where it is when
        // they change.
        manager.currentTechPoints = row.addText("", Lettering.Number, 0, 0, 190, height, Palette.Amber);
        manager.currentExperienceLevel = row.addText("", Lettering.Number, 0, 0, 230, height, Palette.LightGrey);
        var button = row.addTextButton("SELL ALL", 150, 52).withTick();
        // addQuestion puts a SecondThought on the button and returns its press handler, with
        // sale.sell as what is confirmed. Here the handler goes to the component instead of to
        // Clicked, as askFirst in SceneParts would do. The button needs its text before this,
        // because the question looks for the label.
        manager.sellAllButton = addAction<SellAllUpgradesButton>(button, Sounds.CreditsGained,
            sale => sale.askFirst = button.addQuestion("PRESS AGAIN", sale.sell));
    }

    private static UpgradeSubjectButton addSubject(SceneObject row, ResearchTreeUIManager manager, PurchasableUpgradeOptions subject)
    {
        const float icon = 54, cut = 12;
        var count = ResearchTree.All.Subjects.Count;
        // There is one gap fewer than there are subjects: four of them would get (1392 - 36) / 4 =
        // 339 each.
        var width = (Width - Gap * (count - 1)) / count;
        // The row would hold the button itself still when it shakes.
        var place = row.addBox(subject.Name, 0, 0, width, SubjectHeight);
        var button = place.addButton(PanelPainting.row(cut), 0, 0, width, SubjectHeight);
        // The chosen one is no button any more, yet brighter than the others.
        button.Colours = Style.ButtonColours with { Disabled = Colour.White };
        button.SceneObject.add<CanvasGroup>();
        var face = button.Target!.SceneObject;
        // The icon passed in gives way at once to the subject's own picture; the call serves for
        // size and place.
        face.addIcon(Icons.Research, 0, 0, icon).at(Place.Top, 0, 14).Painting = subject.Picture.Painting;
        face.addText(subject.Name, Lettering.Button, 0, 70, width, 24, align: TextAlign.Centre);
        // Inset by 16 at both sides, and tall enough for a reason that wraps.
        var locked = face.addText("", Lettering.SmallSentence, 16, 96, width - 32, 48, Palette.Red, TextAlign.Centre);
        locked.Wraps = true;
        // The audio controller is on the object before UpgradeSubjectButton joins it.
        return addSounds(button).add<UpgradeSubjectButton>(choice =>
        {
            (choice.researchTreeUIManager, choice.UpgradeOptions, choice.lockedText) = (manager, subject, locked);
            choice.successfulAudio = Sounds.Click;
            choice.invalidAudio = Sounds.Refusal;
            choice.showAs(PanelPainting.selected(new(0, 0, cut, 0)), PanelPainting.row(cut));
        });
    }

    private static ResearchTreeUpgradeOptionButton addOption(SceneObject row, ResearchTreeUIManager manager)
    {
        const float icon = 108, mark = 30, footer = 42;
        // The same sum as for the subjects: three options would be (1392 - 24) / 3 = 456 wide.
        var width = (Width - Gap * (optionCount - 1)) / optionCount;
        // Holds the branch and the button together, so the CanvasGroup on it covers both.
        var box = row.addBox("Option", 0, 0, width, OptionHeight + BranchHeight);
        box.add<CanvasGroup>();
        // Two units wide and centred over the button, at 227 for a width of 456. It ends at
        // BranchHeight, just where the button begins.
        box.addPainting(new PanelPainting(default, Palette.Amber, Palette.Amber, Colour.Clear), width / 2 - 1, 0, 2, BranchHeight);
        var button = box.addButton(PanelPainting.row(14), 0, BranchHeight, width, OptionHeight);
        var face = button.Target!.SceneObject;
        // Made without a size and then stretched over the whole face. It must not want touches, or
        // it would take them from the button it covers.
        var highlight = face.addPainting(PanelPainting.selected(new(0, 0, 14, 0)), 0, 0, 0, 0);
        highlight.Rectangle.stretch();
        highlight.WantsTouches = false;
        var picture = face.addIcon(Icons.Research, 0, 0, icon).at(Place.Top, 0, 32);
        // An option has no picture until it is given an upgrade.
        picture.Painting = null;
        var text = face.addText("", Lettering.Name, 0, 164, width, 70, align: TextAlign.Centre);
        // The cost, the tick and the lock lie in the same strip at the foot of the button, so no
        // two of them can be read at once.
        var cost = face.addText("", Lettering.LargeNumber, 0, OptionHeight - footer - 12, width, footer, align: TextAlign.Centre);
        var owned = face.addIcon(Icons.Confirm, 0, 0, mark, Palette.Amber).at(Place.Bottom, 0, 20);
        var locked = face.addIcon(Icons.Lock, 0, 0, mark, Palette.Grey).at(Place.Bottom, 0, 20);
        box.add<UiAudioSourceController>();
        return box.add<ResearchTreeUpgradeOptionButton>(option =>
        {
            option.researchTreeUIManager = manager;
            option.highlightImage = highlight;
            (option.upgradeImage, option.upgradeTextDesc, option.costText) = (picture, text, cost);
            (option.ownedMark, option.lockedMark) = (owned.SceneObject, locked.SceneObject);
            (option.usualColour, option.lockedColour) = (Palette.Bone, Palette.Grey);
            option.successfulAudio = Sounds.Click;
        });
    }

    private static void addDetails(SceneObject column, ResearchTreeUIManager manager)
    {
        const float buttonWidth = 300;
        var plate = column.addPlate(0, 0, Width, DetailHeight, 18).SceneObject;
        // Three gaps of 14 are taken off, at the left, between glass and purchase box, and at the
        // right: 1392 - 300 - 42 = 1050.
        var glass = plate.addGlass(14, 14, Width - buttonWidth - 14 * 3, DetailHeight - 28).SceneObject;
        manager.upgradeName = glass.addText("", Lettering.Heading, Padding, 16, 700, 40);
        manager.upgradeDescription = glass.addParagraph("", Padding, 72, Width - buttonWidth - 14 * 3 - Padding * 2,
            Lettering.Sentence with { FontSize = 22 });
        // Shares its place with ownedText, so one of the two has to be empty or hidden.
        manager.lockedText = glass.addText("", Lettering.LargeNumber, 0, 0, 700, 32, Palette.Red).at(Place.LowerLeft, Padding, Padding);
        manager.ownedText = glass.addText("", Lettering.LargeNumber, 0, 0, 700, 32, Palette.Amber).at(Place.LowerLeft, Padding, Padding);

        var side = plate.addBox("Purchase", 0, 0, buttonWidth, DetailHeight - 28).at(Place.Right, 14);
        manager.costText = side.addText("", Lettering.LargeNumber, 0, 30, buttonWidth, 60, align: TextAlign.Centre);
        var button = side.addButton(new CommitPainting(), 0, 0, buttonWidth, 92).withTick().at(Place.Bottom);
        button.Target!.SceneObject.addText("BUY", Lettering.Title, 0, 0, buttonWidth, 92, Palette.Ink, TextAlign.Centre);
        manager.buyButton = addAction<ResearchTreeBuyButton>(button, Sounds.TowerUpgraded, buy => buy.researchTreeUIManager = manager);
    }

    /// <summary>
    /// Adds the sound parts, then the action, and returns the Touchable, which the callers store in
    /// the manager. The configure step runs after the sound is set, so it may replace it.
    /// </summary>
    private static Touchable addAction<T>(Button button, AudioClip sound, Action<T>? configure = null) where T : BaseButton, new()
    {
        addSounds(button).add<T>(action =>
        {
            action.successfulAudio = sound;
            configure?.Invoke(action);
        });
        return button.SceneObject.add<Touchable>();
    }

    private static SceneObject addSounds(Button button)
    {
        button.SceneObject.add<UiAudioSourceController>();
        return button.SceneObject;
    }
}
