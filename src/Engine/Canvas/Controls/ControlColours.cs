namespace Redoubt.Engine;

/// <summary>Multiplied with the colour of a control's graphic to show its state.</summary>
public struct ControlColours()
{
    public Colour Normal = Colour.White;
    public Colour Highlighted = Colour.White;
    public Colour Pressed = new(0.8f, 0.8f, 0.8f);
    public Colour Disabled = new(0.8f, 0.8f, 0.8f, 0.5f);

    /// <summary>Real seconds from one to the next.</summary>
    public float FadeTime = 0.08f;

    public readonly Colour of(ControlState state) => state switch
    {
        ControlState.Highlighted => Highlighted,
        ControlState.Pressed => Pressed,
        ControlState.Disabled => Disabled,
        _ => Normal,
    };
}
