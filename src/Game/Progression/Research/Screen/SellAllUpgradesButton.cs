namespace Redoubt;

public sealed class SellAllUpgradesButton : BaseButton
{
    protected override void onClick()
    {
        onValidButtonClick();
        GlobalManagerRegistry.getManager<PurchasedUpgradeManager>()!.sellAllPurchases();
    }
}
