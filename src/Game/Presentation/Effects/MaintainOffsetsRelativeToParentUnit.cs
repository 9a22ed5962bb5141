/*
 * Places an object at its parent unit's position plus two offsets, one turned with the unit and
 * one fixed in the world. onParented stores the offsets, subscribes to the sprite animation's
 * rotation changes and places the object at once; each later change places it again. Release, or a
 * new parent, ends the subscription.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Keeps an attached effect in its place on the unit's picture while that turns.</summary>
public sealed class MaintainOffsetsRelativeToParentUnit : CompRefEnhancedBehaviour
{
    /// <summary>
    /// Kept in a field so that the same delegate is added and later removed.
    /// </summary>
    private readonly Action<float> placeAction;
    private UnitSingleSpriteAnimationManager? parentUnitSingleSpriteAnimationManager;
    private Unit? parentUnit;
    private Vector3 localOffsetToMaintain;
    private Vector3 worldOffsetToMaintain;

    public MaintainOffsetsRelativeToParentUnit() => placeAction = _ => place();

    /// <summary>The local offset turns with the directions that the unit's sprite knows, the world offset doesn't.</summary>
    public void onParented(Transform parent, Vector3 localOffset, Vector3 worldOffset)
    {
        // Drops the former parent first; otherwise its turns would go on moving this object.
        leave();
        (localOffsetToMaintain, worldOffsetToMaintain) = (localOffset, worldOffset);
        parentUnit = parent.SceneObject.getComponent<Unit>();
        parentUnitSingleSpriteAnimationManager = parent.SceneObject.getComponent<UnitSingleSpriteAnimationManager>();
        if (parentUnit is null)
        {
            logError($"No Unit found on [{parent.SceneObject.Name}]");
            return;
        }

        if (parentUnitSingleSpriteAnimationManager is null)
        {
            logError($"No UnitSingleSpriteAnimationManager found on [{parent.SceneObject.Name}]");
            return;
        }

        parentUnitSingleSpriteAnimationManager.OnAnimationRotationChangeCallback.add(placeAction);
        place();
    }

    public override void onRelease()
    {
        base.onRelease();
        leave();
    }

    /// <summary>
    /// Needs parentUnit, so it is only subscribed and called after both components have been found.
    /// </summary>
    private void place() => Position = parentUnit!.Position + worldOffsetToMaintain
        + Vector3.Transform(localOffsetToMaintain, parentUnit.SnappedRotation * SceneManager.Instance.BaseRotation);

    private void leave()
    {
        // Does nothing when no parent is held, so it may be called repeatedly.
        parentUnitSingleSpriteAnimationManager?.OnAnimationRotationChangeCallback.remove(placeAction);
        (parentUnitSingleSpriteAnimationManager, parentUnit) = (null, null);
    }
}
