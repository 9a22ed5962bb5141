namespace Redoubt.Engine;

/// <summary>
/// Cuts off everything on its object and below it at the edges of its upright rectangle, for the eye and for fingers.
/// </summary>
public sealed class ViewWindow : Component
{
    public RectTransform Rectangle => SceneObject.Rectangle ?? SceneObject.add<RectTransform>();
}
