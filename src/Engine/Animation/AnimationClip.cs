using System.Numerics;

namespace Redoubt.Engine;

/// <summary>
/// Values of objects over time, and calls. Paths name a descendant of the animator's object ("Door/Lamp"); an empty path is
/// the object itself. Defined once, played by any number of animators.
/// </summary>
public sealed class AnimationClip(string name, float length, bool loops = false)
{
    private readonly List<AnimationTrack> tracks = [];
    private readonly List<(float Time, Action<Animator> Call)> calls = [];

    public string Name { get; } = name;

    public float Length { get; } = length;

    public bool Loops { get; } = loops;

    internal IReadOnlyList<AnimationTrack> Tracks => tracks;

    /// <summary>By time; of equal ones the first added is called first.</summary>
    internal List<(float Time, Action<Animator> Call)> Calls => calls;

    /// <summary>Local position; an axis without a curve is left alone.</summary>
    public AnimationClip position(string path, Curve? x = null, Curve? y = null, Curve? z = null) =>
        add(path, static found => found.Transform, static transform => transform.LocalPosition,
            static (transform, value) => transform.LocalPosition = value, (_, time, now) => mix(now, time, x, y, z));

    public AnimationClip scale(string path, Curve? x = null, Curve? y = null, Curve? z = null) =>
        add(path, static found => found.Transform, static transform => transform.LocalScale,
            static (transform, value) => transform.LocalScale = value, (_, time, now) => mix(now, time, x, y, z));

    /// <summary>All axes alike.</summary>
    public AnimationClip scale(string path, Curve size) => scale(path, size, size, size);

    /// <summary>Plays the sheet from the side that <see cref="Animator.Angle"/> asks for.</summary>
    public AnimationClip sprites(string path, SpriteSheet sheet) =>
        add(path, static found => found.getComponent<SpriteRenderer>(), static renderer => renderer.Sprite,
            static (renderer, value) => renderer.Sprite = value, (animator, time, _) => sheet.at(animator.Angle, time));

    /// <summary>Shows each sprite from its time on.</summary>
    public AnimationClip sprites(string path, params (float Time, Sprite? Sprite)[] keys) =>
        add(path, static found => found.getComponent<SpriteRenderer>(), static renderer => renderer.Sprite,
            static (renderer, value) => renderer.Sprite = value, (_, time, now) => stepped(keys, time, now));

    public AnimationClip alpha(string path, Curve alpha) =>
        add(path, static found => found.getComponent<SpriteRenderer>(), static renderer => renderer.Alpha,
            static (renderer, value) => renderer.Alpha = value, (_, time, _) => alpha.evaluate(time));

    public AnimationClip active(string path, params (float Time, bool Active)[] keys) =>
        add(path, static found => found, static found => found.Active,
            static (found, value) => found.Active = value, (_, time, now) => stepped(keys, time, now));

    /// <summary>Any number of a component.</summary>
    public AnimationClip value<T>(string path, Func<T, float> read, Action<T, float> write, Curve curve) where T : Component =>
        add(path, static found => found.getComponent<T>(), read, write, (_, time, _) => curve.evaluate(time));

    public AnimationClip call(float time, Action<Animator> action)
    {
        var place = calls.Count;
        while (place > 0 && calls[place - 1].Time > time) place--;
        calls.Insert(place, (time, action));
        return this;
    }

    public override string ToString() => Name;

    private static Vector3 mix(Vector3 now, float time, Curve? x, Curve? y, Curve? z) =>
        new(x?.evaluate(time) ?? now.X, y?.evaluate(time) ?? now.Y, z?.evaluate(time) ?? now.Z);

    private static T stepped<T>((float Time, T Value)[] keys, float time, T before)
    {
        var value = before;
        foreach (var key in keys)
            if (key.Time <= time) value = key.Value;
        return value;
    }

    private AnimationClip add<TTarget, TValue>(string path, Func<SceneObject, TTarget?> find, Func<TTarget, TValue> read,
        Action<TTarget, TValue> write, Func<Animator, float, TValue, TValue> sample) where TTarget : class
    {
        tracks.Add(new AnimationTrack<TTarget, TValue>(path, find, read, write, sample));
        return this;
    }
}
