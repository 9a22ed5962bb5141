namespace Redoubt;

/// <summary>Opens and closes the menu around a selected unit.</summary>
public abstract class UnitMenuController : CompRefEnhancedBehaviour
{
    public abstract void showUpgradeMenu(bool showInstantly);

    public abstract void hideUpgradeMenu(bool hideInstantly);
}
