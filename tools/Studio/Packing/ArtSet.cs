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

    /// <summary>Below the assets.</summary>
    public string Folder { get; init; } = "art";

    /// <summary>Whether content names it in code. Grounds are found by their level instead.</summary>
    public bool HasIndex { get; init; } = true;

    /// <summary>Adds clips that are known only after costly work; runs when the set is really baked.</summary>
    public Action? Late { get; set; }
}
