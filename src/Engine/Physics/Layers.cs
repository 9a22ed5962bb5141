namespace Redoubt.Engine;

/// <summary>The 32 layers of scene objects, and which of them meet each other's triggers.</summary>
public static class Layers
{
    public const int Count = 32;

    /// <summary>The mask of all layers.</summary>
    public const int All = -1;

    private static readonly int[] partners = new int[Count];

    static Layers() => reset();

    /// <summary>Layers as a mask for queries.</summary>
    public static int mask(params ReadOnlySpan<int> layers)
    {
        var mask = 0;
        foreach (var layer in layers) mask |= 1 << layer;
        return mask;
    }

    public static bool contains(int mask, int layer) => (mask >> layer & 1) != 0;

    /// <summary>Whether triggers notice each other between the two layers; all do unless told otherwise.</summary>
    public static bool doCollide(int a, int b) => contains(partners[a], b);

    public static void setCollide(int a, int b, bool doCollide)
    {
        if (Layers.doCollide(a, b) == doCollide) return;
        partners[a] ^= 1 << b;
        if (a != b) partners[b] ^= 1 << a;
        ColliderIndex.markAllPlaced();
    }

    /// <summary>Lets the layer meet those of the mask and no others.</summary>
    public static void setPartners(int layer, int mask)
    {
        for (var other = 0; other < Count; other++) setCollide(layer, other, contains(mask, other));
    }

    internal static int partnersOf(int layer) => partners[layer];

    internal static void reset() => Array.Fill(partners, All);
}
