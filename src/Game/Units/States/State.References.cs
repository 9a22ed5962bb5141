/*
 * Gives a state its way to the unit, its transform and the scene's services, all through the
 * UnitStateManager. Unit and the animation lookup are kept after first use, so they fit only while
 * the state stays with one manager; the others are read anew each time.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Redoubt.Engine;

namespace Redoubt;

public abstract partial class State
{
    private ComponentRef<UnitAnimationManager>? unitAnimationManager;

    /// <summary>
    /// A null answer is not kept: the next use asks again.
    /// </summary>
    public Unit? Unit => field ??= UnitStateManager.References.Unit;

    /// <summary>On the unit, else on the first child that has one.</summary>
    public UnitAnimationManager? UnitAnimationManager =>
        (unitAnimationManager ??= new(UnitSceneObject, findInSelfOrFirstChild: true)).Component;

    protected SceneManager SceneManager => UnitStateManager.References.SceneManager;

    protected ResourceManager ResourceManager => UnitStateManager.References.ResourceManager;

    protected NavigationManager NavigationManager => UnitStateManager.References.NavigationManager;

    protected Transform CachedTransform => UnitSceneObject.Transform;

    protected Vector3 CachedPosition => UnitStateManager.CachedPosition;

    /// <summary>
    /// Reads and writes the transform itself, while CachedPosition comes from the manager, so don't
    /// count on the two agreeing right after a write.
    /// </summary>
    protected Vector3 Position
    {
        get => CachedTransform.Position;
        set => CachedTransform.Position = value;
    }

    protected Vector3 LocalPosition
    {
        get => CachedTransform.LocalPosition;
        set => CachedTransform.LocalPosition = value;
    }

    protected Quaternion Rotation
    {
        get => CachedTransform.Rotation;
        set => CachedTransform.Rotation = value;
    }

    /// <summary>Written in development only.</summary>
    protected void logError(string text) =>
        UnitStateManager.logError($"[{GetType().Name} #{RuntimeHelpers.GetHashCode(this)}] {text}");
}
