using Redoubt.Engine;

namespace Redoubt;

/// <summary>Slides in from the right edge, waits to be read, and slides out.</summary>
public sealed class PlayerNotificationPanel : CompRefEnhancedBehaviour
{
    public TextLabel panelText = null!;
    public Image image = null!;

    /// <summary>Heard when the panel comes.</summary>
    public UiAudioClipPlayer? arrival;

    private PlayerNotificationManager playerNotificationManager = null!;
    private Notification? notification;
    private float? secondsToRead;
    private Tween slide;
    private bool isHiding;

    public RectTransform Rectangle => field ??= getRequiredComponent<RectTransform>();

    /// <param name="height">Of its middle above that of its anchor.</param>
    public void display(Notification shown, PlayerNotificationManager manager, float height)
    {
        (notification, playerNotificationManager, isHiding) = (shown, manager, false);
        (panelText.Text, panelText.Colour) = (shown.Text, shown.TextColour);
        image.Sprite = shown.Sprite;
        image.Enabled = shown.Sprite is not null;
        Rectangle.AnchoredPosition = new(Rectangle.Width / 2, height);
        slideTo(-Rectangle.Width / 2);
        // After a lost battle nobody sees it.
        if (IsActiveAndEnabled) arrival?.play();
        secondsToRead = shown.DisplayTime;
    }

    public void onClick()
    {
        if (isHiding || !playerNotificationManager.IsLinkToTacticalDatabaseEntryEnabled) return;
        notification!.processNotification(playerNotificationManager);
        hide();
    }

    public void hide()
    {
        if (isHiding) return;
        isHiding = true;
        slideTo(Rectangle.Width / 1.5f).onComplete(() => playerNotificationManager.onPanelHidden(this, notification!));
    }

    /// <summary>Nobody reads faster in a faster battle. While another screen hides the panel, its time stands still.</summary>
    protected override void onFrame()
    {
        if (Time.TimeScale > 0) secondsToRead -= Time.RealDeltaTime;
        if (secondsToRead <= 0) hide();
    }

    private Tween slideTo(float x)
    {
        slide.kill();
        return slide = Tweens.to(Rectangle, static rectangle => rectangle.AnchoredPosition.X,
            static (rectangle, x) => rectangle.AnchoredPosition = rectangle.AnchoredPosition with { X = x },
            x, playerNotificationManager.timeToDisplay).inRealTime();
    }
}
