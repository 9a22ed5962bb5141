/*
 * Turns each change of the flicker into a fade: out to a random alpha from the range, back to 1.
 */
namespace Redoubt;

/// <summary>Lets things go dim for moments.</summary>
public abstract class AlphaFlicker : Flicker
{
    public Range alphaMinRange = new(0, 0.3f);

    protected abstract void startFades(float alpha, float duration);

    protected sealed override void startTweens(bool isAway, float duration) =>
        startFades(isAway ? alphaMinRange.RandomForLooks : 1, duration);
}
