namespace Redoubt.Engine;

/// <summary>Fades, silences or lets through everything on its object and below it; groups inside groups multiply.</summary>
public sealed class CanvasGroup : Component
{
    public float Alpha
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            SceneObject.refreshGroupAlpha();
        }
    } = 1;

    /// <summary>When off, buttons and sliders below take no input, yet still swallow it.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>When off, touches pass through to what lies behind.</summary>
    public bool BlocksTouches { get; set; } = true;

    protected internal override void onCreated() => SceneObject.refreshGroupAlpha();

    protected internal override void onEnabled() => SceneObject.refreshGroupAlpha();

    protected internal override void onDisabled() => SceneObject.refreshGroupAlpha();

    internal static bool isInteractable(SceneObject sceneObject)
    {
        for (var at = sceneObject; at is not null; at = at.Parent)
            if (at.getComponent<CanvasGroup>() is { Enabled: true, Interactable: false }) return false;
        return true;
    }

    internal static bool blocksTouches(SceneObject sceneObject)
    {
        for (var at = sceneObject; at is not null; at = at.Parent)
            if (at.getComponent<CanvasGroup>() is { Enabled: true, BlocksTouches: false }) return false;
        return true;
    }
}
