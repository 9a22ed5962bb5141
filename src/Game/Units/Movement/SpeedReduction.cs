namespace Redoubt;

/// <summary>How a hit slows its victim.</summary>
/// <param name="Fraction">Of its own speed that the unit keeps; 0 makes it stand still.</param>
/// <param name="LengthOfTime">Seconds.</param>
public readonly record struct SpeedReduction(float Fraction, float LengthOfTime);
