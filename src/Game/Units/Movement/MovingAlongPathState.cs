using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Follows a path point by point. The place on the path belongs to the unit, so that a later state can go on from it.</summary>
public abstract class MovingAlongPathState : MovingState
{
    protected MovingAlongPathState(SceneObject unitSceneObject, UnitStateManager unitStateManager)
        : base(unitSceneObject, unitStateManager) =>
        PathFollowData = unitSceneObject.getComponent<PathFollowData>() ?? unitSceneObject.add<PathFollowData>();

    protected PathFollowData PathFollowData { get; }

    protected IPath? PathToUse { get; private set; }

    protected Vector3 OffSetFromPath { get; private set; }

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
}
