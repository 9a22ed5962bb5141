/*
 * Works directly on the alpha of the label's colour and keeps no maximum, so setAlpha(1) makes the
 * text opaque.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Fades the text of its own object.</summary>
public sealed class FadeableText : EnhancedBehaviour, IFadeable
{
    private TextLabel TextMesh => field ??= getRequiredComponent<TextLabel>();

    public float getAlpha() => TextMesh.Colour.A;

    public void setAlpha(float alpha) => TextMesh.Colour = TextMesh.Colour.withAlpha(alpha);
}
