namespace Redoubt.Engine;

/// <summary>One value over time, before it is known whose.</summary>
internal abstract class AnimationTrack
{
    /// <summary>None when the animator's object has no such descendant or component.</summary>
    public abstract BoundTrack? bind(Animator animator);
}

internal sealed class AnimationTrack<TTarget, TValue>(string path, Func<SceneObject, TTarget?> find, Func<TTarget, TValue> read,
    Action<TTarget, TValue> write, Func<Animator, float, TValue, TValue> sample) : AnimationTrack where TTarget : class
{
    public override BoundTrack? bind(Animator animator)
    {
        var found = path.Length == 0 ? animator.SceneObject : animator.SceneObject.findChild(path);
        if (found is not null && find(found) is { } target)
            return new BoundTrack<TTarget, TValue>(target, read, write, (time, now) => sample(animator, time, now));
        Log.warning($"An animation finds no {typeof(TTarget).Name} at [{path}].", animator);
        return null;
    }
}
