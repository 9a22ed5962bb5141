namespace Redoubt.Engine;

public sealed class Button : Control, IClickHandler
{
    private Sprite? usualSprite;

    public event Action? Clicked;

    /// <summary>Shown in place of the target image's own sprite; none for no change.</summary>
    public Sprite? HighlightedSprite { get; set; }

    public Sprite? PressedSprite { get; set; }

    public Sprite? DisabledSprite { get; set; }

    /// <summary>As if the player had clicked it.</summary>
    public void click()
    {
        if (IsActiveAndEnabled && IsInteractable) Clicked?.Invoke();
    }

    public void onClicked(Finger finger) => click();

    protected internal override void onCreated()
    {
        if (HighlightedSprite is null && PressedSprite is null && DisabledSprite is null) return;
        usualSprite = (Target as Image)?.Sprite;
        StateChanged += showSprite;
    }

    private void showSprite(ControlState state)
    {
        if (Target is not Image image) return;
        image.Sprite = state switch
        {
            ControlState.Highlighted => HighlightedSprite,
            ControlState.Pressed => PressedSprite,
            ControlState.Disabled => DisabledSprite,
            _ => null,
        } ?? usualSprite;
    }
}
