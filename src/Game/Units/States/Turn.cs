namespace Redoubt;

/// <summary>A turn the short way that takes as long as was estimated at its start, even if its end moves meanwhile.</summary>
internal struct Turn
{
    private float startAngle;
    private float elapsed;
    private float estimated;

    public bool IsComplete { get; private set; }

    public static Turn begin(float startAngle, float targetAngle, float degreesPerSecond) => new()
    {
        startAngle = startAngle,
        estimated = MathF.Abs(MathUtils.angleDelta(startAngle, targetAngle)) / degreesPerSecond,
    };

    /// <summary>The angle after this much more time.</summary>
    public float advance(float seconds, float targetAngle)
    {
        elapsed += seconds;
        IsComplete = elapsed > 0 && elapsed >= estimated;
        if (elapsed <= 0) return startAngle;
        return startAngle + MathUtils.angleDelta(startAngle, targetAngle) * (IsComplete ? 1 : elapsed / estimated);
    }
}
