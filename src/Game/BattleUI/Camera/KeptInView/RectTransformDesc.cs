using Redoubt.Engine;

namespace Redoubt;

/// <summary>A part of the interface with the canvas that it lies on.</summary>
public sealed record RectTransformDesc(RectTransform RectTransform, Canvas Canvas);
