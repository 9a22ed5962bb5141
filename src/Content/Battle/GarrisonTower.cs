namespace Redoubt.Content;

/// <summary>A tower that stands there from the start, and begins to watch with the battle.</summary>
internal sealed class GarrisonTower : CompRefEnhancedBehaviour
{
    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        getComponent<TowerUnit>()!.onTowerBuildComplete();
    }
}
