using Redoubt.Engine;

namespace Redoubt;

/// <summary>One of several, marked while it is the chosen one. Its screen takes the mark from the others.</summary>
public class HighlightWhenSelectedButton : BaseButton
{
    public Image highlightImage = null!;

    public bool IsSelected => highlightImage.SceneObject.Active;

    public void highlight() => highlightImage.SceneObject.Active = true;

    public void deSelect() => highlightImage.SceneObject.Active = false;

    protected override void onClick()
    {
        onValidButtonClick();
        highlight();
    }
}
