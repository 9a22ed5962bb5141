/*
 * Defines the notification panel as a template and sets up the manager that shows it, once for the
 * battle and once for the menu. Both entry points go through addManager and differ in place, and
 * the battle also sets its own display time. The caller passes in what opens a database entry. The
 * manager's box is exactly as large as one panel, which fits the limit of one at a time.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>What slides in when the tactical database has something new.</summary>
internal static class Notifications
{
    private const float Width = 376;
    private const float Height = 56;
    private const float Gap = 6;

    private static readonly Template panel = Template.define("Interface/Notification", notification =>
    {
        notification.Layer = GlobalLayers.UI;
        // The gap is part of the panel's height: 56 + 6 = 62, with the button 3 below the top and
        // 3 above the bottom.
        notification.add<RectTransform>(rectangle => rectangle.Size = new(Width, Height + Gap));
        notification.add<UiAudioSourceController>();
        notification.add<PlayerNotificationPanel>(panel =>
        {
            // It does not play on start, so the sound waits until the panel asks for it.
            panel.arrival = notification.add<UiAudioClipPlayer>(sound => (sound.audioClip, sound.playOnStart) = (Sounds.Notification, false));
            const float picture = 48, hide = Style.SmallestTarget;
            var body = notification.addButton(PanelPainting.translucent(12), 0, Gap / 2, Width - Gap, Height, panel.onClick);
            var face = body.Target!.SceneObject;
            panel.image = face.addBox("Picture", 0, 0, picture, picture).at(Place.Left, 6).add<Image>(image => (image.WantsTouches, image.KeepsShape) = (false, true));
            // What remains after the picture, the hide button and two gaps, so that long names do
            // not run under the hide button.
            const float left = 60, textWidth = Width - left - hide - Gap * 2;
            face.addText(TacticalDatabaseUpdatedNotification.DATABASE_UPDATED_TEXT, Lettering.Label with { FontSize = 19, LetterSpacing = 0 }, left, 7, textWidth, 20, Palette.LightGrey);
            panel.panelText = face.addText("", Lettering.Button with { FontSize = 19, LetterSpacing = 0 }, left, 27, textWidth, 22);
            // Added after the body, so that it lies above it and a touch here hides the
            // notification instead of opening the entry.
            notification.addIconButton(Icons.Cancel, hide, panel.hide).withSound(Sounds.Click).at(Place.Right, Gap + 5);
        });
    });

    /// <summary>Between the wave's counter and the keys, where nothing of the battlefield is hidden.</summary>
    public static void addToBattle(SceneObject screen, Action<TacticalDatabaseInfo> showEntry) =>
        addManager(screen, showEntry).at(Place.UpperRight, Style.ScreenMargin + LevelControls.Width + 2, Style.ScreenMargin + 11).displayTime = 6;

    /// <summary>In the strip at the lower left that the screens of the menu leave free, all but the database.</summary>
    public static SceneObject addToMenu(SceneObject screen, Action<TacticalDatabaseInfo> showEntry) =>
        addManager(screen, showEntry).at(Place.LowerLeft, Style.ScreenMargin, Gap).SceneObject;

    /// <summary>One at a time, seen only in its own place.</summary>
    private static PlayerNotificationManager addManager(SceneObject screen, Action<TacticalDatabaseInfo> showEntry) =>
        screen.addBox("Notifications", 0, 0, Width, Height + Gap).add<PlayerNotificationManager>(manager =>
        {
            (manager.playerNotificationPanelTemplate, manager.timeToDisplay) = (panel, 0.5f);
            (manager.displayPosition, manager.maxSimultaneousNotifications) = (0.5f, 1);
            (manager.enemyTextColour, manager.playerTextColour, manager.tutorialTextColour) = (Palette.Pink, Palette.CyanLight, Palette.Amber);
            // Panels are placed relative to this box, so moving the box moves the notifications
            // with it.
            manager.uiRectTransformParent = manager.getComponent<RectTransform>()!;
            manager.showTacticalDatabase = showEntry;
            manager.SceneObject.add<ViewWindow>();
        });
}
