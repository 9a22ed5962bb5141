using Redoubt.Engine;

namespace Redoubt.Content;

// A strip of cards for each kind of tower.
internal static partial class DatabaseScreen
{
    /// <summary>Wide enough that none of five cards shows only a sliver at the strip's ends, whichever is chosen.</summary>
    private const float CardWidth = 432;

    private const float CardHeight = 640;

    /// <summary>Behind silhouettes.</summary>
    private static readonly Colour unknownTop = Colour.parse("#48636F"), unknownBottom = Colour.parse("#263A43");

    /// <summary>In the order of the build menu; the command centre comes last.</summary>
    private static (string Name, Icon Icon, TowerInfo[] Towers)[] TowerClasses =>
    [
        createClass(Towers.MachineGun, Icons.GunTower),
        createClass(Towers.FlameThrower, Icons.FlameTower),
        createClass(Towers.PlasmaGun, Icons.BeamTower),
        createClass(Towers.Artillery, Icons.MortarTower),
        ("Command centre", Icons.CommandCentre, [TacticalDatabase.CommandCentre1, TacticalDatabase.CommandCentre2, Towers.RoofGun.Values.Entry]),
    ];

    private static (string Name, Icon Icon, TowerInfo[] Towers) createClass(TowerFamily family, Icon icon) =>
        (family.Name, icon, [.. family.Levels.Select(level => level.Values.Entry)]);

    private static void addTowers(SceneObject page, TacticalDatabaseTowerClassInfoDisplayManager manager)
    {
        var classes = TowerClasses;
        var list = page.addPlate(0, 0, ListWidth, PageHeight, 18).SceneObject.addColumn(ListWidth - Padding * 2, 8)
            .at(Place.UpperLeft, Padding, Padding);
        foreach (var (name, icon, towers) in classes)
            manager.tacticalDatabaseTowerClassButtons.Add(addTowerClass(list, manager, name, icon, towers));

        var strip = page.addBox("Strip", ListWidth + Gap, 0, BodyWidth, CardHeight);
        var window = strip.addBox("Window", 0, 0, BodyWidth, CardHeight);
        window.add<ViewWindow>();
        window.add<TouchArea>();
        window.add<TowerSelectionHorizontalScrollRect>(swipe => swipe.page = manager);
        var cards = window.addRow(spacing: 0).at(Place.UpperLeft);
        manager.towersHorizontalScrollRect = strip.add<ScrollView>(view =>
            (view.Content, view.ScrollsSideways, view.ScrollsUpAndDown) = (cards.getComponent<RectTransform>(), true, false));
        for (var i = classes.Max(towerClass => towerClass.Towers.Length); i > 0; i--) manager.tacticalDatabaseTowerInfos.Add(addCard(cards));

        addTowerDetails(page, manager);
        page.addListKeys(step =>
        {
            var buttons = manager.tacticalDatabaseTowerClassButtons;
            buttons.ElementAtOrDefault(buttons.FindIndex(button => button.IsSelected) + step)?.Button.click();
        });
        page.add<Shortcut>(left => (left.Key, left.Pressed) = (Key.Left, manager.trySelectPreviousTower));
        page.add<Shortcut>(right => (right.Key, right.Pressed) = (Key.Right, manager.trySelectNextTower));
    }

    private static TacticalDatabaseTowerClassButton addTowerClass(SceneObject list, TacticalDatabaseTowerClassInfoDisplayManager manager,
        string name, Icon icon, TowerInfo[] towers)
    {
        const float height = 163, cut = 14;
        var button = list.addButton(PanelPainting.row(cut), 0, 0, ListWidth - Padding * 2, height);
        var highlight = addHighlight(button, new(0, 0, cut, 0));
        button.Target!.SceneObject.addIcon(icon, 0, 0, 60).at(Place.Left, 22);
        button.Target.SceneObject.addText(name, Lettering.Button with { IsInCapitals = true }).at(Place.Left, 100);
        return addSounds(button).add<TacticalDatabaseTowerClassButton>(choice =>
        {
            (choice.page, choice.TowerInfos) = (manager, towers);
            (choice.highlightImage, choice.successfulAudio) = (highlight, Sounds.Click);
        });
    }

    private static TacticalDatabaseTowerInfo addCard(SceneObject row)
    {
        const float gap = 10, inner = CardWidth - gap - Padding * 2, pictureHeight = 424, rowPitch = 36, titleHeight = 80, against = 68;
        // Towers stand low, as some are tall.
        const float floorTop = 54;
        var card = row.addBox("Card", 0, 0, CardWidth, CardHeight);
        var plate = card.addPlate(0, 0, CardWidth - gap, CardHeight, 18).SceneObject;
        var glass = plate.addGlass(Padding, Padding, inner, pictureHeight).SceneObject;
        glass.addPainting(new SensorFloorPainting(), 0, floorTop, inner, pictureHeight).WantsTouches = false;
        var mist = glass.addPainting(new PanelPainting(new(6), unknownTop, unknownBottom, Colour.Clear), 0, 0, inner, pictureHeight);
        mist.WantsTouches = false;
        mist.SceneObject.addIcon(Icons.Lock, 0, 0, 34, Palette.Bone).at(Place.UpperLeft, 18, 18);
        var picture = addLivingPicture(glass, 10);
        picture.silhouetteColour = Palette.Ink;
        const float titleTop = pictureHeight + Padding;
        var level = plate.addText("", Lettering.Name, Padding + 6, titleTop, inner, titleHeight);

        var figures = plate.addBox("Figures", Padding, 0, inner, CardHeight);
        var enemy = figures.addBox("Best against", 0, 0, against, against).at(Place.UpperRight, 0, titleTop + (titleHeight - against) / 2);
        enemy.addGlass(0, 0, against, against, Palette.Pink);
        var enemyPicture = addLivingPicture(enemy, 6);
        enemyPicture.isStill = true;
        figures.addText("BEST AGAINST", Lettering.Label, 0, titleTop, inner - against - 12, titleHeight, Palette.LightGrey, TextAlign.Right);
        var highlight = card.addPainting(new PanelPainting(new(18), Colour.Clear, Colour.Clear, Palette.Amber, 3), 0, 0, CardWidth - gap, CardHeight);
        highlight.WantsTouches = false;
        const float top = titleTop + titleHeight;
        return card.add<TacticalDatabaseTowerInfo>(info =>
        {
            (info.towerImage, info.effectiveAgainstImage) = (picture, enemyPicture);
            (info.levelText, info.towerStatsParent, info.highlightImage) = (level, figures, highlight);
            info.undiscoveredMark = mist.SceneObject;
            info.damageText = figures.addStat(Icons.Damage, "DAMAGE", "", 0, top, inner);
            info.rateOfFireText = figures.addStat(Icons.FireRate, "RATE", "", 0, top + rowPitch, inner);
            info.rangeText = figures.addStat(Icons.Range, "RANGE", "", 0, top + rowPitch * 2, inner);
        });
    }

    private static void addTowerDetails(SceneObject page, TacticalDatabaseTowerClassInfoDisplayManager manager)
    {
        const float button = 74, height = PageHeight - CardHeight - Gap, buttonRoom = button * 2 + Padding * 2;
        var plate = page.addPlate(ListWidth + Gap, CardHeight + Gap, BodyWidth, height, 18).SceneObject;
        (manager.detailedInfoHeader, manager.detailedInfoBody) = addText(
            plate, BodyWidth - buttonRoom - Padding * 2, height, Palette.Bone, footnoteHeight: 26);
        manager.damageNote = plate.addText("Damage depends on armour: the least and the most that a hit can do.", Lettering.SmallSentence, Palette.Grey)
            .at(Place.LowerLeft, Padding + Inset, Padding + Inset / 2).SceneObject;
        var row = plate.addRow(Padding).at(Place.Right, Padding);
        manager.previousButton = row.addIconButton(Icons.Previous, button, manager.trySelectPreviousTower).withSound(Sounds.Click).SceneObject.add<Touchable>();
        manager.nextButton = row.addIconButton(Icons.Next, button, manager.trySelectNextTower).withSound(Sounds.Click).SceneObject.add<Touchable>();
    }
}
