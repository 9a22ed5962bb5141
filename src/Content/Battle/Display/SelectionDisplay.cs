/*
 * Connects the selection callbacks of the Unit above it to the shared reticle, once, on creation.
 */
namespace Redoubt.Content;

/// <summary>Marks the building above it while that is selected.</summary>
internal sealed class SelectionDisplay : CompRefEnhancedBehaviour
{
    protected override void onCreated()
    {
        base.onCreated();
        var building = getComponentInFirstParent<Unit>()!;
        // The reticle is looked up at each call, and nothing happens while there is none.
        building.OnSelectedCallback.add(() =>
            InGameUIManager.Instance.PlayerUnitSelectionReticle?.display(building, GlobalSortingsLayers.UI, sortingOrder: -1));
        building.OnDeselectedCallback.add(() => InGameUIManager.Instance.PlayerUnitSelectionReticle?.hide());
    }
}
