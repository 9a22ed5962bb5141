using Redoubt.Engine;

namespace Redoubt;

/// <summary>A picture for large and for small sizes.</summary>
public sealed record VariableLevelOfDetailSprite(Sprite? HighDetailSprite, Sprite? LowDetailSprite)
{
    public Sprite? get(bool highDetail) => highDetail ? HighDetailSprite : LowDetailSprite;
}
