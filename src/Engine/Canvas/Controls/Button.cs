namespace Redoubt.Engine;

public sealed class Button : Control, IClickHandler
{
    public event Action? Clicked;

    /// <summary>As if the player had clicked it.</summary>
    public void click()
    {
        if (IsActiveAndEnabled && IsInteractable) Clicked?.Invoke();
    }

    public void onClicked(Finger finger) => click();
}
