namespace Redoubt;

/// <summary>A unit that an air drone above it strengthens and shields.</summary>
public interface ISupportableByAirDrone : ISecondaryLayer
{
    Unit? Unit { get; }

    int NumberOfTargetsInRange { get; }

    /// <returns>Whether the boost took effect.</returns>
    bool applyWeaponDamageBoost(float boostFraction);

    bool removeWeaponDamageBoost();

    void startShielding();

    void stopShielding();
}
