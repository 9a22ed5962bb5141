namespace Redoubt;

/// <summary>Fires along a straight line.</summary>
public abstract class Gun : TimeDrivenWeapon
{
    /// <summary>A shot in flight; without one nothing is seen to fly.</summary>
    public Template? ProjectileVisualisationTemplate { get; set; }

    /// <summary>World units a second; at 0 shots arrive at once.</summary>
    public float ProjectileSpeed { get; set; }
}
