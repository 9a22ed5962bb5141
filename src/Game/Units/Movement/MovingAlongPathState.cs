using System.Numerics;

namespace Redoubt;

/// <summary>
/// Follows a path point by point. The place on the path belongs to the unit, so that a later state can go on from it.
/// </summary>
public abstract class MovingAlongPathState : MovingState
{
    /// <summary>The path that the unit follows.</summary>
    public IPath? Path
    {
        get => PathFollowData.Path;
        protected set => PathFollowData.Path = value;
    }

    /// <summary>The point that the unit is heading to. Beyond the last one there is no point: the path is at its end.</summary>
    public virtual int CurrentDestinationIndexOfPath
    {
        get => PathFollowData.CurrentIndexOfPath;
        set
        {
            if (value == PathFollowData.CurrentIndexOfPath) return;
            if (Path is { } path && value >= path.Count)
            {
                PathFollowData.CurrentIndexOfPath = path.Count - 1;
                PathFollowData.HasReachedEnd = true;
                CurrentPathPointPosition = null;
                return;
            }

            PathFollowData.CurrentIndexOfPath = value;
            updateCurrentPathPointCachedData();
        }
    }

    protected PathFollowData PathFollowData => field ??= UnitSceneObject.getComponent<PathFollowData>() ?? UnitSceneObject.add<PathFollowData>();

    /// <summary>What the path was set to for this run.</summary>
    protected IPath? PathToUse { get; private set; }

    protected Vector3 OffSetFromPath { get; private set; }

    /// <summary>None at the end of the path.</summary>
    protected Vector3? CurrentPathPointPosition { get; private set; }

    public MovingAlongPathState withPath(IPath path)
    {
        PathToUse = path;
        return this;
    }

    /// <summary>Added to every point of the path.</summary>
    public MovingAlongPathState withOffSet(Vector3 offset)
    {
        OffSetFromPath = offset;
        return this;
    }

    public override bool isValidForExecution()
    {
        if (!base.isValidForExecution()) return false;
        if (PathToUse is null)
            Unit!.logError($"Path cannot be null.  Path data instance is [{PathFollowData.Id}]");
        else if (PathToUse.Count == 0)
            Unit!.logError($"Path [{PathToUse}] must have atLeast 1 point. Has [{PathToUse.Count}] points");
        else
            return true;
        return false;
    }

    public override void onStateEnter()
    {
        // Another path begins at its first point.
        Path = PathToUse;
        base.onStateEnter();
        if (IsCurrent) updateCurrentPathPointCachedData();
    }

    public override void resetInternalState()
    {
        base.resetInternalState();
        PathToUse = null;
    }

    /// <summary>Walks on in thought, from point to point.</summary>
    public override Vector3 getPredictedPosition(float seconds)
    {
        var position = CachedPosition - OffSetFromPath;
        var distance = seconds * AverageSpeed;
        for (var i = CurrentDestinationIndexOfPath; distance > 0 && Path?.getPositionOfPoint(i) is { } destination; i++)
        {
            var toPoint = Vector3.Distance(position, destination);
            if (toPoint > distance) destination = Vector3.Lerp(position, destination, distance / toPoint);
            distance -= toPoint;
            position = getFurthestReachablePosition(position, destination);
            if (!position.approximately(destination)) break;
        }

        return position + OffSetFromPath;
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        if (status == CompletionStatus.Interrupted) return;
        PathToUse = null;

        // Another walk to the same last point arrives there anew.
        PathFollowData.HasReachedEnd = false;
    }

    protected void updateCurrentPathPointCachedData() =>
        CurrentPathPointPosition = Path?.getPositionOfPoint(PathFollowData.CurrentIndexOfPath);
}
