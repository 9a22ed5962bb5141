/*
 * Drives the alpha of the IFadeable beside it with a repeating pulse.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Lets a lamp light up again and again.</summary>
internal sealed class Beacon : EnhancedBehaviour
{
    private const float Period = 2.6f;
    private const float LitPart = 0.3f;

    private IFadeable lamp = null!;

    protected override void onCreated()
    {
        base.onCreated();
        lamp = getRequiredComponent<IFadeable>();
    }

    protected override void onFrame()
    {
        // Runs from 0 to 1 in the first 0.78 of every 2.6 seconds, then on towards 3.33 in the
        // dark; at 0.39 seconds it is 0.5 and alpha peaks at 1.
        var part = TimeManager.TimeSinceLevelLoaded / Period % 1 / LitPart;
        lamp.setAlpha(part < 1 ? MathF.Sin(part * MathF.PI) : 0);
    }
}
