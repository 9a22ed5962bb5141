using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>All text styles. Chakra Petch is for headings, names and numbers, Saira for labels and sentences.</summary>
public static class Lettering
{
    private static readonly Font bold = Font.asset("ChakraPetch_700Bold");
    private static readonly Font semiBold = Font.asset("ChakraPetch_600SemiBold");
    private static readonly Font labels = Font.asset("SairaSemiCondensed_600SemiBold");
    private static readonly Font sentences = Font.asset("SairaSemiCondensed_500Medium");

    /// <summary>The game's name on its first screen.</summary>
    public static readonly TextStyle GameName = new() { Font = bold, FontSize = 128, LetterSpacing = 0.05f };

    /// <summary>The game's name, credits, Start.</summary>
    public static readonly TextStyle Title = new() { Font = bold, FontSize = 37, LetterSpacing = 0.03f, IsInCapitals = true };

    public static readonly TextStyle Heading = new() { Font = bold, FontSize = 33, LetterSpacing = 0.03f, IsInCapitals = true };

    /// <summary>Names of things, and large values.</summary>
    public static readonly TextStyle Name = new() { Font = bold, FontSize = 25, LetterSpacing = 0.02f, IsInCapitals = true };

    public static readonly TextStyle LargeNumber = new() { Font = bold, FontSize = 25, EqualDigits = true };

    public static readonly TextStyle Number = new() { Font = bold, FontSize = 21, EqualDigits = true };

    /// <summary>Buttons and tabs.</summary>
    public static readonly TextStyle Button = new() { Font = semiBold, FontSize = 20, LetterSpacing = 0.03f };

    public static readonly TextStyle Sentence = new() { Font = sentences, FontSize = 22, LineHeight = 25 / 19f };

    public static readonly TextStyle SmallSentence = new() { Font = sentences, FontSize = 20 };

    /// <summary>Written in capitals.</summary>
    public static readonly TextStyle Label = new() { Font = labels, FontSize = 20, LetterSpacing = 0.05f };

    /// <summary>Prices and modes below round buttons.</summary>
    public static readonly TextStyle Tag = new() { Font = bold, FontSize = 20, EqualDigits = true };
}
