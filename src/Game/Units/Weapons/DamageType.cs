namespace Redoubt;

public enum DamageType
{
    /// <summary>In separate hits.</summary>
    Discrete,

    /// <summary>All the time.</summary>
    Continuous,
}
