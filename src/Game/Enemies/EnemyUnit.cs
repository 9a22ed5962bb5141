namespace Redoubt;

/// <summary>An enemy: it walks its path and attacks what blocks it.</summary>
public partial class EnemyUnit : DynamicOffensiveUnit, ISelectableUnit
{
    public EnemyUnitLevel EnemyUnitLevel { get; set; }

    /// <summary>An arrow points to the unit while it is off the screen.</summary>
    public bool UseOffScreenTracker { get; set; } = true;

    public virtual bool IsAirUnit => false;

    public PathFollowData PathFollowData => field ??= SceneObject.getComponent<PathFollowData>() ?? SceneObject.add<PathFollowData>();

    Unit ISelectableUnit.Unit => this;

    protected bool IsSelectedByPlayer { get; private set; }

    public virtual void select(bool forceSelect)
    {
        IsSelectedByPlayer = true;
        showSelection();
    }

    public void deselect() => deselect(hideGraphicsInstantly: false);

    public virtual void deselect(bool hideGraphicsInstantly)
    {
        if (!IsSelectedByPlayer) return;
        IsSelectedByPlayer = false;
        hideSelection(hideGraphicsInstantly);
    }

    public void forceDeselectInstantly() => deselect(hideGraphicsInstantly: true);

    /// <summary>Plays the call of an arriving enemy. False without one, or in mission modes that leave it out.</summary>
    public bool playSpawnAudio() => false;

    public override void moveAlongPathFromSpawnPoint(IPath path) => moveAlongPathWhenAllQueuedStatesComplete(path);

    public override void suppressOffensiveCapabilities(bool playDisabledAudio) =>
        logError("Tried to suppress offensive capabilities but not supported");

    /// <summary>For the battle's interface: the reticle and the card of the unit, in place of what was selected before.</summary>
    partial void showSelection();

    partial void hideSelection(bool instantly);
}
