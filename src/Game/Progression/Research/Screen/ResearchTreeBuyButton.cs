/*
 * Passes a click to the screen, which checks for itself whether the selection can be bought.
 */
namespace Redoubt;

public sealed class ResearchTreeBuyButton : BaseButton
{
    public ResearchTreeUIManager researchTreeUIManager = null!;

    protected override void onClick()
    {
        onValidButtonClick();
        researchTreeUIManager.purchaseCurrentlySelectedUpgrade();
    }
}
