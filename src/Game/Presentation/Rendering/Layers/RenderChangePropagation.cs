namespace Redoubt;

/// <summary>Which renderers of an object a change of the drawing order reaches.</summary>
public enum RenderChangePropagation
{
    All,
    Sprites,
}
