using Redoubt.Engine;

namespace Redoubt;

/// <summary>Marks platforms on which the player shall build, and waits until he has. Who hesitates is told again where.</summary>
public sealed class TowerPlatformHighlightHelper
{
    /// <summary>Real seconds without an open menu before the hints appear.</summary>
    private const float InstructionReminderSeconds = 15;

    private readonly Dictionary<TowerPlatform, EffectBundle> highlights = [];
    private readonly List<SceneObject> hints = [];

    public required Template HighlightTemplate { get; init; }

    public required Template BuildHintTemplate { get; init; }

    public IReadOnlyCollection<TowerPlatform> HighlightedPlatforms => highlights.Keys;

    private static ResourceManager Pool => ResourceManager.Instance;

    private static PlayerUnitManager PlayerUnits => PlayerUnitManager.Instance;

    /// <summary>Until something is ordered there.</summary>
    public void highlightTowerPlatform(TowerPlatform platform)
    {
        var highlight = Pool.loadInstance(HighlightTemplate, platform.Position).getRequiredComponent<EffectBundle>();
        highlights.Add(platform, highlight);
        highlight.apply(platform.SceneObject, automaticallyReleaseOnCompletion: false);
        platform.OnUpgradeRequestedCallback.add(() => stopHighlighting(platform));
    }

    public void stopHighlightingAllTowerPlatforms()
    {
        foreach (var platform in highlights.Keys.ToArray()) stopHighlighting(platform);
        hideHints();
    }

    /// <summary>
    /// Any new towers count: who builds elsewhere has understood as well. But not those that were on their way before: the player
    /// hadn't read yet what he shall do.
    /// </summary>
    public IEnumerator<Wait?> waitForHighlightedTowersToBeBuilt(Func<bool> isOutOfReach, Action onDone)
    {
        var missing = highlights.Count;
        var platforms = PlayerUnits.listAllTowerPlatforms().ToArray();
        var taken = platforms.Where(static platform => !isFree(platform)).ToHashSet();
        return wait(() => isBuilt() || isOutOfReach(), onDone);

        bool isBuilt()
        {
            var built = 0;
            foreach (var platform in platforms)
                if (isFree(platform)) taken.Remove(platform);
                else if (platform is { IsInteractable: true } && !taken.Contains(platform)) built++;
            return built >= missing;
        }
    }

    public IEnumerator<Wait?> waitForHighlightedTowersToBeRequested(CargoShipManager ships, Action onRequested)
    {
        var missing = highlights.Count;
        ships.OnDeliveryRequested.add(count);
        return wait(() => missing <= 0, () =>
        {
            ships.OnDeliveryRequested.remove(count);
            onRequested();
        });

        void count() => missing--;
    }

    public static bool isFree(TowerPlatform platform) => platform is { CurrentTower: null, IsInteractable: true };

    private IEnumerator<Wait?> wait(Func<bool> isDone, Action onDone)
    {
        for (var hesitation = 0f; !isDone(); hesitation += Time.RealDeltaTime)
        {
            if (InGameUIManager.IfPresent is { IsUnitMenuOpen: true })
            {
                hesitation = 0;
                hideHints();
            }
            else if (hesitation > InstructionReminderSeconds && hints.Count == 0)
            {
                foreach (var platform in highlights.Keys) showHint(platform);
            }

            yield return null;
        }

        hideHints();
        onDone();
    }

    private void stopHighlighting(TowerPlatform platform)
    {
        if (highlights.Remove(platform, out var highlight)) Pool.release(highlight.SceneObject);
    }

    private void showHint(TowerPlatform platform)
    {
        var hint = Pool.loadInstance(BuildHintTemplate, platform.Position);
        hints.Add(hint);
        hint.getRequiredComponent<EffectBundle>().apply(platform.SceneObject, automaticallyReleaseOnCompletion: false);
    }

    private void hideHints()
    {
        foreach (var hint in hints)
        {
            // Its line lies in the world, and would stay there for as long as the pool keeps the hint awake.
            hint.Active = false;
            Pool.release(hint);
        }

        hints.Clear();
    }
}
