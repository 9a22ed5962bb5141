using Redoubt.Engine;

namespace Redoubt;

/// <summary>A lower and an upper bound.</summary>
public record struct Range(float Min, float Max)
{
    public readonly float Average => (Min + Max) * 0.5f;

    public readonly float Size => MathF.Abs(Max - Min);

    /// <summary>Evenly drawn, both bounds included.</summary>
    public readonly float Random => GameRandom.range(Min, Max);

    /// <summary>Like <see cref="Random"/>, for what decides nothing.</summary>
    public readonly float RandomForLooks => getFractionalValue(GameRandom.Looks.NextSingle());

    public static Range operator *(Range range, float multiplier) => new(range.Min * multiplier, range.Max * multiplier);

    /// <summary>From the lower bound at 0 to the upper one at 1, and never beyond.</summary>
    public readonly float getFractionalValue(float fraction)
    {
        var value = Min + (Max - Min) * fraction;
        return value > Max ? Max : value < Min ? Min : value;
    }

    /// <summary>The reverse of <see cref="getFractionalValue"/>. Where both bounds are the same, that is the upper one.</summary>
    public readonly float getFractionOf(float value) => Size > 0 ? Math.Clamp((value - Min) / (Max - Min), 0, 1) : 1;

    public override readonly string ToString() => Min.truncatedEquals(Max, 1) ? $"{Min:0.0}" : $"{Min:0.0}->{Max:0.0}";
}
