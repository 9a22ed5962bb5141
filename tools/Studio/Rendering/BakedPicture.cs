using System.Numerics;

namespace Redoubt.Studio.Rendering;

/// <summary>One baked frame: a picture and where the model's origin lies in it, in pixels from the top left.</summary>
public sealed record BakedPicture(FloatImage Image, Vector2 Pivot, float PixelsPerUnit);
