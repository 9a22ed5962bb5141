using Redoubt.Engine;

namespace Redoubt;

/// <summary>What the unit's menu offers: pooled instances, made when the menu first opens.</summary>
public partial class UnitMenuController
{
    private readonly List<UnitMenuAction> availableMenuActionInstances = [];
    private bool isInitialised;
    private bool isBorrowed;

    /// <summary>What the unit offers from the start.</summary>
    public List<Template> StartMenuActionTemplates { get; } = [];

    public IReadOnlyList<UnitMenuAction> AvailableMenuActions
    {
        get
        {
            if (!isInitialised) replaceAvailableMenuActionsWithTemplates(StartMenuActionTemplates);
            return availableMenuActionInstances;
        }
    }

    public int NumberOfAvailableActions => AvailableMenuActions.Count;

    /// <summary>For entries whose owner returns them to the pool himself.</summary>
    public void replaceAvailableMenuActionsWithInstances(IReadOnlyList<UnitMenuAction> menuActions)
    {
        releaseMenuActions();
        isInitialised = isBorrowed = true;
        availableMenuActionInstances.AddRange(menuActions);
    }

    /// <summary>Leaves out what research hasn't unlocked yet.</summary>
    public void replaceAvailableMenuActionsWithTemplates(IReadOnlyList<Template> templates)
    {
        releaseMenuActions();
        isInitialised = true;
        foreach (var template in templates)
            if (template.read<UnitMenuAction>()!.IsAvailable)
                availableMenuActionInstances.Add(ResourceManager.Instance.loadInstance(template, Position).getComponent<UnitMenuAction>()!);
    }

    /// <summary>A step that can be taken only once has been taken.</summary>
    public void removeAvailableUpgrade(UnitUpgrade upgrade)
    {
        if (AvailableMenuActions.Contains(upgrade)) availableMenuActionInstances.Remove(upgrade);
    }

    public T? getUpgradeOfType<T>() where T : UnitMenuAction => AvailableMenuActions.OfType<T>().FirstOrDefault();

    public override void onRelease()
    {
        base.onRelease();
        releaseMenuActions();
    }

    private void releaseMenuActions()
    {
        foreach (var action in availableMenuActionInstances)
            if (!isBorrowed && action.exists() && !action.IsInCacheOrIsBeingPreparedForCached) ResourceManager.Instance.release(action.SceneObject);
        availableMenuActionInstances.Clear();
        isInitialised = isBorrowed = false;
    }
}
