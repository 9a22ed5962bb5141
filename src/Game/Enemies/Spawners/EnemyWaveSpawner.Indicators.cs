/*
 * Keeps one sign for each place where waves start. The places are collected on first activation,
 * the signs only when a wave is first displayed. Each display sorts the announced enemies to the
 * start nearest to their path and shows just the signs that got some.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Marks on the screen where the next wave will come from.</summary>
public abstract partial class EnemyWaveSpawner
{
    /// <summary>One for each place where waves start.</summary>
    public TemplateDesc<NextEnemyWaveVisualisationController>? nextEnemyWaveVisualisationControllerTemplate;

    /// <summary>
    /// Shares its index with indicators: sign i belongs to place i, so neither list may be
    /// reordered alone.
    /// </summary>
    private readonly List<WaveStartPositionVisualisationHelper> waveStartPositions = [];
    private readonly List<NextEnemyWaveVisualisationController> indicators = [];
    /// <summary>
    /// Remembered because hiding may be asked for before the signs are loaded; loadIndicators then
    /// hides the new ones.
    /// </summary>
    private bool areIndicatorsHidden;

    /// <param name="waveNumber">Nothing is shown when the spawner doesn't take part in it.</param>
    /// <param name="timeUntilNextWave">Seconds; the largest number for no countdown.</param>
    public void displayWaveVisualisation(int waveNumber, float timeUntilNextWave)
    {
        if (!canSpawnWave(waveNumber)) return;
        // Tried again at each display as long as the list is empty, for instance when the screen's
        // parent object wasn't there yet.
        if (indicators.Count == 0) loadIndicators();
        if (indicators.Count == 0) return;
        // The signs are reused from wave to wave and would otherwise still name the enemies of the
        // last one.
        foreach (var indicator in indicators) indicator.AnnouncedEnemies.Clear();
        foreach (var (kind, path) in EnemyWaveSpawnManager.Instance.announce(waveNumber))
            if (path?.getPositionOfPoint(0) is { } start) indicators[findNearestStart(start)].AnnouncedEnemies.Add(kind);
        for (var i = 0; i < indicators.Count; i++)
            if (indicators[i].AnnouncedEnemies.Count > 0) indicators[i].display(waveStartPositions[i], timeUntilNextWave);
    }

    /// <returns>False when no sign is displayed.</returns>
    public bool tryDisplayEarlyCallBonus(int credits)
    {
        var sign = indicators.Find(indicator => indicator.IsActiveAndEnabled);
        sign?.displayEarlyCallBonusVisualisation(credits);
        return sign is not null;
    }

    public void stopDisplayingNextWaveVisualisation()
    {
        foreach (var indicator in indicators) indicator.stopDisplaying();
    }

    public void hideNextWaveVisualisation()
    {
        areIndicatorsHidden = true;
        foreach (var indicator in indicators) indicator.hide();
    }

    public void unhideNextWaveVisualisation()
    {
        areIndicatorsHidden = false;
        foreach (var indicator in indicators) indicator.unHide();
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        // Without a template no places are collected, and loadIndicators gives up as well, so the
        // spawner works without signs and logs no error.
        if (nextEnemyWaveVisualisationControllerTemplate?.Template is null) return;
        var holder = SpawnAcrossAllPaths ? EnemyPathManager.IfPresent?.SceneObject : SceneObject.Parent;
        holder?.getComponentsInChildren(waveStartPositions, includeInactive: false);
        if (waveStartPositions.Count == 0)
            logError($"Could not find WaveStartPositionVisualisationHelper on child of parent [{SceneObject.Parent?.Name}]");
    }

    private void loadIndicators()
    {
        if (nextEnemyWaveVisualisationControllerTemplate is not { Template: not null } template
            || InGameUIManager.IfPresent?.ForegroundUIParentObject is not { } screen) return;
        foreach (var _ in waveStartPositions)
        {
            if (ResourceManager.Instance.loadInstance(template, screen.Transform) is not { } indicator) return;
            // Stays inactive until it is displayed, so that tryDisplayEarlyCallBonus, which takes
            // the first active sign, passes it over.
            indicator.SceneObject.Active = false;
            if (areIndicatorsHidden) indicator.hide();
            indicators.Add(indicator);
        }
    }

    /// <summary>Some ways begin beside another one and share its sign.</summary>
    private int findNearestStart(Vector3 place)
    {
        // Squared distances give the same order as real ones. With starts at 0 and 10 on a line
        // and a place at 4, 16 beats 36 and the result is 0. On a tie the earlier start stays.
        var nearest = 0;
        for (var i = 1; i < waveStartPositions.Count; i++)
            if (Vector3.DistanceSquared(waveStartPositions[i].Position, place) < Vector3.DistanceSquared(waveStartPositions[nearest].Position, place))
                nearest = i;
        return nearest;
    }
}
