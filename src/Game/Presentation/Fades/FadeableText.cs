using Redoubt.Engine;

namespace Redoubt;

/// <summary>Fades a text that stands in the world.</summary>
public sealed class FadeableText : EnhancedBehaviour, IFadeable
{
    private TextRenderer Text => field ??= getRequiredComponent<TextRenderer>();

    public bool IsEnabled
    {
        get => Enabled;
        set => Enabled = value;
    }

    public string getNameForLogging() => Name;

    public float getAlpha() => Text.Colour.A;

    public void setAlpha(float alpha) => Text.Colour = Text.Colour.withAlpha(alpha);
}
