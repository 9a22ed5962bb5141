/*
 * Turns even progress into eased progress for tweens. The private helpers are the In curves; Out
 * is the same curve turned round, 1 - f(1 - t), and InOut joins a half-size In to its mirror image
 * at t = 0.5. Apart from rounding, every curve runs from 0 at 0 to 1 at 1, which a new one must
 * keep so that values land on their ends.
 */
namespace Redoubt.Engine;

public static class Easing
{
    /// <summary>
    /// With this value the back curve dips to about -0.1, near t = 0.42, before it rises.
    /// </summary>
    private const float Overshoot = 1.70158f;

    /// <summary>Progress of the value for a progress of time, both from 0 to 1.</summary>
    public static float apply(this Ease ease, float t) => ease switch
    {
        Ease.Linear => t,
        Ease.InSine => sine(t),
        Ease.OutSine => 1 - sine(1 - t),
        Ease.InOutSine => (1 - MathF.Cos(MathF.PI * t)) / 2,
        Ease.InQuad => t * t,
        Ease.OutQuad => t * (2 - t),
        Ease.InOutQuad => t < 0.5f ? 2 * t * t : 1 - 2 * (1 - t) * (1 - t),
        Ease.InCubic => cubic(t),
        Ease.OutCubic => 1 - cubic(1 - t),
        Ease.InOutCubic => t < 0.5f ? cubic(2 * t) / 2 : 1 - cubic(2 - 2 * t) / 2,
        Ease.InQuart => quart(t),
        Ease.OutQuart => 1 - quart(1 - t),
        Ease.InOutQuart => t < 0.5f ? quart(2 * t) / 2 : 1 - quart(2 - 2 * t) / 2,
        Ease.InExpo => expo(t),
        Ease.OutExpo => 1 - expo(1 - t),
        Ease.InOutExpo => t < 0.5f ? expo(2 * t) / 2 : 1 - expo(2 - 2 * t) / 2,
        Ease.InCircle => circle(t),
        Ease.OutCircle => 1 - circle(1 - t),
        Ease.InOutCircle => t < 0.5f ? circle(2 * t) / 2 : 1 - circle(2 - 2 * t) / 2,
        Ease.InBack => back(t),
        Ease.OutBack => 1 - back(1 - t),
        Ease.InOutBack => t < 0.5f ? back(2 * t) / 2 : 1 - back(2 - 2 * t) / 2,
        Ease.InElastic => elastic(t),
        Ease.OutElastic => 1 - elastic(1 - t),
        Ease.InOutElastic => t < 0.5f ? elastic(2 * t) / 2 : 1 - elastic(2 - 2 * t) / 2,
        Ease.InBounce => bounce(t),
        Ease.OutBounce => 1 - bounce(1 - t),
        Ease.InOutBounce => t < 0.5f ? bounce(2 * t) / 2 : 1 - bounce(2 - 2 * t) / 2,
        _ => t,
    };

    private static float sine(float t) => 1 - MathF.Cos(t * MathF.PI / 2);

    private static float cubic(float t) => t * t * t;

    private static float quart(float t) => t * t * t * t;

    /// <summary>
    /// The bare power is still 1/1024 at t = 0, so the start is pinned to 0.
    /// </summary>
    private static float expo(float t) => t <= 0 ? 0 : t >= 1 ? 1 : MathF.Pow(2, 10 * t - 10);

    /// <summary>
    /// The limit keeps a t slightly above 1 from making the root's argument negative, which would
    /// give NaN.
    /// </summary>
    private static float circle(float t) => 1 - MathF.Sqrt(1 - Math.Min(t * t, 1));

    private static float back(float t) => t * t * ((Overshoot + 1) * t - Overshoot);

    /// <summary>
    /// The sine has a period of 0.3 in t and is shifted so that the formula reaches exactly its
    /// peak of 1 at t = 1, where the pinned end takes over without a jump.
    /// </summary>
    private static float elastic(float t) =>
        t <= 0 ? 0 : t >= 1 ? 1 : -MathF.Pow(2, 10 * t - 10) * MathF.Sin((t * 10 - 10.75f) * MathF.PI * 2 / 3);

    /// <summary>Three rebounds, each half as long as the one after it.</summary>
    private static float bounce(float t)
    {
        const float width = 2.75f;
        // Runs backwards from 2.75 to 0, and neighbouring parabolas meet at height 1. For t = 0.5,
        // fall is 1.375, height 0.015625 + 0.75 = 0.765625 and the result 0.234375.
        var fall = (1 - t) * width;
        var height = fall switch
        {
            < 1 => fall * fall,
            < 2 => square(fall - 1.5f) + 0.75f,
            < 2.5f => square(fall - 2.25f) + 0.9375f,
            _ => square(fall - 2.625f) + 0.984375f,
        };
        return 1 - height;
    }

    private static float square(float x) => x * x;
}
