namespace Redoubt;

/// <summary>A weapon that research can make fire or burn faster.</summary>
public interface IUpgradeableRateOfDamageApplication
{
    /// <summary>1 without an upgrade.</summary>
    float RateOfDamageApplicationUpgradeBoostMultiplier { set; }
}
