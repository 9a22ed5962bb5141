using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>An enemy: it walks its path and attacks what blocks it.</summary>
public partial class EnemyUnit : DynamicOffensiveUnit, ISelectableUnit, IHighlightWhenOccluded
{
    /// <summary>Played when the unit appears, in the mission modes that it names.</summary>
    public MissionModeDependentAudio? spawnAudio;

    /// <summary>Particles that the unit has for its whole life.</summary>
    public TemplateInstance<ParticleSystemController>? specialParticleEffect;

    /// <summary>Lies over the unit while it is behind something tall.</summary>
    public Material? occludedHighlightMaterial;

    /// <summary>Volumes of neighbouring rocks overlap.</summary>
    private int occlusions;

    private TargetOfPlayerUnit? targetOfPlayerUnit;
    private Vector3? laneOffset;

    public EnemyUnitLevel EnemyUnitLevel { get; set; }

    public bool CanBeFrozen { get; set; } = true;

    public bool IsInArtilleryExclusionZone
    {
        get => targetOfPlayerUnit is { IsInArtilleryExclusionZone: true };
        set => targetOfPlayerUnit?.IsInArtilleryExclusionZone = value;
    }

    public virtual bool IsAirUnit => false;

    public PathFollowData PathFollowData => field ??= SceneObject.getComponent<PathFollowData>() ?? SceneObject.add<PathFollowData>();

    public PlaceInCrowd PlaceInCrowd => field ??= new(this);

    public EnemySurroundings Surroundings => field ??= new(this);

    Unit ISelectableUnit.Unit => this;

    private EnemySelection Selection => field ??= new(this);

    /// <summary>Where beside its path it walks.</summary>
    public Vector3 Lane => laneOffset ?? default;

    /// <summary>The road's point below or at the unit, wherever beside its path it walks.</summary>
    public Vector3 PositionOnGround => Position - HeightOffset;

    /// <summary>Up to the end of its road. Who has less of it left is ahead.</summary>
    public float WayLeft => PathFollowData.Path?.getRemainingDistanceAlongPath(PositionOnGround, PathFollowData.CurrentIndexOfPath) ?? 0;

    /// <summary>From the ground up to where the unit is drawn.</summary>
    public Vector3 HeightOffset => getOffsetFromPath() - Lane;

    /// <summary>Every walker keeps to its own side of the road, so that they don't go in single file.</summary>
    public override Vector3 getOffsetFromPath() => base.getOffsetFromPath() + (laneOffset ??= takeLane());

    /// <summary>While it walks.</summary>
    public void changeLane(Vector3 aside)
    {
        laneOffset = Lane + aside;
        if (UnitPrimaryStateManager?.CurrentState is EnemyMovingAlongPathState walk) walk.withOffSet(getOffsetFromPath());
    }

    /// <summary>Plays the call of an arriving enemy. False without one, or in mission modes that leave it out.</summary>
    public bool playSpawnAudio() =>
        spawnAudio is { } call
        && (call.MissionModes & DifficultyManager.IfPresent?.MissionMode) is > 0
        && call.Audio.playRandom(SceneObject) is not null;

    public override void moveAlongPathFromSpawnPoint(IPath path)
    {
        onArrivalAtPoint(path, 0);
        var states = UnitPrimaryStateManager!;
        if (states.CurrentState is not IdleState) moveAlongPathWhenAllQueuedStatesComplete(path);
        else if (states.HasInitialState) startRoutine(moveBehindInitialState(path));
        else moveAlongPathImmediately(path);
    }

    /// <param name="approachedBlockingAttackableTarget">An obstacle that the unit has met already.</param>
    public void moveAlongPathWhenCurrentStateCompletes(IPath path, AttackableTarget? approachedBlockingAttackableTarget)
    {
        var walk = (EnemyMovingAlongPathState)getMovingState(path);
        walk.withApproachingBlockingTarget(approachedBlockingAttackableTarget).executeNext();
    }

    public override SteeringAlongPathState getMovingAlongPathStateInstance() =>
        UnitPrimaryStateManager!.getStateInstance<EnemyMovingAlongPathState>();

    /// <summary>
    /// In a queue it gets on without walking its path. What happens at the points happens all the same: when a boss attacks at one, it
    /// passes the others after that.
    /// </summary>
    /// <param name="next">Where it would head to.</param>
    public void passRoadPoints(int next)
    {
        if (PathFollowData.Path is not { } path) return;
        var wait = UnitPrimaryStateManager!.CurrentState;
        while (PathFollowData.CurrentIndexOfPath < next && UnitPrimaryStateManager.CurrentState == wait)
            onArrivalAtPoint(path, PathFollowData.CurrentIndexOfPath++);
    }

    /// <summary>Does what the point of the road asks for.</summary>
    public void onArrivalAtPoint(IPath path, int point)
    {
        if (path.getPointArrivalActionsToApply(point) is { Count: > 0 } actions) actions[0].apply(this, new(actions));
    }

    /// <summary>From where the unit is on its path to the next point; none without one.</summary>
    public Vector3? getUnitVectorAlongCurrentPath()
    {
        if (PathFollowData.Path is not { } path) logError("Cannot get unit vector along path - no path data");
        else if (path.getPositionOfPoint(PathFollowData.CurrentIndexOfPath) is not { } next)
            logError("Cannot get unit vector along path - no next path point");
        else if (next != PositionOnPath)
            return Vector3.Normalize(next - PositionOnPath);
        return null;
    }

    public void select(bool forceSelect)
    {
        // Else all menus would close, also the one that a tutorial explains; and the box could cover the site that it asks for.
        if (forceSelect || (InputManager.IfPresent is not { AreInGameButtonsEnabled: false }
            && InGameUIManager.IfPresent is not { DoAllowTowerSelectionWhenPaused: true })) Selection.begin();
    }

    public void deselect() => Selection.end(instantly: false);

    public void forceDeselectInstantly() => Selection.end(instantly: true);

    public void onEnterOcclusionVolume()
    {
        if (occlusions++ == 0 && occludedHighlightMaterial is { } highlight) applySecondaryMaterial(highlight);
    }

    public void onExitOcclusionVolume()
    {
        if (--occlusions == 0 && occludedHighlightMaterial is { } highlight) removeSecondaryMaterial(highlight);
    }

    public void forceCannotBeAttacked() => targetOfPlayerUnit?.forceCannotBeAttacked();

    public void forceCanBeAttacked() => targetOfPlayerUnit?.forceCanBeAttacked();

    public override void suppressOffensiveCapabilities(bool playDisabledAudio) =>
        logError("Tried to suppress offensive capabilities but not supported");

    public override void onRelease()
    {
        base.onRelease();
        PlaceInCrowd.leave();
        stopSpecialParticleEffect();
        Surroundings.forget();
        forceDeselectInstantly();
        laneOffset = null;
        EnemyTrafficManager.IfPresent?.remove(this);
    }

    public override void onLoadFromCacheComplete()
    {
        base.onLoadFromCacheComplete();
        onSpawn();
    }

    protected override void onCreated()
    {
        base.onCreated();
        SecondaryLayer = SecondaryLayer.EnemyGroundUnit;
        targetOfPlayerUnit = getComponent<TargetOfPlayerUnit>();
        takeUpWeapon();
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        targetOfPlayerUnit?.Attackers.CanHideHealthBar += () => !Selection.IsSelected;
        onSpawn();
    }

    protected override void onTriggerEnter(Collider other)
    {
        if (!IsInCacheOrIsBeingPreparedForCached) Surroundings.enter(other);
    }

    protected override void onTriggerExit(Collider other) => Surroundings.leave(other);

    private Vector3 takeLane() => EnemyTrafficManager.IfPresent?.takeLane() is { } lane
        ? SceneManager.Instance.BaseRightVector * lane.X + SceneManager.Instance.BaseForwardVector * lane.Y
        : default;

    private void onSpawn()
    {
        if (EnemyUnitLevel == EnemyUnitLevel.Elite) EnemyUnitManager.IfPresent?.onEliteUnitSpawn();
        startSpecialParticleEffect();
        if (!IsAirUnit) EnemyTrafficManager.IfPresent?.add(this);
    }

    /// <summary>The initial state starts at the same moment: the walk queues up behind it.</summary>
    private IEnumerator<Wait?> moveBehindInitialState(IPath path)
    {
        yield return null;
        moveAlongPathWhenAllQueuedStatesComplete(path);
    }

    private void startSpecialParticleEffect()
    {
        if (specialParticleEffect is not { Template: not null, Instance: null } effect) return;
        if (ResourceManager.Instance.loadInstance(effect, Transform) is not { } particles) return;
        getComponent<RendererGroupController>()?.addParticleSystemController(particles);
        if (getComponent<SpriteGeometryHelper>() is { } body) particles.emitFromVertexPositions(body);
        else particles.play();
    }

    private void stopSpecialParticleEffect()
    {
        if (specialParticleEffect?.Instance is not { } particles) return;
        getComponent<RendererGroupController>()?.removeParticleSystemController(particles);
        ResourceManager.Instance.release(particles.SceneObject);
        specialParticleEffect.Instance = null;
    }
}
