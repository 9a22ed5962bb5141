namespace Redoubt;

/// <summary>Something whose step costs time instead of credits.</summary>
public interface IRechargeableUpgradeable : IUpgradeable
{
    /// <summary>From 0 to 1.</summary>
    float FractionCharged { get; }

    Callback<float> OnChargeFractionChangeCallback { get; }
}
