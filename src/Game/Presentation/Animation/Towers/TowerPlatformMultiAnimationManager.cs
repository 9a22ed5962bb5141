namespace Redoubt;

/// <summary>A platform of animators and sprites, which all hear of what is built on it.</summary>
public sealed class TowerPlatformMultiAnimationManager : UnitMultiAnimationManager
{
    private readonly List<UnitSingleSpriteAnimationManager> unitSingleSpriteAnimationManagers = [];

    public override void upgradeRequested()
    {
        base.upgradeRequested();
        foreach (var sprite in unitSingleSpriteAnimationManagers)
            if (sprite.IsActiveAndEnabled) sprite.upgradeRequested();
    }

    public override void upgradeBeingInstalled()
    {
        base.upgradeBeingInstalled();
        foreach (var sprite in unitSingleSpriteAnimationManagers)
            if (sprite.IsActiveAndEnabled) sprite.upgradeBeingInstalled();
    }

    public override void unitBeingSold()
    {
        base.unitBeingSold();
        foreach (var sprite in unitSingleSpriteAnimationManagers)
            if (sprite.IsActiveAndEnabled) sprite.unitBeingSold();
    }

    public override void reset()
    {
        base.reset();
        foreach (var sprite in unitSingleSpriteAnimationManagers) sprite.reset();
    }

    protected override void onCreated()
    {
        base.onCreated();
        SceneObject.getComponentsInChildren(unitSingleSpriteAnimationManagers, includeInactive: true);
        // A tower that stands there from the start shows itself, and may come back from the pool on another platform.
        unitSingleSpriteAnimationManagers.RemoveAll(sprite => sprite.getComponentInSelfOrFirstParent<TowerUnit>() is not null);
    }
}
