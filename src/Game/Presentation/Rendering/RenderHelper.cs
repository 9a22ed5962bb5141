/*
 * Remembers the sorting layer and order that the renderer has when the component is created, and
 * writes them back at release. Both setters change the renderer first and invoke their callback
 * afterwards, so a listener that reads the renderer finds the new value.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Moves one renderer in the drawing order, tells others of it, and puts it back at the release to the pool.</summary>
public class RenderHelper : EnhancedBehaviour
{
    private int originalSortingLayerId;
    private int originalOrderInLayer;

    public Callback<string> OnSortingLayerChangedCallback { get; } = new();

    public Callback<int> OnOrderInLayerChangedCallback { get; } = new();

    protected Renderer MyRenderer { get; private set; } = null!;

    public void setSortingLayer(string sortingLayerName)
    {
        MyRenderer.SortingLayerName = sortingLayerName;
        OnSortingLayerChangedCallback.invoke(sortingLayerName);
    }

    public void setOrderInLayer(int order)
    {
        MyRenderer.SortingOrder = order;
        OnOrderInLayerChangedCallback.invoke(order);
    }

    public override void onRelease()
    {
        base.onRelease();
        // Writes to the renderer directly, so neither callback is invoked: listeners aren't told
        // of the return to the old order.
        restoreOriginalRenderingOrder();
    }

    protected void restoreOriginalRenderingOrder() =>
        (MyRenderer.SortingOrder, MyRenderer.SortingLayerId) = (originalOrderInLayer, originalSortingLayerId);

    protected override void onCreated()
    {
        base.onCreated();
        MyRenderer = getRequiredComponent<Renderer>();
        (originalOrderInLayer, originalSortingLayerId) = (MyRenderer.SortingOrder, MyRenderer.SortingLayerId);
    }
}
