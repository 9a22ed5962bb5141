namespace Redoubt;

/// <summary>Shows on the ground how far a tower on this platform reaches.</summary>
public sealed class TowerRangeVisualisationController : CompRefEnhancedBehaviour
{
    private TowerRangeVisualisation? towerRangeVisualisation;

    public TemplateDesc<TowerRangeVisualisation> TowerRangeVisualisationTemplate { get; set; } = new();

    public bool IsRangeVisualisationActiveAndEnabled => towerRangeVisualisation is { IsActiveAndEnabled: true };

    /// <summary>While it is, only <see cref="releaseRangeVisualisation"/> takes the range away.</summary>
    public bool IsRangeVisualisationLockedVisible
    {
        get => towerRangeVisualisation is { IsLockedVisible: true };
        set
        {
            if (towerRangeVisualisation is not null) towerRangeVisualisation.IsLockedVisible = value;
            else logError("No tower range visualisation instance - cannot set is locked visible");
        }
    }

    /// <param name="tower">Also one that only might be built here.</param>
    /// <param name="rangeBoostMultiplier">How much further a special attack reaches.</param>
    /// <param name="maskPath">The player picks a place on the path: show the path only where the tower reaches it.</param>
    public void displayRangeVisualisation(TowerUnit tower, float rangeBoostMultiplier = 1, bool maskPath = false)
    {
        towerRangeVisualisation ??= ResourceManager.Instance.loadInstance(TowerRangeVisualisationTemplate, Position, SceneManager.Instance.BaseRotation);
        towerRangeVisualisation?.display(tower, rangeBoostMultiplier);
        if (maskPath) towerRangeVisualisation?.maskPath();
    }

    public void hideRangeVisualisation(float fadeTime)
    {
        if (towerRangeVisualisation is not { IsLockedVisible: false }) return;
        if (fadeTime > 0)
        {
            towerRangeVisualisation.fadeOut(fadeTime);
            towerRangeVisualisation = null;
        }
        else releaseRangeVisualisation();
    }

    public void releaseRangeVisualisation()
    {
        if (towerRangeVisualisation is not null) ResourceManager.Instance.release(towerRangeVisualisation.SceneObject);
        towerRangeVisualisation = null;
    }

    public override void onRelease()
    {
        base.onRelease();
        releaseRangeVisualisation();
    }
}
