namespace Redoubt.Engine;

/// <summary>Dulls all audio sources of its object with their distance from the listener.</summary>
public sealed class AudioLowPassFilter : Component
{
    /// <summary>Distance to the share of the audible frequencies that is let through, 1 = all.</summary>
    public Curve? CutOffByDistance { get; set; }

    internal float findCutOff(float distance) =>
        CutOffByDistance is null ? AudioVoice.FullRange : CutOffByDistance.evaluate(distance) * AudioVoice.FullRange;
}
