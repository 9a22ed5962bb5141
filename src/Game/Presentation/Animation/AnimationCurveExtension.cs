using Redoubt.Engine;

namespace Redoubt;

/// <summary>Curves made from others; the tangents of the keys stay.</summary>
public static class AnimationCurveExtension
{
    public static Curve scaleValueByFraction(this Curve curve, float fraction) =>
        new([.. curve.Keys.ToArray().Select(key => key with { Value = key.Value * fraction })]);

    public static Curve scaleTimeByFraction(this Curve curve, float fraction) =>
        new([.. curve.Keys.ToArray().Select(key => key with { Time = key.Time * fraction })]);
}
