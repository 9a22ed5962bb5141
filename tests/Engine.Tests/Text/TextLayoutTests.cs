using System.Numerics;

namespace Redoubt.Engine.Tests;

public class TextLayoutTests : CanvasTest
{
    private readonly TextLabel label;

    public TextLayoutTests()
    {
        label = add<TextLabel>(Canvas.SceneObject, "label", 100, 100, 200, 100);
        label.Style = new TextStyle { Font = Font.asset("ChakraPetch_700Bold"), FontSize = 20, LineHeight = 1.5f };
    }

    [Fact]
    public void pairsOfLettersAreKerned()
    {
        // "A" and "V" move closer together as a pair, while two "H" are exactly twice as wide as
        // one.
        Assert.True(widthOf("AV") < widthOf("A") + widthOf("V") - 0.3f);
        Assert.Equal(widthOf("HH"), widthOf("H") * 2, 0.01f);
    }

    [Fact]
    public void equalDigitsKeepTheWidthOfANumber()
    {
        // Without the option the digits differ in width, which shows that the check below can
        // fail.
        Assert.NotEqual(widthOf("111"), widthOf("000"), 0.5f);
        label.Style = label.Style with { EqualDigits = true };
        Assert.Equal(widthOf("111"), widthOf("048"), 0.001f);
    }

    /// <summary>
    /// An empty line counts, so the third text has four lines and is 120 high.
    /// </summary>
    [Theory]
    [InlineData("one two three", 1)]
    [InlineData("one two three four five six seven", 2)]
    [InlineData("one\ntwo\n\nthree", 4)]
    [InlineData("averyveryverylongwordwithoutanyspaces x", 2)]
    public void linesBreakBetweenWords(string text, int lines)
    {
        label.Wraps = true;
        label.Text = text;
        Assert.Equal(lines * 30, label.TextBounds.Height, 0.01f);
        // The long word is not broken and may stick out beyond 200, so its row is left out here.
        if (!text.StartsWith('a')) Assert.True(label.TextBounds.Width <= 200);
    }

    [Fact]
    public void tagsTakeNoRoomAndDoNotCount()
    {
        var plain = widthOf("Owned now");
        Assert.Equal(plain, widthOf("<color=green>Owned</color> <color=#FF0000>now</color>"), 0.01f);
        // Reads the tagged text measured just before: "Owned now" has nine characters with its
        // space.
        Assert.Equal(9, label.CharacterCount);
        // A tag that is not understood is shown as text and takes up room.
        Assert.True(widthOf("1 < 2 <b>") > widthOf("1 < 2"));
    }

    /// <summary>
    /// Y grows upward: one line of 30 at the top of 100 starts at 70, in the middle at 35.
    /// </summary>
    [Theory]
    [InlineData(TextAlign.Left, VerticalAlign.Top, 0, 70)]
    [InlineData(TextAlign.Centre, VerticalAlign.Middle, 0.5f, 35)]
    [InlineData(TextAlign.Right, VerticalAlign.Bottom, 1, 0)]
    public void boundsLieWhereTheTextIsAligned(TextAlign align, VerticalAlign vertical, float part, float y)
    {
        label.Text = "Redoubt";
        label.Align = align;
        label.VerticalAlign = vertical;
        var bounds = label.TextBounds;
        Assert.Equal((200 - bounds.Width) * part, bounds.X, 0.01f);
        Assert.Equal(y, bounds.Y, 0.01f);
    }

    [Fact]
    public void aFittingLabelTakesTheSizeOfItsText()
    {
        label.FitsText = true;
        label.Wraps = true;
        label.Text = "one two three four five six seven";
        runFrames();
        // The width stays at 200 because the text wraps; only the height follows, two lines of 30.
        Assert.Equal(new Vector2(200, 60), label.Rectangle.Size);
    }

    [Fact]
    public void changingANumberAllocatesNothing()
    {
        Assert.Equal(0, bytesAllocatedBy(() =>
        {
            // Passing 1000 makes the text longer, so growing must not allocate either. Reading the
            // bounds makes sure that the layout is worked out.
            for (var number = 990; number < 1010; number++)
            {
                label.set($"{number:N0} / {20}");
                _ = label.TextBounds;
            }
        }));
    }

    [Fact]
    public void aMissingFontIsNamedAndReplaced()
    {
        var font = Font.fromFile("nowhere/Missing.ttf");
        Assert.Contains("nowhere/Missing.ttf", Logged[0]);
        Assert.NotNull(font);
    }

    private float widthOf(string text)
    {
        label.Text = text;
        return label.TextBounds.Width;
    }
}
