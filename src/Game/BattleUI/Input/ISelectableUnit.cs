namespace Redoubt;

/// <summary>A unit that a tap selects.</summary>
public interface ISelectableUnit
{
    Unit Unit { get; }

    /// <param name="forceSelect">Also when selecting is switched off for the player.</param>
    void select(bool forceSelect);

    void deselect();

    void forceDeselectInstantly();
}
