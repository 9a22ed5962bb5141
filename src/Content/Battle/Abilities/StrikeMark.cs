using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>As large as the blast will be.</summary>
internal sealed class StrikeMark : EnhancedBehaviour
{
    protected override void onEnabled()
    {
        if (!IsInCacheOrIsBeingPreparedForCached) LocalScale = new(Airstrikes.getBlastRadius());
    }
}
