namespace Redoubt;

public sealed class SellAllUpgradesButton : BaseButton
{
    /// <summary>Called instead of <see cref="sell"/>, to ask first.</summary>
    public Action? askFirst;

    public void sell()
    {
        onValidButtonClick();
        PurchasedUpgradeManager.Instance.sellAllPurchases();
    }

    protected override void onClick() => (askFirst ?? sell)();
}
