using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Keeps the shadow on the ground, however high its flyer is.</summary>
internal sealed class FlyerShadow : CompRefEnhancedBehaviour
{
    public Transform Shadow { get; set; } = null!;

    public override void onLoadFromCacheComplete()
    {
        base.onLoadFromCacheComplete();
        lay();
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        lay();
    }

    private void lay() => Shadow.Position = Position - ((EnemyUnit)Unit!).getOffsetFromPath();
}
