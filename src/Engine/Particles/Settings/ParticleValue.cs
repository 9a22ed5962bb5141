namespace Redoubt.Engine;

public enum ParticleValueMode
{
    Constant,
    Curve,
    BetweenConstants,
}

/// <summary>
/// A number that may change over a time from 0 to 1 and differ from particle to particle. A plain float converts to a constant.
/// </summary>
public readonly record struct ParticleValue
{
    public ParticleValue(float constant) => Constant = constant;

    public ParticleValueMode Mode { get; init; }

    /// <summary>The upper one of two constants.</summary>
    public float Constant { get; init; }

    public float ConstantMin { get; init; }

    public Curve? Curve { get; init; }

    public float CurveMultiplier { get; init; } = 1;

    public static implicit operator ParticleValue(float constant) => new(constant);

    public static implicit operator ParticleValue(Curve curve) => ParticleValue.curve(curve);

    public static ParticleValue curve(Curve curve, float multiplier = 1) =>
        new() { Mode = ParticleValueMode.Curve, Curve = curve, CurveMultiplier = multiplier };

    public static ParticleValue between(float min, float max) =>
        new(max) { Mode = ParticleValueMode.BetweenConstants, ConstantMin = min };

    /// <param name="time">From 0 to 1.</param>
    /// <param name="chance">Where between the two ends, from 0 to 1; the same for a particle's whole life.</param>
    public float evaluate(float time, float chance) => Mode switch
    {
        ParticleValueMode.Constant => Constant,
        ParticleValueMode.BetweenConstants => ConstantMin + (Constant - ConstantMin) * chance,
        _ => Curve is null ? 0 : Curve.sample(time) * CurveMultiplier,
    };

    /// <summary>At least as high as any value it gives.</summary>
    internal float largest() => Mode switch
    {
        ParticleValueMode.Constant => Constant,
        ParticleValueMode.BetweenConstants => Math.Max(Constant, ConstantMin),
        _ => (Curve?.Highest ?? 0) * CurveMultiplier,
    };
}
