using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>What slides in when the tactical database has something new.</summary>
internal static class Notifications
{
    private const float Width = 366;
    private const float Height = 56;
    private const float Gap = 6;

    private static readonly Template panel = Template.define("Interface/Notification", notification =>
    {
        notification.Layer = GlobalLayers.UI;
        notification.add<RectTransform>(rectangle => rectangle.Size = new(Width, Height + Gap));
        notification.add<UiAudioSourceController>();
        notification.add<PlayerNotificationPanel>(panel =>
        {
            panel.arrival = notification.add<UiAudioClipPlayer>(sound => (sound.audioClip, sound.playOnStart) = (Sounds.Notification, false));
            const float picture = 48, hide = Style.SmallestTarget;
            var body = notification.addButton(PanelPainting.translucent(12), 0, Gap / 2, Width - Gap, Height, panel.onClick);
            var face = body.Target!.SceneObject;
            panel.image = face.addBox("Picture", 0, 0, picture, picture).at(Place.Left, 10).add<Image>(image => image.WantsTouches = false);
            const float left = 68, textWidth = Width - left - hide - Gap * 2;
            face.addText(TacticalDatabaseUpdatedNotification.DATABASE_UPDATED_TEXT, Lettering.Label, left, 7, textWidth, 20, Palette.LightGrey);
            panel.panelText = face.addText("", Lettering.Button, left, 27, textWidth, 22);
            notification.addIconButton(Icons.Cancel, hide, panel.hide).at(Place.Right, Gap + 5);
        });
    });

    /// <summary>At the right edge, below the corner with the controls: command centres stand further down.</summary>
    public static void addToBattle(SceneObject screen, Action<TacticalDatabaseInfo> showEntry)
    {
        var manager = addManager(screen, showEntry);
        manager.displayPosition = 0.87f;
        manager.uiRectTransformParent.stretch();
    }

    /// <summary>One at a time, in the strip at the lower left that the screens of the menu leave free.</summary>
    public static void addToMenu(SceneObject screen, Action<TacticalDatabaseInfo> showEntry)
    {
        var manager = addManager(screen, showEntry);
        (manager.displayPosition, manager.maxSimultaneousNotifications) = (0.5f, 1);
        manager.uiRectTransformParent.Size = new(Width, Height + Gap);
        manager.SceneObject.at(Place.LowerLeft, Style.ScreenMargin, Gap).add<ViewWindow>();
    }

    private static PlayerNotificationManager addManager(SceneObject screen, Action<TacticalDatabaseInfo> showEntry) =>
        screen.addBox("Notifications", 0, 0, 0, 0).add<PlayerNotificationManager>(manager =>
        {
            (manager.playerNotificationPanelTemplate, manager.timeToDisplay) = (panel, 0.5f);
            (manager.enemyTextColour, manager.playerTextColour, manager.tutorialTextColour) = (Palette.Pink, Palette.CyanLight, Palette.Amber);
            manager.uiRectTransformParent = manager.getComponent<RectTransform>()!;
            manager.showTacticalDatabase = showEntry;
        });
}
