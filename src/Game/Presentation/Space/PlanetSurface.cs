using Redoubt.Engine;

namespace Redoubt;

/// <summary>What a world looks like from space.</summary>
/// <param name="Map">
/// Strips one below the other, each going once around the world: relief, colours, clouds, and what glows at night. Their heights
/// are shares of the width.
/// </param>
public sealed record PlanetSurface(Texture Map, Colour Air, Colour Clouds)
{
    public const float ReliefShare = 1 / 2f;
    public const float ColourShare = 1 / 2f;
    public const float CloudShare = 1 / 4f;
    public const float NightShare = 1 / 4f;

    /// <summary>Of the whole map.</summary>
    public static int heightOf(int width) => (int)(width * (ReliefShare + ColourShare + CloudShare + NightShare));
}
