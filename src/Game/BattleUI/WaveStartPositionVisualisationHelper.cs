namespace Redoubt;

/// <summary>Stands where a wave starts.</summary>
public sealed class WaveStartPositionVisualisationHelper : EnhancedBehaviour;
