/*
 * Calls Perform on the first frame, then once per Interval.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Does something again and again.</summary>
internal sealed class EffectShow : CompRefEnhancedBehaviour
{
    private float rest;

    public float Interval { get; set; } = 2;

    public Action<EffectShow> Perform { get; set; } = null!;

    protected override void onFrame()
    {
        rest -= TimeManager.DeltaTime;
        if (rest > 0) return;
        // Adding keeps the overshoot: from -0.1 the next wait is 1.9.
        rest += Interval;
        Perform(this);
    }
}
