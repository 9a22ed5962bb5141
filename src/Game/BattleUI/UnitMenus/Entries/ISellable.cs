namespace Redoubt;

public interface ISellable : ISubjectOfMenuAction
{
    bool CanBeSold { get; }

    /// <summary>What the player gets back, in credits.</summary>
    /// <param name="fractionOfOriginalCost">Of the last step's price.</param>
    int getSalePrice(float fractionOfOriginalCost);

    void sell(float fractionOfOriginalCost);

    void previewSale();
}
