namespace Redoubt;

/// <summary>The text that floats up from a killed enemy.</summary>
public abstract class DeathCredits : CompRefEnhancedBehaviour
{
    public abstract int CreditValue { set; }
}
