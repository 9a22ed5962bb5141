namespace Redoubt.Benchmarks;

/// <param name="Beginning">When the enemy vanished.</param>
internal sealed record StayInGate(float Beginning)
{
    /// <summary>Until it was seen again, or until now.</summary>
    public float Seconds { get; set; }
}
