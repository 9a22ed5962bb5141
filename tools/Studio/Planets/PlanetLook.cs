using System.Numerics;
using Redoubt.Studio.Rendering;

namespace Redoubt.Studio.Planets;

/// <summary>What makes a world its own. Heights count from about −1 to 1.</summary>
public sealed record PlanetLook(int Seed, string Low, string Middle, string High, string Sea, string Air)
{
    public float SeaLevel { get; init; } = -0.1f;

    /// <summary>The lower, the more clouds.</summary>
    public float ClearSky { get; init; } = 0.52f;

    /// <summary>Where the polar caps begin; 1 is the pole.</summary>
    public float Ice { get; init; } = 0.86f;

    public string Cloud { get; init; } = "#E9E2D6";

    public Vector3 LowColour { get; } = Colour.fromHex(Low);

    public Vector3 MiddleColour { get; } = Colour.fromHex(Middle);

    public Vector3 HighColour { get; } = Colour.fromHex(High);

    public Vector3 SeaColour { get; } = Colour.fromHex(Sea);

    public Vector3 AirColour { get; } = Colour.fromHex(Air);

    public Vector3 CloudColour => Colour.fromHex(Cloud);
}
