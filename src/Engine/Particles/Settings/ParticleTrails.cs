namespace Redoubt.Engine;

/// <summary>A ribbon behind each particle.</summary>
public sealed class ParticleTrails
{
    /// <summary>Seconds of flight that the ribbon shows.</summary>
    public float Length { get; init; } = 0.3f;

    /// <summary>From how many pieces it is made.</summary>
    public int Pieces { get; init; } = 8;

    /// <summary>Times the particle's size.</summary>
    public float Width { get; init; } = 1;

    /// <summary>From the particle (0) to the end of the ribbon (1).</summary>
    public Curve WidthCurve { get; init; } = Curve.Falling;

    /// <summary>Times the particle's colour.</summary>
    public Gradient Colours { get; init; } = new(Colour.White, Colour.Clear);
}
