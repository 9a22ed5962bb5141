namespace Redoubt;

/// <summary>Shows how well the unit to protect is.</summary>
public abstract class HUDHealthVisualisation : EnhancedBehaviour
{
    /// <param name="health">From 0 to 1.</param>
    public abstract void setHealthFraction(float health);
}
