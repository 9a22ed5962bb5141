using Redoubt.Engine;

namespace Redoubt;

/// <summary>Keeps the arrows to enemies off the screen in their places, and from piling up.</summary>
public sealed partial class EnemyUnitManager
{
    public TemplateDesc<OffScreenUnitTracker>? primaryWaveEnemyOffScreenTrackerTemplate;

    /// <summary>Seconds.</summary>
    public float offScreenPointerOverlapCheckPeriod = 0.2f;

    private readonly List<OffScreenUnitTracker> visualTrackersForOffScreenEnemies = new(100);
    private readonly HashSet<(int Column, int Row)> occupiedCells = [];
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
            nextOffScreenPointerUpdateTime = TimeManager.TimeSinceLevelLoaded + offScreenPointerOverlapCheckPeriod;
        }

        if (uiManager is { IsInGameMenuOpen: true }) return;
        foreach (var tracker in visualTrackersForOffScreenEnemies)
            if (tracker.IsActive || tracker.IsFadingOut) tracker.updateTransform();
    }

    private void addOffScreenTracker(EnemyUnit enemy)
    {
        if (primaryWaveEnemyOffScreenTrackerTemplate is not { } template) return;
        if (resourceManager.loadInstance(template, enemy.Position) is not { } tracker) return;
        tracker.UnitToTrack = enemy;
        registerOffScreenTracker(tracker);
    }

    /// <summary>The screen is a grid of cells as large as an arrow: the first one in each cell is shown.</summary>
    private void hideOffScreenTrackersCloseToOthers()
    {
        occupiedCells.Clear();
        foreach (var tracker in visualTrackersForOffScreenEnemies)
        {
            if (tracker.IsFadingOut) continue;
            if (tracker.MaxPixelExtent is not (> 0 and var size)) return;
            if (tracker.getScreenSpacePositionToFitInFrustum(tracker.TargetPositionInScreenSpace) is not { } place) continue;
            tracker.IsActive = occupiedCells.Add(((int)(place.X / size), (int)(place.Y / size)));
        }
    }
}
