using Redoubt.Engine;

namespace Redoubt;

/// <summary>What signs on the battlefield go by.</summary>
public sealed partial class InGameUIManager
{
    /// <summary>They float around these parts of the interface.</summary>
    public List<RectTransformDesc> RectTransformDescsToAvoid { get; } = [];

    /// <summary>Arrows to enemies stay beside it.</summary>
    public RectTransform? AbilityPanel { get; set; }

    /// <summary>A tutorial keeps the signs of the next wave for later.</summary>
    public bool IsWaveStartVisualisationHidden { get; set; }

    /// <summary>Also while it closes. Signs make room for it.</summary>
    public bool IsUnitMenuOpen => TowerBuildMenu is { IsActive: true } || TowerUpgradeMenu is { IsActive: true }
        || CommandCentreUpgradeMenu is { IsActive: true } || UpgradeMenu is { IsActive: true };
}
