/*
 * Keeps an on/off state and mirrors it in the button's picture and label colour. setActive does
 * both and records the state, which IsActive then reports; onCreated calls it once with
 * startActive.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Shows by picture and colours whether what it stands for is on.</summary>
public abstract class StatefulButton : BaseButton
{
    /// <summary>None to keep the picture.</summary>
    public Sprite? activeImage;

    public Sprite? inActiveImage;
    public Colour activeTextColour = Colour.Clear;
    public Colour inactiveTextColor = Colour.Clear;
    public bool startActive;

    private TextLabel? text;

    public bool IsActive { get; private set; }

    public virtual void setActive(bool isActive)
    {
        var (picture, textColour) = isActive
            ? (activeImage, activeTextColour)
            : (inActiveImage, inactiveTextColor);
        // A missing picture or label is skipped, yet IsActive still changes.
        if (ButtonImage is { } image)
        {
            image.Sprite = picture ?? image.Sprite;
            image.Colour = Colour.White;
        }

        text?.Colour = textColour;
        IsActive = isActive;
    }

    protected override void onCreated()
    {
        base.onCreated();
        // Must come before setActive, or the label would miss its first colour. A label that is
        // inactive now isn't found.
        text = SceneObject.getComponentInChildren<TextLabel>(includeInactive: false);
        setActive(startActive);
    }
}
