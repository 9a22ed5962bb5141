namespace Redoubt.Engine;

/// <summary>One spot of a lens flare.</summary>
/// <param name="Place">0 is the light, 1 the middle of the view, 2 the light's mirror image.</param>
/// <param name="Size">Width in units.</param>
public readonly record struct FlareSpot(Sprite Sprite, float Place, float Size, Colour Colour);
