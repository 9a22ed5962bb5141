namespace Redoubt;

/// <summary>Whom a tower should prefer, as the player chose.</summary>
public enum TargetingMode
{
    Default,
    Weakest,
    Strongest,
}
