using System.Numerics;

namespace Redoubt.Engine;

/// <summary>A colour that may change over a time from 0 to 1 and differ from particle to particle.</summary>
public readonly record struct ParticleColour
{
    private readonly Colour? colour;

    public ParticleColour(Colour colour) => this.colour = colour;

    /// <summary>The upper one of two; white unless set.</summary>
    public Colour Colour
    {
        get => colour ?? Colour.White;
        init => colour = value;
    }

    /// <summary>With it each particle gets a colour between the two.</summary>
    public Colour? ColourMin { get; init; }

    /// <summary>Takes the place of the colours.</summary>
    public Gradient? Gradient { get; init; }

    public static implicit operator ParticleColour(Colour colour) => new(colour);

    public static implicit operator ParticleColour(Gradient gradient) => new() { Gradient = gradient };

    public static ParticleColour between(Colour min, Colour max) => new(max) { ColourMin = min };

    /// <summary>The colours with another alpha; gradients keep theirs.</summary>
    public ParticleColour withAlpha(float alpha) =>
        this with { Colour = Colour.withAlpha(alpha), ColourMin = ColourMin?.withAlpha(alpha) };

    internal Vector4 evaluate(float time, float chance)
    {
        if (Gradient is not null) return Gradient.sample(time);
        return ColourMin is { } min ? Vector4.Lerp(min.toVector(), Colour.toVector(), chance) : Colour.toVector();
    }
}
