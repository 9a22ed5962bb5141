using Redoubt.Engine;

namespace Redoubt;

/// <summary>What the player defends.</summary>
public partial class CommandCentre : Unit, IUpgradeable
{
    public bool IsMenuActionAllowed => true;

    public RectTransform? MenuCentreAnchorRectTransform => null;

    public bool CanUpgrade => true;

    public void deploy(UnitUpgrade upgrade) { }

    public void onUpgradeRequested(UnitUpgrade upgrade) { }
}
