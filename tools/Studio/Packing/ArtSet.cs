using System.Numerics;

namespace Redoubt.Studio.Packing;

/// <summary>Everything that one atlas holds: the clips of a unit, and named places on it such as muzzles.</summary>
public sealed class ArtSet(string name)
{
    public string Name { get; } = name;

    public float PixelsPerUnit { get; init; } = 135;

    /// <summary>0 to 100; above 100 nothing is lost.</summary>
    public int Quality { get; init; } = 80;

    public List<Clip> Clips { get; init; } = [];

    /// <summary>In units: x to the unit's right, y up, z to its front.</summary>
    public Dictionary<string, Vector3> Points { get; init; } = [];

    /// <summary>Where the frames of a clip belong on the ground, one for each.</summary>
    public Dictionary<string, Vector2[]> Places { get; init; } = [];

    /// <summary>Round things on the ground: x, y, radius and height.</summary>
    public Dictionary<string, Vector4[]> Obstacles { get; init; } = [];

    /// <summary>Adds clips that are known only after costly work; runs when the set is really baked.</summary>
    public Action? Late { get; set; }
}
