namespace Redoubt;

/// <summary>The countdown before each of the next few waves.</summary>
public readonly record struct WaveCountDownDesc(int NumberOfWaves, float CountDownSeconds);
