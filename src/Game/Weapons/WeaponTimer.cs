namespace Redoubt;

/// <summary>A timer whose waits research shortens, from the next one on.</summary>
public sealed class WeaponTimer : Timer
{
    private float timeBetweenFiring;
    private float rateOfFireBoostFactor = 1;

    public float RateOfFireBoostFactor
    {
        set => rateOfFireBoostFactor = value;
    }

    /// <summary>Set without the boost, read with it.</summary>
    public override float PeriodicityInSeconds
    {
        get => timeBetweenFiring / rateOfFireBoostFactor;
        set => timeBetweenFiring = value;
    }
}
