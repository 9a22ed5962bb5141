namespace Redoubt.Studio.Sound;

/// <summary>Plays one note: its pitch in hertz, its length in seconds, and how hard it is played (0 to 1).</summary>
public delegate Wave Instrument(float frequency, float seconds, float force, Dice dice);

/// <summary>Where an instrument sits on the stage.</summary>
/// <param name="Gain">Its loudness.</param>
/// <param name="Pan">−1 = left, 1 = right.</param>
/// <param name="Width">0 = one point; 1 = played by two desks, left and right.</param>
/// <param name="Hall">How much of it goes into the hall.</param>
/// <param name="Yields">Steps back for a moment when the score makes room for a blow.</param>
public readonly record struct Seat(float Gain, float Pan = 0, float Width = 0, float Hall = 0.3f, bool Yields = false);
