using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Each colour has one meaning everywhere. Toxic green stays with the aliens.</summary>
public static class Palette
{
    /// <summary>Outlines.</summary>
    public static readonly Colour Ink = Colour.parse("#0B0F13");

    /// <summary>The back of displays.</summary>
    public static readonly Colour Glass = Colour.parse("#111A20");

    public static readonly Colour SteelLight = Colour.parse("#36414B");
    public static readonly Colour Steel = Colour.parse("#28313A");
    public static readonly Colour SteelDark = Colour.parse("#1F262D");

    /// <summary>Bare metal at edges.</summary>
    public static readonly Colour Edge = Colour.parse("#8C9BA8");

    public static readonly Colour Rim = Colour.parse("#4A5763");

    /// <summary>Labels.</summary>
    public static readonly Colour Grey = Colour.parse("#8796A3");

    /// <summary>Sentences and other secondary text.</summary>
    public static readonly Colour LightGrey = Colour.parse("#A5B1BC");

    public static readonly Colour Disabled = Colour.parse("#5E6C78");

    /// <summary>Main text, normal icons, human health.</summary>
    public static readonly Colour Bone = Colour.parse("#D9D6CC");

    /// <summary>Money, selection, ready, commit.</summary>
    public static readonly Colour Amber = Colour.parse("#FFB547");

    public static readonly Colour AmberLight = Colour.parse("#FFE3B5");

    /// <summary>Preview, charging, sensors, progress.</summary>
    public static readonly Colour Cyan = Colour.parse("#5FD4E8");

    public static readonly Colour CyanLight = Colour.parse("#C9F4FC");

    /// <summary>Waves and the kinds of aliens.</summary>
    public static readonly Colour Pink = Colour.parse("#D86AA6");

    /// <summary>Damage, alien health, what is not allowed.</summary>
    public static readonly Colour Red = Colour.parse("#FF4B3E");
}
