namespace Redoubt;

public interface ISellable : ISubjectOfMenuAction
{
    bool CanBeSold { get; }

    /// <param name="fractionOfOriginalCost">Of the last step's price: what the player gets back.</param>
    void sell(float fractionOfOriginalCost);

    void previewSale();
}
