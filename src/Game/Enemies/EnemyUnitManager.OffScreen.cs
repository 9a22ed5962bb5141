using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Keeps the arrows to enemies off the screen in their places, and from piling up.</summary>
public sealed partial class EnemyUnitManager
{
    /// <summary>Seconds.</summary>
    private const float OffScreenPointerOverlapCheckPeriod = 0.2f;

    public TemplateDesc<OffScreenUnitTracker>? primaryWaveEnemyOffScreenTrackerTemplate;

    private readonly List<OffScreenUnitTracker> visualTrackersForOffScreenEnemies = new(100);
    private readonly List<Vector2> occupiedPlaces = [];
    private float nextOffScreenPointerUpdateTime;

    public void registerOffScreenTracker(OffScreenUnitTracker tracker)
    {
        // Twice in the list it would hide itself.
        if (!visualTrackersForOffScreenEnemies.Contains(tracker)) visualTrackersForOffScreenEnemies.Add(tracker);
    }

    public void deregisterOffScreenTracker(OffScreenUnitTracker tracker) => visualTrackersForOffScreenEnemies.Remove(tracker);

    protected override void onAfterFrame()
    {
        if (visualTrackersForOffScreenEnemies.Count == 0) return;
        if (nextOffScreenPointerUpdateTime < TimeManager.TimeSinceLevelLoaded)
        {
            hideOffScreenTrackersCloseToOthers();
            nextOffScreenPointerUpdateTime = TimeManager.TimeSinceLevelLoaded + OffScreenPointerOverlapCheckPeriod;
        }

        if (InGameUIManager.IfPresent is { IsInGameMenuOpen: true }) return;
        foreach (var tracker in visualTrackersForOffScreenEnemies)
            if (tracker.IsActive) tracker.updateTransform();
    }

    private void addOffScreenTracker(EnemyUnit enemy)
    {
        if (primaryWaveEnemyOffScreenTrackerTemplate is not { } template) return;
        if (ResourceManager.Instance.loadInstance(template, enemy.Position) is not { } tracker) return;
        tracker.UnitToTrack = enemy;
        registerOffScreenTracker(tracker);
    }

    /// <summary>Of several that would stand close together the first one stands for all. None lies over the end of the battle.</summary>
    private void hideOffScreenTrackersCloseToOthers()
    {
        occupiedPlaces.Clear();
        foreach (var tracker in visualTrackersForOffScreenEnemies)
        {
            var place = tracker.PositionOnScreen.asVector2();
            // Who travels between two gates is nowhere that an arrow could point to.
            var isTravelling = tracker.UnitToTrack!.UnitPrimaryStateManager?.CurrentState is TeleportingToPointOnPathState;
            tracker.IsActive = !isTravelling && !SceneManager.Instance.IsBattleOver && hasRoomForArrow(place, tracker.SizeOnScreen * 2);
            if (tracker.IsActive) occupiedPlaces.Add(place);
        }
    }

    private bool hasRoomForArrow(Vector2 place, float distance)
    {
        foreach (var other in occupiedPlaces)
            if (Vector2.DistanceSquared(place, other) < distance * distance) return false;
        return true;
    }
}
