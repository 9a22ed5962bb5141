namespace Redoubt;

/// <summary>Tells others when the renderer on this object comes into view or leaves it.</summary>
public sealed class VisibilityChangeRedirector : EnhancedBehaviour
{
    public Callback<bool> OnVisibilityChangeCallback { get; } = new();

    protected override void onBecameVisible() => tell(true);

    protected override void onBecameInvisible() => tell(false);

    private void tell(bool isVisible)
    {
        if (!IsInCacheOrIsBeingPreparedForCached) OnVisibilityChangeCallback.invoke(isVisible);
    }
}
