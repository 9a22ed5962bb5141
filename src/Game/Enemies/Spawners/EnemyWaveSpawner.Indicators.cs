namespace Redoubt;

/// <summary>Marks on the screen where the next wave will come from.</summary>
public abstract partial class EnemyWaveSpawner
{
    /// <summary>One for each place where waves start.</summary>
    public TemplateDesc<NextEnemyWaveVisualisationController>? nextEnemyWaveVisualisationControllerTemplate;

    private readonly List<WaveStartPositionVisualisationHelper> waveStartPositions = [];
    private readonly List<NextEnemyWaveVisualisationController> indicators = [];

    /// <param name="waveNumber">Nothing is shown when the spawner doesn't take part in it.</param>
    /// <param name="timeUntilNextWave">Seconds; the largest number for no countdown.</param>
    public void displayWaveVisualisation(int waveNumber, float timeUntilNextWave)
    {
        if (!canSpawnWave(waveNumber)) return;
        if (indicators.Count == 0) loadIndicators();
        var wave = EnemyWaves[waveNumber - 1];
        // The next wave must be callable even if all come by ways that have no sign.
        var isAnnounced = waveStartPositions.Exists(start => start.Path is null || wave.comesAlong(start.Path));
        for (var i = 0; i < indicators.Count; i++)
            if (isMarked(waveStartPositions[i].Path)) indicators[i].display(waveStartPositions[i], timeUntilNextWave);

        bool isMarked(UnitPath? path) =>
            path is null || (isAnnounced ? wave.comesAlong(path) : path.UnitPathTags.HasFlag(UnitPathTag.Standard));
    }

    public void stopDisplayingNextWaveVisualisation()
    {
        foreach (var indicator in indicators) indicator.stopDisplaying();
    }

    public void hideNextWaveVisualisation()
    {
        foreach (var indicator in indicators) indicator.hide();
    }

    public void unhideNextWaveVisualisation()
    {
        foreach (var indicator in indicators) indicator.unHide();
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        if (nextEnemyWaveVisualisationControllerTemplate?.Template is null) return;
        var holder = SpawnAcrossAllPaths ? GlobalManagerRegistry.getManager<EnemyPathManager>()?.SceneObject : SceneObject.Parent;
        holder?.getComponentsInChildren(waveStartPositions, includeInactive: false);
        if (waveStartPositions.Count == 0)
            logError($"Could not find WaveStartPositionVisualisationHelper on child of parent [{SceneObject.Parent?.Name}]");
    }

    private void loadIndicators()
    {
        if (nextEnemyWaveVisualisationControllerTemplate is not { Template: not null } template
            || GlobalManagerRegistry.getManager<InGameUIManager>()?.ForegroundUIParentObject is not { } screen) return;
        foreach (var _ in waveStartPositions)
        {
            if (ResourceManager.loadInstance(template, screen.Transform) is not { } indicator) return;
            indicator.SceneObject.Active = false;
            indicators.Add(indicator);
        }
    }
}
