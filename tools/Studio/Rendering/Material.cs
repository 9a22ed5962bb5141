using System.Numerics;

namespace Redoubt.Studio.Rendering;

public enum Pattern
{
    Plain, Panels, Hazard, Slats, Flesh, Shell, Windows, Treads, Concrete, Burnt, Deck, Energy, Bone, Membrane, Sac, Stencil, Folds,
}

/// <summary>How a surface looks: colours, shine, and what time and weather did to it.</summary>
public sealed class Material(string colour, float roughness = 0.5f, float metal = 0, float wear = 0, float light = 0,
    Pattern pattern = Pattern.Plain, string second = "#000000", float softness = 0, float scale = 1, float grime = 0.5f)
{
    private static int made;

    /// <summary>Varies the noise between materials.</summary>
    public int Seed { get; } = Interlocked.Increment(ref made);

    public Vector3 Colour { get; } = Rendering.Colour.fromHex(colour);

    public Vector3 Second { get; } = Rendering.Colour.fromHex(second);

    public float Roughness { get; } = roughness;

    public float Metal { get; } = metal;

    /// <summary>How far the paint on edges is chipped.</summary>
    public float Wear { get; } = wear;

    /// <summary>Own light; above 3 it turns white.</summary>
    public float Light { get; } = light;

    public Pattern Pattern { get; } = pattern;

    /// <summary>How far light wraps around and shines through, as in skin.</summary>
    public float Softness { get; } = softness;

    /// <summary>Size of the pattern in units.</summary>
    public float Scale { get; } = scale;

    public float Grime { get; } = grime;
}
