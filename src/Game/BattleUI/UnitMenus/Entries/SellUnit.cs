using Redoubt.Engine;

namespace Redoubt;

/// <summary>The sale of a tower.</summary>
public sealed class SellUnit : UnitMenuAction
{
    /// <summary>After the first click, which only shows what the sale would return.</summary>
    public IPainting? SellSelectedImage { get; set; }

    public IPainting? ConfirmedImage { get; set; }
}
