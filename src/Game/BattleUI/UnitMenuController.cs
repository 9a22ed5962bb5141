namespace Redoubt;

/// <summary>Opens and closes the menu around a selected unit.</summary>
public partial class UnitMenuController : CompRefEnhancedBehaviour
{
    public virtual void showUpgradeMenu(bool showInstantly) { }

    public virtual void hideUpgradeMenu(bool hideInstantly) { }
}
