/*
 * Derives the time left from the clock each frame, so it keeps no state.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Counts ten seconds down, over and over.</summary>
internal sealed class Countdown : Component
{
    private const float Duration = 10;

    public Image? Dial { get; set; }

    public Image? Bar { get; set; }

    public TextLabel? Label { get; set; }

    protected override void onFrame()
    {
        // At 23.5 seconds the remainder is 3.5, so 6.5 are left: fill 0.65, label 7.
        var left = Duration - (float)(Time.Real % Duration);
        Dial!.FillAmount = Bar!.FillAmount = left / Duration;
        Label!.set($"{MathF.Ceiling(left):0}");
    }
}
