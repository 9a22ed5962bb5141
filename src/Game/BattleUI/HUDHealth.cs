namespace Redoubt;

/// <summary>Shows how well the unit to protect is.</summary>
public abstract class HUDHealth : EnhancedBehaviour
{
    public abstract void setHealthFraction(float fraction);
}
