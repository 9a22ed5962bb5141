using Redoubt.Engine;

namespace Redoubt;

/// <summary>Switches a button on or off with the look of everything on it; by itself a button only changes its face.</summary>
public sealed class Touchable : EnhancedBehaviour
{
    private readonly List<Graphic> graphics = [];
    private Button? button;

    public bool IsInteractable
    {
        get;
        set
        {
            field = value;
            show();
        }
    } = true;

    protected override void onCreated()
    {
        base.onCreated();
        button = getRequiredComponent<Button>();
        show();
    }

    private void show()
    {
        if (button is null) return;
        button.Interactable = IsInteractable;
        graphics.Clear();
        SceneObject.getComponentsInChildren(graphics, includeInactive: true);
        // The button itself takes care of its face.
        foreach (var graphic in graphics)
            if (graphic != button.Target) graphic.StateTint = IsInteractable ? Colour.White : button.Colours.Disabled;
    }
}
