using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Sends a bomber over a point that the player has picked.</summary>
public sealed class BomberManager : UserInterfaceActionManager
{
    /// <summary>It is already on its course when it drops its bomb, also near the edge of the battlefield.</summary>
    private const float ShortestApproach = 22;

    /// <summary>Beyond the boundary, for all of the bomber to be outside.</summary>
    private const float ExitDistance = 3;

    /// <summary>Of the usual way, about the level's up vector.</summary>
    private const float FlightAngleInDegrees = 90;

    public Template bomberTemplate = null!;

    /// <summary>Bombers come in and leave through its boundary, where a <see cref="ResourceRecycler"/> takes them back.</summary>
    public Collider bomberPathBoundingBox = null!;

    /// <summary>Laid on the target until the bomb is there.</summary>
    public Template targetMarkTemplate = null!;

    /// <summary>Of the flight, above the ground.</summary>
    public float height = 6;

    public Callback OnPointOnPathSelectionModeStartedCallback { get; } = new();

    public void onPathSelectionModeEnabled() => OnPointOnPathSelectionModeStartedCallback.invoke();

    public void executeBombingRun(Vector3 positionOnPath)
    {
        InputManager.Instance.resetInputMode();
        // Without a way nothing is spent.
        if (findPath(positionOnPath) is not { } path) return;
        var offset = SceneManager.Instance.BaseUpVector * height;
        var entry = path.PathPointPositions[0];
        var bomber = ResourceManager.Instance.loadInstance(bomberTemplate, entry + offset).getRequiredComponent<BomberUnit>();
        bomber.CurrentAngleAroundYAxis = bomber.getAngleOfLookVectorAroundYAxis(positionOnPath - entry);
        bomber.executeBombingRun(path, offset);
        var mark = ResourceManager.Instance.loadInstance(targetMarkTemplate, positionOnPath, SceneManager.Instance.BaseRotation);
        // The bomb keeps the bomber's pace, so both are there at the same time.
        ResourceManager.Instance.release(mark, Vector3.Distance(entry, positionOnPath) / bomber.Speed);
        OnActionExecutedCallback.invoke(0);
    }

    private BomberPath? findPath(Vector3 target)
    {
        var direction = SceneManager.Instance.getLookVectorFromAngleAroundYAxis(FlightAngleInDegrees);
        // Something tall stands on the usual way down to the target.
        if (Physics.rayCast(target, Vector3.Normalize(SceneManager.Instance.BaseUpVector - direction), height, Layers.mask(GlobalLayers.obstruction), out _))
            direction = -direction;
        var air = bomberPathBoundingBox.WorldBounds;
        if (air.findEntry(target, direction) is { } toEntry && air.findEntry(target, -direction) is { } toExit)
            return new(target + direction * MathF.Min(toEntry, -ShortestApproach), target, target - direction * (toExit - ExitDistance));
        logError("No ray bounding box intersection found");
        return null;
    }
}
