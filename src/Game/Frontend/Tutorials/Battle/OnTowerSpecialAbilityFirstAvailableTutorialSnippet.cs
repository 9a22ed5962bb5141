/*
 * Explains the special attack entry in the menu of a tower created with its ability unlocked.
 * Creation only remembers the tower; the wait for a good moment begins when that same tower
 * becomes interactable.
 */
namespace Redoubt;

public sealed class OnTowerSpecialAbilityFirstAvailableTutorialSnippet : TowerMenuTutorialSnippet
{
    private TowerUnit? towerUnitWithSpecialAbility;

    protected override bool IsTutorialComplete
    {
        get => Progress.IsTowerSpecialAbilityUsageTutorialComplete;
        set => Progress.IsTowerSpecialAbilityUsageTutorialComplete = value;
    }

    protected override void listen()
    {
        var playerUnits = PlayerUnitManager.Instance;
        // The latest one replaces any before it: if B is created before A is interactable, A is
        // passed over.
        playerUnits.OnTowerCreatedWithUnlockedSpecialAbilityCallback.add(tower => towerUnitWithSpecialAbility = tower);
        playerUnits.OnNewlyBuiltTowerBecameInteractableCallback.add(onTowerBecameSelectable);
    }

    private void onTowerBecameSelectable(TowerUnit tower)
    {
        if (tower != towerUnitWithSpecialAbility) return;
        startWhenPlayerIsFree(() => tower.OwningTowerPlatform is { IsInteractable: true } platform && isQuietAt(platform.Position),
            () => explain<TowerSpecialAttackMenuAction>(tower.OwningTowerPlatform!));
    }
}
