using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>What lies under a tap, and what becomes of it.</summary>
public sealed partial class InputManager
{
    private const int MAX_RAY_HITS = 16;
    private const float RayLength = 100;
    private const float PathSearchRadius = 1.2f;
    private const float ObstructionHeight = 10;

    /// <summary>Who misses a small or fast unit by less still gets it; in times of what a finger trembles.</summary>
    private const float Leniency = 3;

    private readonly RayHit[] temporaryRayCastHits = new RayHit[MAX_RAY_HITS];
    private readonly List<ISelectableUnit> candidateSelectableSceneObjectsTemp = new(MAX_RAY_HITS);

    /// <summary>Written by the unit itself, after it has answered to being selected.</summary>
    public ISelectableUnit? CurrentSelection { get; set; }

    /// <summary>The player has pointed at empty ground.</summary>
    public Callback OnBackgroundPointerClickReleaseCallback { get; } = new();

    public void deselectAll() => CurrentSelection?.deselect();

    public void forceDeselectAllInstantly() => CurrentSelection?.forceDeselectInstantly();

    /// <summary>The player's unit is no longer what it was when he selected it, so its menu is out of date.</summary>
    public void letGoOf(Unit unit)
    {
        if (CurrentSelection is UnitSelector selector && selector.Unit == unit)
            selector.deselect(forceDeselect: true, hideGraphicsInstantly: false);
    }

    /// <summary>A tutorial keeps open what it explains.</summary>
    public void onBackgroundPointerClickRelease()
    {
        if (AreInGameButtonsEnabled) OnBackgroundPointerClickReleaseCallback.invoke();
    }

    /// <summary>What a tap there would pick.</summary>
    public Vector3? getPositionOnPath(Vector2 pixel) =>
        getPositionOnPathUnderWorldSpacePosition(CameraManager.Instance.MainCamera.screenToWorld(new(pixel, 0)));

    private void onTapInput(Finger finger)
    {
        // In the first frame of a scene its managers don't know each other yet.
        if (finger.BeganOverInterface || CameraManager.IfPresent is null) return;
        if (finger.Id == Input.RightMouseButton && tryStepBack()) return;
        var place = CameraManager.Instance.MainCamera.screenToWorld(new(finger.Position, 0));
        switch (InputMode)
        {
            case InputMode.Standard:
                processSelectionUnderPointOnScreen(place);
                break;
            case InputMode.SelectPlayerUnitForSpecialAbility:
                if (findUnitForAbility(place) is { } own) onPlayerUnitSelectedCallback.invoke(own);
                break;
            case InputMode.PickEnemyOrPositionOnPath when findEnemy(place) is { } enemy:
                onEnemyUnitSelectedCallback.invoke(enemy);
                break;
            case not InputMode.Standard when isOwnUnitBesidePath(place):
                // Whoever aims may change his mind.
                tryCancelPicking();
                processSelectionUnderPointOnScreen(place);
                break;
            default:
                if (getPositionOnPathUnderWorldSpacePosition(place) is { } onPath) onPositionOnPathPickedCallback.invoke(onPath);
                else onPositionOffPathPickedCallback.invoke();
                break;
        }
    }

    /// <summary>Selects what was tapped. Where units hide each other, repeated taps go through them.</summary>
    private void processSelectionUnderPointOnScreen(Vector3 place)
    {
        var isAnythingHit = findSelectable(place, Layers.mask(GlobalLayers.selector, GlobalLayers.enemyUnit));
        var candidates = candidateSelectableSceneObjectsTemp;
        if (candidates.Count == 0)
        {
            if (isAnythingHit) onBackgroundPointerClickRelease();
            return;
        }

        var selected = CurrentSelection is null ? -1 : candidates.LastIndexOf(CurrentSelection);
        var chosen = candidates[(selected + 1) % candidates.Count];
        var isSame = chosen == CurrentSelection;
        CurrentSelection?.deselect();
        if (!isSame) chosen.select(forceSelect: false);
    }

    private bool isOwnUnitBesidePath(Vector3 place) => AreInGameButtonsEnabled && CurrentSelection is null
        && Physics.rayCast(place, Vector3.UnitZ, RayLength, Layers.mask(GlobalLayers.selector), out var hit)
        && hit.SceneObject.getComponent<UnitSelector>().exists()
        && Physics.rayCast(place, Vector3.UnitZ, RayLength, Layers.mask(GlobalLayers.worldSurface), out var ground)
        && PathAreaVisualisationManager.IfPresent?.getClosestPointOnPath(ground.Point, searchRadius: 0) is null;

    private Unit? findUnitForAbility(Vector3 place)
    {
        findSelectable(place, Layers.mask(GlobalLayers.selector));
        foreach (var candidate in candidateSelectableSceneObjectsTemp)
            if (candidate is UnitSelector { IsAvailableForSelection: true, UnitForSpecialAbility: { } unit }) return unit;
        return null;
    }

    private Unit? findEnemy(Vector3 place)
    {
        findSelectable(place, Layers.mask(GlobalLayers.enemyUnit));
        return candidateSelectableSceneObjectsTemp is [var first, ..] ? first.Unit : null;
    }

    /// <summary>
    /// Fills the list of candidates: buildings before those who fly over them, else the nearest to the viewer first. True when
    /// anything at all was hit.
    /// </summary>
    private bool findSelectable(Vector3 place, int layerMask)
    {
        var count = Physics.rayCastAll(place, Vector3.UnitZ, RayLength, layerMask, temporaryRayCastHits);
        if (collect(count)) return true;
        var radius = Input.DragTolerance * Leniency * 2 * CameraManager.Instance.MainCamera.OrthographicSize / Screen.Height;
        var nearby = Physics.sphereCastAll(place, radius, Vector3.UnitZ, RayLength, layerMask, temporaryRayCastHits);
        return collect(nearby) || count > 0;
    }

    private bool collect(int numberOfHits)
    {
        candidateSelectableSceneObjectsTemp.Clear();
        var numberOfBuildings = 0;
        for (var i = 0; i < numberOfHits; i++)
            if (temporaryRayCastHits[i].SceneObject.getComponentInParents<ISelectableUnit>(includeSelf: true) is { } selectable
                && !candidateSelectableSceneObjectsTemp.Contains(selectable))
                candidateSelectableSceneObjectsTemp.Insert(
                    selectable is UnitSelector ? numberOfBuildings++ : candidateSelectableSceneObjectsTemp.Count, selectable);
        return candidateSelectableSceneObjectsTemp.Count > 0;
    }

    /// <summary>None beside the path and below what stands on it.</summary>
    private Vector3? getPositionOnPathUnderWorldSpacePosition(Vector3 pointOnScreen)
    {
        if (!Physics.rayCast(pointOnScreen, Vector3.UnitZ, RayLength, Layers.mask(GlobalLayers.worldSurface), out var ground)) return null;
        // Enemies could also walk beside the path.
        var place = PathAreaVisualisationManager.IfPresent is { } paths
            ? paths.getClosestPointOnPath(ground.Point, PathSearchRadius)
            : ground.Point;
        if (place is null || NavigationManager.IfPresent?.getClosestPointOnNavMesh(place.Value, PathSearchRadius, NavigationManager.Instance.DefaultAgentType)
            is not { } onPath) return null;
        var up = SceneManager.IfPresent?.BaseUpVector ?? Vector3.UnitY;
        return Physics.rayCast(onPath, up, ObstructionHeight, Layers.mask(GlobalLayers.obstruction), out _) ? null : onPath;
    }
}
