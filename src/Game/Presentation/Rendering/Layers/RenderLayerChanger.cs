/*
 * Remembers the place of a single renderer while it is moved, and writes it back on whichever
 * ending comes first. The renderer reference doubles as the flag behind IsApplied.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Moves one renderer in the drawing order until it is told otherwise, switched off, released or destroyed.</summary>
public sealed class RenderLayerChanger : EnhancedBehaviour
{
    private Renderer? changedRenderer;
    private int originalSortingLayerId;
    private int originalSortingOrder;

    public bool IsApplied => changedRenderer is not null;

    public void apply(Renderer renderer, int sortingLayerId, int sortingOrder)
    {
        // Must come before the reading below: order 3 moved to 10 and then to 20 would otherwise
        // be remembered as 10.
        restoreValues();
        changedRenderer = renderer;
        (originalSortingLayerId, originalSortingOrder) = (renderer.SortingLayerId, renderer.SortingOrder);
        (renderer.SortingLayerId, renderer.SortingOrder) = (sortingLayerId, sortingOrder);
    }

    public void restoreValues()
    {
        if (changedRenderer.exists())
            (changedRenderer.SortingLayerId, changedRenderer.SortingOrder) = (originalSortingLayerId, originalSortingOrder);
        // Makes further calls harmless, as when a release follows a disabling.
        changedRenderer = null;
    }

    public override void onRelease()
    {
        base.onRelease();
        restoreValues();
    }

    protected override void onDisabled() => restoreValues();

    protected override void onDestroyed()
    {
        base.onDestroyed();
        restoreValues();
    }
}
