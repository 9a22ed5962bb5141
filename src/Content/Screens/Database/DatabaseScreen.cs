using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>
/// The tactical database: three tabs and their pages. It knows nothing of the screen that it is part of, so the main menu and the
/// pause menu build the same.
/// </summary>
internal static partial class DatabaseScreen
{
    /// <summary>As wide as the narrowest window allows.</summary>
    private const float Width = 1392;

    private const float TabHeight = 60;
    private const float Gap = 14;

    /// <summary>All pages have a list at the left and, beside it, what is told about one entry.</summary>
    private const float ListWidth = 372;

    private const float BodyWidth = Width - ListWidth - Gap;
    private const float PageHeight = 878;
    private const float Padding = 14;

    /// <summary>From the edge of a glass to its text.</summary>
    private const float Inset = 20;

    /// <summary>Of the plate below the picture.</summary>
    private const float TextHeight = 236;

    private static readonly TextStyle bodyStyle = Lettering.Sentence with { FontSize = 22 };

    /// <param name="parent">Covers the screen.</param>
    /// <param name="top">Where it begins, below whatever the parent has there.</param>
    /// <returns>The manager, and the row beside the tabs, for a way back.</returns>
    public static (TacticalDatabaseMenuManager Manager, SceneObject Row) build(SceneObject parent, float top)
    {
        var box = parent.addBox("Tactical database", 0, 0, Width, TabHeight + Gap + PageHeight).at(Place.Top, 0, top);
        var manager = box.add<TacticalDatabaseMenuManager>();
        var tabs = box.addRow(spacing: 6).at(Place.UpperLeft);
        var row = box.addRow().at(Place.UpperRight);
        manager.TacticalDatabaseTowerClassInfoDisplayManager = addPage<TacticalDatabaseTowerClassInfoDisplayManager>(
            box, tabs, Icons.GunTower, "HUMANS", manager.onHumansSelected, addTowers);
        manager.TacticalDatabaseAlienInfoDisplayManager = addPage<TacticalDatabaseAlienInfoDisplayManager>(
            box, tabs, Icons.Wave, "ALIENS", manager.onAliensSelected, addAliens);
        manager.TacticalDatabaseTutorialInfoDisplayManager = addPage<TacticalDatabaseTutorialInfoDisplayManager>(
            box, tabs, Icons.Information, "TUTORIALS", manager.onTutorialSelected, addTutorials);
        return (manager, row);
    }

    private static T addPage<T>(SceneObject box, SceneObject tabs, Icon icon, string name, Action open, Action<SceneObject, T> fill)
        where T : TacticalDatabasePage, new()
    {
        const float tabWidth = 220, cut = 10;
        var tab = tabs.addButton(PanelPainting.row(cut), 0, 0, tabWidth, TabHeight);
        var highlight = addHighlight(tab, new(cut, 0, cut, 0));
        tab.Target!.SceneObject.addIcon(icon, 0, 0, 28).at(Place.Left, 20);
        tab.Target.SceneObject.addText(name, Lettering.Button).at(Place.Left, 64);
        var page = box.addBox(name, 0, TabHeight + Gap, Width, PageHeight);
        page.Active = false;
        page.add<CanvasGroup>();
        page.add<FadeInCanvasGroupOnEnable>();
        return page.add<T>(manager =>
        {
            manager.tab = addSounds(tab).add<TacticalDatabaseTabButton>(button =>
                (button.openPage, button.highlightImage, button.successfulAudio) = (open, highlight, Sounds.Click));
            fill(page, manager);
        });
    }

    private static void addAliens(SceneObject page, TacticalDatabaseAlienInfoDisplayManager manager)
    {
        const float rowHeight = 58, figureWidth = 330, figureHeight = 56, figureGap = 8;
        // Their templates write the figures into the entries.
        addList(page, manager, [.. Enemies.All.Select(kind => kind.Template.read<EnemyUnit>()!.UnitInfo!)], rowHeight, hasPictures: false);
        var details = addDetails(page, manager, Palette.Pink, BodyWidth - figureWidth - Padding * 3, "Aliens are recorded here when you first meet them.");
        var figures = details.addColumn(figureWidth, figureGap).at(Place.LowerRight, Padding, (TextHeight - figureHeight * 3 - figureGap * 2) / 2);
        manager.healthText = addFigure(Icons.Health, "HEALTH");
        manager.armourText = addFigure(Icons.Armoured, "ARMOUR");
        manager.speedText = addFigure(Icons.Speed, "SPEED");

        TextLabel addFigure(Icon icon, string name)
        {
            var ground = Palette.Glass.withAlpha(0.75f);
            var row = figures.addPainting(new PanelPainting(default, ground, ground, Colour.Clear), 0, 0, figureWidth, figureHeight).SceneObject;
            row.addIcon(icon, 0, 0, 28, Palette.Grey).at(Place.Left, 14);
            row.addText(name, Lettering.Label, Palette.Grey).at(Place.Left, 56);
            return row.addText("", Lettering.LargeNumber, 0, 0, figureWidth / 2, figureHeight, align: TextAlign.Right).at(Place.Right, 16);
        }
    }

    private static void addTutorials(SceneObject page, TacticalDatabaseTutorialInfoDisplayManager manager)
    {
        const float rowHeight = 64;
        addList(page, manager, [.. TacticalDatabase.All.OfType<TutorialInfo>()], rowHeight, hasPictures: true);
        addDetails(page, manager, Palette.Bone, BodyWidth - Padding * 2, "Each lesson is kept here once you have seen it.");
    }

    private static void addList(SceneObject page, TacticalDatabaseListPage manager, IReadOnlyCollection<TacticalDatabaseInfo> entries,
        float rowHeight, bool hasPictures)
    {
        const float cut = 10, gap = 8, picture = 30;
        const float height = PageHeight - Padding * 2;
        var plate = page.addPlate(0, 0, ListWidth, PageHeight, 18).SceneObject;
        var isLong = entries.Count * (rowHeight + gap) - gap > height;
        var column = isLong
            ? plate.addList(Padding, Padding, ListWidth - Padding * 2, height, gap).SceneObject
            : plate.addColumn(ListWidth - Padding * 2, gap).at(Place.UpperLeft, Padding, Padding);
        manager.list = column.getComponentInParents<ScrollView>(includeSelf: false);
        var width = column.getComponent<RectTransform>()!.Width;
        page.addListKeys(manager.trySelectNeighbour);
        foreach (var entry in entries)
        {
            var button = column.addButton(PanelPainting.row(cut), 0, 0, width, rowHeight);
            var highlight = addHighlight(button, new(0, 0, cut, 0));
            var face = button.Target!.SceneObject;
            if (hasPictures) face.addBox("Picture", 0, 0, picture, picture).at(Place.Left, 14).add<Image>(image =>
                (image.Sprite, image.WantsTouches) = (entry.NotificationThumbNailSprite, false));
            face.addText(entry.TitleName, Lettering.Button).at(Place.Left, hasPictures ? picture + 26 : 18);
            button.SceneObject.add<CanvasGroup>();
            manager.infoButtons.Add(addSounds(button).add<TacticalDatabaseInfoButton>(choice =>
            {
                (choice.page, choice.Entry) = (manager, entry);
                (choice.highlightImage, choice.successfulAudio) = (highlight, Sounds.Click);
            }));
        }
    }

    /// <summary>Returns what is only seen when an entry is chosen.</summary>
    private static SceneObject addDetails(SceneObject page, TacticalDatabaseListPage manager, Colour nameColour, float textWidth,
        string emptyText)
    {
        const float pictureHeight = PageHeight - TextHeight - Gap;
        const float brackets = 16;
        var glass = page.addGlass(ListWidth + Gap, 0, BodyWidth, pictureHeight, cut: 14).SceneObject;
        var hint = glass.addText(emptyText, bodyStyle, Palette.Grey, TextAlign.Centre).at(Place.Middle);
        manager.emptyHint = hint.SceneObject;
        var plate = page.addPlate(ListWidth + Gap, pictureHeight + Gap, BodyWidth, TextHeight, 18).SceneObject;
        (manager.detailedInfoHeader, manager.detailedInfoBody) = addText(plate, textWidth, TextHeight, nameColour);
        var details = page.addBox("Details", ListWidth + Gap, 0, BodyWidth, PageHeight);
        manager.detailParent = details;
        var window = details.addBox("Picture", 0, 0, BodyWidth, pictureHeight);
        window.addPainting(new SensorFloorPainting(), 0, 0, BodyWidth, pictureHeight).WantsTouches = false;
        manager.image = addLivingPicture(window, 70);
        glass.addPainting(new BracketsPainting(26), brackets, brackets, BodyWidth - brackets * 2, pictureHeight - brackets * 2)
            .Colour = Palette.Cyan.withAlpha(0.6f);
        return details;
    }

    /// <summary>A name, and sentences that scroll when there are too many.</summary>
    /// <param name="footnoteHeight">Stays free below them.</param>
    private static (TextLabel Name, TextLabel Sentences) addText(
        SceneObject plate, float width, float height, Colour nameColour, float footnoteHeight = 0)
    {
        const float nameHeight = 40;
        var glass = plate.addGlass(Padding, Padding, width, height - Padding * 2).SceneObject;
        var name = glass.addText("", Lettering.Heading, Inset, Inset, width - Inset * 2, nameHeight, nameColour);
        var top = Inset + nameHeight + 12;
        var room = height - Padding * 2 - top - Inset / 2 - footnoteHeight;
        var column = glass.addList(Inset, top, width - Inset * 2, room);
        return (name, column.SceneObject.addParagraph("", bodyStyle));
    }

    private static LivingPicture addLivingPicture(SceneObject window, float margin)
    {
        // Long shadows end at the frame.
        window.add<ViewWindow>();
        var room = window.addBox("Room", 0, 0, 0, 0);
        room.getComponent<RectTransform>()!.stretch(margin, margin, margin, margin);
        return room.add<LivingPicture>(picture =>
        {
            (picture.ground, picture.shadow, picture.body) = (addLayer("Ground"), addLayer("Shadow"), addLayer("Body"));
            picture.stillColour = Palette.Cyan;
        });

        Image addLayer(string name) => room.addBox(name, 0, 0, 0, 0).add<Image>(image =>
        {
            image.Rectangle.pin(Place.Middle, default, default);
            (image.WantsTouches, image.KeepsShape) = (false, true);
        });
    }

    private static Image addHighlight(Button button, Cuts cuts)
    {
        var highlight = button.Target!.SceneObject.addPainting(PanelPainting.selected(cuts), 0, 0, 0, 0);
        highlight.Rectangle.stretch();
        highlight.WantsTouches = false;
        highlight.SceneObject.Active = false;
        return highlight;
    }

    private static SceneObject addSounds(Button button)
    {
        button.SceneObject.add<UiAudioSourceController>();
        return button.SceneObject;
    }
}
