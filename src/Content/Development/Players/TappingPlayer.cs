using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>
/// Plays a mission by taps, as a simple player would: fills the platforms in view with towers, then improves them, and calls each
/// wave as soon as the field is clear.
/// </summary>
internal sealed class TappingPlayer : EnhancedBehaviour
{
    /// <summary>From one tap to the next, also while a lesson holds the battle.</summary>
    private static readonly Wait pause = Wait.realSeconds(0.4f);

    /// <summary>One tower of so many is the dearest that can be built.</summary>
    private const int TowersForEachDearOne = 5;

    /// <summary>Where no counters or cards lie over platforms, in parts of the view.</summary>
    private static readonly Rect free = new(0.04f, 0.12f, 0.92f, 0.7f);

    private readonly List<UpgradeButton> buttons = [];

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        startRoutine(play());
    }

    private IEnumerator<Wait?> play()
    {
        while (!SceneManager.Instance.IsStarted) yield return null;
        // The view glides to its place first.
        yield return Yielders.getWaitScaled(2);
        while (true)
        {
            var wish = findWish();
            if (wish.Platform is null)
            {
                // Wild ones out of reach don't keep him from beginning.
                if (EnemyWaveSpawnManager.Instance.CurrentWaveNumber == 0 || EnemyUnitManager.Instance.TotalNumberOfAliveEnemies == 0)
                    (Scenes.findFirst<CommandCentreWaveStartButton>(includeInactive: false)?.Button
                        ?? Scenes.findFirst<NextWaveStartButton>(includeInactive: false)?.Button)?.click();
                yield return pause;
                continue;
            }

            // Three taps: on the platform, to see what the step would bring, and to buy it.
            for (var i = 0; i < 3; i++)
            {
                var place = i == 0 ? wish.Platform.Position : findButton(wish.Step!);
                if (place is null) break;
                var pixel = CameraManager.Instance.MainCamera.worldToScreen(place.Value).asVector2();
                Input.touchBegan(1, pixel);
                yield return null;
                Input.touchEnded(1, pixel);
                yield return pause;
            }

            // An enemy may have been in the way.
            InputManager.Instance.deselectAll();
        }
    }

    private (TowerPlatform? Platform, UnitUpgrade? Step) findWish()
    {
        var places = PlayerUnitManager.Instance.listAllTowerPlatforms().Where(place => free.contains(CameraManager.Instance.MainCamera.worldToViewport(place.Position).asVector2()))
            .ToArray();
        var towers = places.Count(place => place.CurrentTower is not null || !place.IsInteractable);
        foreach (var place in places.OrderBy(place => place.CurrentTower is not null))
        {
            if (!place.IsAvailableForSelection || !place.IsMenuActionAllowed || place.CurrentTower is { IsWeaponsFree: false }) continue;
            var steps = place.TowerMenuController!.AvailableMenuActions.OfType<UnitUpgrade>().Where(step => step.IsInteractable)
                .OrderBy(step => step.Cost).ToArray();
            if (steps.Length == 0) continue;
            var isDear = towers % TowersForEachDearOne == TowersForEachDearOne - 1;
            var step = isDear ? steps[^1] : steps[0];
            // Saves for it.
            return step.Cost <= ScoreManager.Instance.Credits ? (place, step) : default;
        }

        return default;
    }

    private Vector3? findButton(UnitUpgrade step)
    {
        buttons.Clear();
        Scenes.findAll(buttons, includeInactive: false);
        return buttons.Find(button => button.MenuAction == step)?.Button.Transform.Position;
    }
}
