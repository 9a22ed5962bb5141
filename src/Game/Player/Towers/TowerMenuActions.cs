namespace Redoubt;

/// <summary>What the menu of a tower offers: its next steps, its special attack, and the rest.</summary>
public sealed class TowerMenuActions(TowerUnit tower)
{
    private readonly List<UnitMenuAction> available = [];

    public List<Template> Templates { get; } = [];

    /// <summary>Those that can be had in this mission.</summary>
    public IReadOnlyList<UnitMenuAction> Available
    {
        get
        {
            if (available.Count == 0) load();
            return available;
        }
    }

    public void release()
    {
        if (ResourceManager.IfPresent is { } pool)
            foreach (var action in available)
                if (!action.IsInCacheOrIsBeingPreparedForCached) pool.release(action.SceneObject);
        available.Clear();
    }

    private void load()
    {
        var upgrades = UpgradeManager.IfPresent;
        foreach (var template in Templates)
        {
            if (template.read<UnitMenuAction>() is not { IsLocked: false } action) continue;
            if (action is TowerUpgrade step && step.UpgradeLevel > upgrades?.getMaxUpgradeLevel(step.UnitClass)) continue;
            available.Add(ResourceManager.Instance.loadInstance(template, tower.Position).getComponent<UnitMenuAction>()!);
        }
    }
}
