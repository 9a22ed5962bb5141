using Redoubt.Engine;

namespace Redoubt;

/// <summary>A renderer that an effect shows with another material.</summary>
public readonly record struct MaterialReplacement(Renderer Renderer, Material? OriginalMaterial, Material? ReplacementMaterial = null);
