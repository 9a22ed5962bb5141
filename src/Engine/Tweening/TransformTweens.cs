using System.Numerics;

namespace Redoubt.Engine;

public static class TransformTweens
{
    public static Tween moveTo(this Transform transform, Vector3 position, float duration) =>
        Tweens.to(transform, static t => t.Position, static (t, value) => t.Position = value, position, duration);

    public static Tween moveLocalTo(this Transform transform, Vector3 position, float duration) =>
        Tweens.to(transform, static t => t.LocalPosition, static (t, value) => t.LocalPosition = value, position, duration);

    // One axis leaves the others to whoever moves them meanwhile.
    public static Tween moveYTo(this Transform transform, float y, float duration) =>
        Tweens.to(transform, static t => t.Position.Y, static (t, value) => t.Position = t.Position with { Y = value }, y, duration);

    public static Tween moveLocalXTo(this Transform transform, float x, float duration) => Tweens.to(transform,
        static t => t.LocalPosition.X, static (t, value) => t.LocalPosition = t.LocalPosition with { X = value }, x, duration);

    /// <summary>Local scale.</summary>
    public static Tween scaleTo(this Transform transform, Vector3 scale, float duration) =>
        Tweens.to(transform, static t => t.LocalScale, static (t, value) => t.LocalScale = value, scale, duration);

    public static Tween scaleTo(this Transform transform, float scale, float duration) =>
        transform.scaleTo(new Vector3(scale), duration);

    /// <summary>
    /// Through all points on a smooth curve, at an even speed, linear unless eased otherwise.
    /// </summary>
    public static Tween moveAlong(this Transform transform, ReadOnlySpan<Vector3> points, float duration) =>
        Tweens.start(PathTween.take(transform, points, isLocal: false), transform, duration).withEase(Ease.Linear);

    /// <inheritdoc cref="punchPosition"/>
    public static Tween punchScale(this Transform transform, Vector3 push, float duration, float vibrato = 10, float elasticity = 1) =>
        swing(transform, static t => t.LocalScale, static (t, value) => t.LocalScale = value, push, duration, vibrato, elasticity);

    /// <summary>Throws the local position about and ends where it began.</summary>
    /// <param name="vibrato">Swings per second.</param>
    /// <param name="randomness">Degrees by which each swing may leave the axis of the strength; 0 goes to and fro.</param>
    public static Tween shakePosition(this Transform transform, Vector3 strength, float duration, float vibrato = 10,
        float randomness = 90, bool fadesOut = true)
    {
        var tween = SwingTween.take(transform, static t => t.LocalPosition, static (t, value) => t.LocalPosition = value,
            strength, vibrato, 1);
        (tween.Randomness, tween.FadesOut) = (randomness, fadesOut);
        return Tweens.start(tween, transform, duration).withEase(Ease.Linear);
    }

    private static Tween swing(Transform transform, Func<Transform, Vector3> read, Action<Transform, Vector3> write, Vector3 push,
        float duration, float vibrato, float elasticity) =>
        Tweens.start(SwingTween.take(transform, read, write, push, vibrato, elasticity), transform, duration).withEase(Ease.Linear);
}
