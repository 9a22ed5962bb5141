using Redoubt.Engine;

namespace Redoubt;

/// <summary>What signs on the battlefield go by.</summary>
public sealed partial class InGameUIManager
{
    /// <summary>They float around these parts of the interface.</summary>
    public List<RectTransformDesc> RectTransformDescsToAvoid { get; } = [];

    /// <summary>A tutorial keeps the signs of the next wave for later.</summary>
    public bool IsWaveStartVisualisationHidden { get; set; }

    /// <summary>Also while it closes. Signs make room for it.</summary>
    public bool IsUnitMenuOpen => TowerBuildMenu is { IsActive: true } || TowerUpgradeMenu is { IsActive: true }
        || CommandCentreUpgradeMenu is { IsActive: true } || UpgradeMenu is { IsActive: true };

    /// <summary>Of all that lies at the lower edge of the screen there, the upper edge. All in pixels.</summary>
    public float findLowerEdge(float middle, float width)
    {
        var edge = 0f;
        foreach (var (part, canvas) in RectTransformDescsToAvoid)
        {
            if (!canvas.IsActiveAndEnabled || !part.IsActiveAndEnabled) continue;
            var area = part.getRectInScreenSpace();
            if (area.Centre.Y < Screen.Size.Y / 2 && MathF.Abs(area.Centre.X - middle) < (area.Width + width) / 2)
                edge = MathF.Max(edge, area.MaxY);
        }

        return edge;
    }
}
