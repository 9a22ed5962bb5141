namespace Redoubt;

/// <summary>How hard the player wants it.</summary>
public sealed partial class DifficultyManager : SingletonManager
{
    /// <summary>By this the health of the player's units is multiplied.</summary>
    public float PlayerHealthCoefficient { get; set; } = 1;

    public float getPlayerHealthCoefficient() => PlayerHealthCoefficient;
}
