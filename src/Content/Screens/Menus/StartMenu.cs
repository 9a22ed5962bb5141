/*
 * Builds the start scene: permanent managers, sound and a world behind, then the canvas with its
 * start, credits and back layers. StartMenuManager is created before the layers because their
 * buttons are bound to its methods, and it gets their CanvasGroups in return. The settings panel
 * is built before the start layer and opened by setting it active. Credits and back layers begin
 * inactive, and the curtain comes last to cover the rest.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

internal static class StartMenu
{
    private const float BackButtonHeight = 66;

    public static void build()
    {
        SceneParts.addPermanentManagers();
        SceneParts.addMenuSound();
        addWorld();

        var screen = Style.addCanvas("Start menu").SceneObject;
        var manager = screen.add<StartMenuManager>(menu =>
        {
            menu.masterGroup = screen.add<CanvasGroup>();
            menu.uiToggleSfx = new() { audioClipList = Sounds.Click, audioPlayBackChannel = AudioChannel.UI };
            menu.uiSuccessfulSfx = new() { audioClipList = Sounds.Click, audioPlayBackChannel = AudioChannel.UI };
        });
        screen.add<UiAudioSourceController>();
        manager.startMenuGroup = addStart(screen, manager, SettingsPanel.build());
        addCredits(screen, manager);
        screen.addText("v0.0.0", Lettering.Label, Palette.Grey).at(Place.LowerRight, Style.ScreenMargin, Style.ScreenMargin)
            .SceneObject.add<BuildVersion>();
        // Does the same as the START button.
        screen.add<Shortcut>(enter => (enter.Key, enter.Pressed) = (Key.Enter, manager.loadMainMenu));
        screen.addCurtain();
    }

    private static void addWorld()
    {
        var space = Space.addSpace();
        var planet = space.addPlanet(Levels.Campaign[0], default);
        // The larger of 0.69 and 1230 / width decides where the world stands, up to a limit, so it
        // moves to the right once the interface is narrower than about 1783 units.
        space.addCamera(new(0, 0, -4.4f), planet.Transform).keepBesideText(new(0.69f, 0.47f), smallestDistance: 1230);
    }

    private static CanvasGroup addStart(SceneObject screen, StartMenuManager manager, SceneObject settings)
    {
        var panel = screen.addLayer("Start");
        var column = panel.SceneObject.addColumn(spacing: 16).at(Place.Left, 110);
        column.addIcon(Icons.CommandCentre, 0, 0, 96, Palette.Amber);
        column.addText("REDOUBT", Lettering.GameName);
        column.addPainting(new PanelPainting(default, Palette.Amber, Palette.Amber, Colour.Clear), 0, 0, 96, 4);
        column.addText("Hold the last ground", Lettering.Name, Palette.LightGrey);
        column.addGap(12);
        column.addCommitButton("START", 330, clicked: manager.loadMainMenu).withTick();
        var row = column.addRow();
        // Two buttons of 159 leave 12 between them within the 330 of the buttons above and below.
        row.addTextButton("SETTINGS", 159, 56, () => settings.Active = true).withSound(Sounds.Click);
        row.addTextButton("CREDITS", 159, 56, manager.showCredits).withTick();
        column.addTextButton("QUIT", 330, 56, Device.quit).withTick();
        return panel;
    }

    private static void addCredits(SceneObject screen, StartMenuManager manager)
    {
        // The text window reaches from 30 to 930, and its last 90 units, from 840 on, lie under
        // the fade.
        const float width = 900, height = 900, top = 30, fade = 90;
        manager.creditsMenuGroup = screen.addLayer("Credits");
        manager.creditsMenuGroup.SceneObject.addShade(0.88f);
        var window = manager.creditsMenuGroup.SceneObject.addBox("Text", 0, 0, width, height).at(Place.Top, 0, top);
        window.add<TouchArea>();
        window.add<ViewWindow>();
        var column = window.addColumn(width, 10).at(Place.UpperLeft);
        column.addCredits();
        // As high as the fade, so that the last lines can be scrolled clear of it.
        column.addGap(fade);
        manager.credits = window.add<ScrollView>(view => view.Content = column.getComponent<RectTransform>());
        // Lines come and go softly.
        addFooter(Palette.Ink.withAlpha(0), top + height - fade, fade);
        // Solid ground from the window's lower edge to the foot of the screen, behind the back
        // buttons.
        addFooter(Palette.Ink, top + height, Canvas.ReferenceHeight - top - height);

        // A layer of its own, added after the credits, so that its buttons lie over the footers.
        manager.backButtonGroup = screen.addLayer("Back");
        manager.backButtonGroup.SceneObject.addTextButton("BACK", 330, BackButtonHeight, manager.hideCredits).withTick().at(Place.Bottom, 0, 40);
        var license = manager.backButtonGroup.SceneObject.addTextButton("FONT LICENCE", 200, BackButtonHeight).withSound(Sounds.Click)
            .at(Place.LowerLeft, Style.ScreenMargin, 40);
        license.Clicked += license.SceneObject.add<OpenURLButton>(link => link.URL = "https://openfontlicense.org").openURL;
        // Both keys leave the credits, and their shortcuts sit on the back layer, which is
        // inactive until the credits are shown.
        foreach (var key in (Key[])[Key.Escape, Key.Enter])
            manager.backButtonGroup.SceneObject.add<Shortcut>(back => (back.Key, back.Pressed) = (key, manager.hideCredits));
        manager.creditsMenuGroup.SceneObject.Active = manager.backButtonGroup.SceneObject.Active = false;

        // Paints a strip over the full width that runs from the given colour above to solid ink
        // below. The width of 0 is made good by the anchors, which span the screen, while
        // SizeDelta keeps the height.
        void addFooter(Colour above, float y, float footerHeight)
        {
            var footer = manager.creditsMenuGroup.SceneObject.addPainting(
                new PanelPainting(default, above, Palette.Ink, Colour.Clear), 0, y, 0, footerHeight);
            (footer.Rectangle.AnchorMax, footer.Rectangle.SizeDelta) = (new(1, 1), new(0, footerHeight));
            // The fade overlaps the scrolling text, so a drag that begins on it must reach the
            // view beneath.
            footer.WantsTouches = false;
        }
    }
}
