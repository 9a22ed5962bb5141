using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>No lift brings the gun onto the roof: it is there at once.</summary>
internal sealed class MountingSparks : CompRefEnhancedBehaviour
{
    protected override void onEnabled()
    {
        base.onEnabled();
        if (!IsProcessingPreCacheWarmUp) this.explode(BattleEffects.Mounted, new(0, 0.2f, 0));
    }
}
