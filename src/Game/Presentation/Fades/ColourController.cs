using Redoubt.Engine;

namespace Redoubt;

/// <summary>Pulses the colour of a text or another graphic.</summary>
public sealed class ColourController(Graphic graphic)
{
    private Tween sequence;

    public void pulse(Colour pulseColor, Colour originalColor, float period)
    {
        sequence.kill();
        sequence = Tweens.sequence(graphic.colourTo(pulseColor, period / 2), graphic.colourTo(originalColor, period / 2));
    }
}
