using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>What slides in at the right edge when the tactical database has something new.</summary>
internal static class Notifications
{
    private const float Width = 366;
    private const float Height = 56;
    private const float Gap = 6;

    private static readonly Template panel = Template.define("Interface/Notification", notification =>
    {
        notification.Layer = GlobalLayers.UI;
        notification.add<RectTransform>(rectangle => rectangle.Size = new(Width, Height + Gap));
        notification.add<PlayerNotificationPanel>(panel =>
        {
            const float picture = 48, hide = Style.SmallestTarget;
            var body = notification.addButton(PanelPainting.translucent(12), 0, Gap / 2, Width - Gap, Height, panel.onClick);
            var face = body.Target!.SceneObject;
            panel.image = face.addBox("Picture", 0, 0, picture, picture).at(Place.Left, 10).add<Image>(image => image.WantsTouches = false);
            panel.panelText = face.addText("", Lettering.Label, 68, 0, Width - 68 - hide - Gap * 2, Height);
            notification.addIconButton(Icons.Cancel, hide, panel.hide).at(Place.Right, Gap + 5);
        });
    });

    public static void addTo(SceneObject screen, Action<TacticalDatabaseInfo> showEntry) => screen.addBox("Notifications", 0, 0, 0, 0).add<PlayerNotificationManager>(manager =>
    {
        // Right below the corner with the controls: command centres stand further down.
        (manager.playerNotificationPanelTemplate, manager.timeToDisplay, manager.displayPosition) = (panel, 0.5f, 0.87f);
        (manager.enemyTextColour, manager.playerTextColour, manager.tutorialTextColour) = (Palette.Pink, Palette.CyanLight, Palette.Amber);
        manager.uiRectTransformParent = manager.getComponent<RectTransform>()!.stretch();
        manager.showTacticalDatabase = showEntry;
    });
}
