namespace Redoubt;

/// <param name="rawText">With {0}, {1} and so on for the values, which are asked for when the text is shown.</param>
public sealed class TextSequenceDesc(string rawText, params Func<string>[] substitutionVariablesDelegates)
{
    public float typeTimePerCharacter = 0.2f;

    public string Text => string.Format(null, rawText, [.. substitutionVariablesDelegates.Select(value => value())]);
}
