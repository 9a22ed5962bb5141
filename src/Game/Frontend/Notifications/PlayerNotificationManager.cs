using Redoubt.Engine;

namespace Redoubt;

/// <summary>Tells the player in a battle or a menu, without stopping him, what is new in the tactical database.</summary>
public sealed class PlayerNotificationManager : SingletonManager
{
    /// <summary>Seconds that a notification stays.</summary>
    public float displayTime = 10;

    public Colour enemyTextColour = new(1, 0, 0);
    public Colour playerTextColour = new(0, 0, 1);
    public Colour tutorialTextColour = new(1, 0.92f, 0.016f);
    public int maxSimultaneousNotifications = 3;
    public TemplateDesc<PlayerNotificationPanel> playerNotificationPanelTemplate = new();

    /// <summary>Of the first panel, as a part of the parent's height from below; the others follow under it.</summary>
    public float displayPosition = 0.7f;

    /// <summary>Seconds of each slide.</summary>
    public float timeToDisplay = 5;

    public RectTransform uiRectTransformParent = null!;

    /// <summary>How an entry is opened in this scene.</summary>
    public Action<TacticalDatabaseInfo>? showTacticalDatabase;

    private PlayerNotificationQueue playerNotificationQueue = null!;

    /// <summary>One for each place; none where it is free.</summary>
    private PlayerNotificationPanel?[] panelLocations = [];

    /// <summary>A tutorial may keep the player where he is.</summary>
    public bool IsLinkToTacticalDatabaseEntryEnabled { get; set; } = true;

    /// <summary>While the player reads something else.</summary>
    public bool AreNewOnesHeldBack
    {
        get => playerNotificationQueue.IsHeldBack;
        set => playerNotificationQueue.IsHeldBack = value;
    }

    public void queueNotificationForDisplay(Notification notification) => playerNotificationQueue.queueNotificationForDisplay(notification);

    /// <summary>Says that the entry is new, in the colour of its kind.</summary>
    public void announce(TacticalDatabaseInfo entry) => queueNotificationForDisplay(new TacticalDatabaseUpdatedNotification(entry, entry switch
    {
        EnemyInfo => enemyTextColour,
        TutorialInfo => tutorialTextColour,
        _ => playerTextColour,
    }, displayTime));

    internal void onPanelHidden(PlayerNotificationPanel panel, Notification notification)
    {
        panelLocations[Array.IndexOf(panelLocations, panel)] = null;
        ResourceManager.Instance.release(panel.SceneObject);
        notification.complete();
    }

    protected override void onCreated()
    {
        base.onCreated();
        playerNotificationQueue = new(displayNotification, maxSimultaneousNotifications);
        panelLocations = new PlayerNotificationPanel?[maxSimultaneousNotifications];
    }

    private void displayNotification(Notification notification)
    {
        // The queue lets no more through than there are places.
        var place = Array.IndexOf(panelLocations, null);
        var panel = ResourceManager.Instance.loadInstance(playerNotificationPanelTemplate, uiRectTransformParent.Transform)!;
        panelLocations[place] = panel;
        var rectangle = panel.Rectangle;
        rectangle.AnchorMin = rectangle.AnchorMax = new(1, displayPosition);
        panel.display(notification, this, -place * rectangle.Height);
    }
}
