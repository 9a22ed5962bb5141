/*
 * Tweens the group's alpha to the peak and then to the end value, half the period each; a new
 * flash kills the one before.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Flashes a canvas group.</summary>
public sealed class AlphaController
{
    private Tween sequence;

    public void flash(CanvasGroup canvasGroup, float peakAlpha, float endAlpha, float period)
    {
        sequence.kill();
        sequence = Tweens.sequence(canvasGroup.fadeTo(peakAlpha, period / 2), canvasGroup.fadeTo(endAlpha, period / 2));
    }
}
