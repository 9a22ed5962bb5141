namespace Redoubt;

/// <summary>What signs on the battlefield go by.</summary>
public sealed partial class InGameUIManager
{
    /// <summary>They float around these parts of the interface.</summary>
    public List<RectTransformDesc> RectTransformDescsToAvoid { get; } = [];

    /// <summary>A tutorial keeps the signs of the next wave for later.</summary>
    public bool IsWaveStartVisualisationHidden { get; set; }
}
