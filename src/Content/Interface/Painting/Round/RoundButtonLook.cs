using Redoubt.Engine;

namespace Redoubt.Content;

public enum RoundButtonState
{
    Normal,

    /// <summary>Clicked once: shows what the second click would do.</summary>
    Preview,
    Confirmed,
    Disabled,
    Charging,
    Ready,
}

/// <summary>The colours of a round button in one state; the rim also glows, unless it is transparent.</summary>
public readonly record struct RoundButtonLook(Colour Top, Colour Bottom, Colour Icon, Colour Rim)
{
    private static readonly Colour faceTop = Colour.parse("#26313A");
    private static readonly Colour faceBottom = Colour.parse("#141B21");

    public static RoundButtonLook of(RoundButtonState state) => state switch
    {
        RoundButtonState.Preview => new(Colour.parse("#1D4350"), Colour.parse("#12303A"), Palette.CyanLight, Palette.Cyan),
        RoundButtonState.Confirmed => new(Colour.parse("#FFC667"), Colour.parse("#E08F22"), Palette.Ink, Colour.parse("#FFE0A3")),
        RoundButtonState.Disabled => new(faceTop, faceBottom, Palette.Disabled, Colour.Clear),
        RoundButtonState.Charging => new(faceTop, faceBottom, Colour.parse("#70808D"), Colour.Clear),
        RoundButtonState.Ready => new(Colour.parse("#4B3413"), Colour.parse("#2A1D0C"), Palette.Amber, Palette.Amber),
        _ => new(faceTop, faceBottom, Palette.Bone, Colour.Clear),
    };
}
