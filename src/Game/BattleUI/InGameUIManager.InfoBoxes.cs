/*
 * Brings up one box at a time: each display method first sends the two others away, then fills and
 * raises its own. Building and upgrading share the tower box, while the command centre has its own
 * of the same type, so both go through showOrSwitch. A box that is absent is skipped.
 */
namespace Redoubt;

/// <summary>The boxes about the selected unit. One of them is shown at a time.</summary>
public sealed partial class InGameUIManager
{
    private const float ShowTime = 0.3f;
    /// <summary>
    /// Only being above 0 matters: a box slides out in the time its last display was given.
    /// </summary>
    private const float HideTime = 0.5f;

    public Audio? enemyInfoBoxToggleAudio;

    public TowerInfoBox? TowerInfoBox { get; set; }

    public TowerInfoBox? CommandCentreInfoBox { get; set; }

    public EnemyInfoBox? EnemyInfoBox { get; set; }

    public void displayTowerInfoBox(TowerInfo towerInfo, Unit unit) => displayTowerInfoUpgradeBox(towerInfo, unit, currentTower: null);

    /// <param name="currentTower">The one that would be replaced.</param>
    public void displayTowerInfoUpgradeBox(TowerInfo towerUpgradeInfo, Unit? upgradedUnit, TowerUnit? currentTower)
    {
        EnemyInfoBox?.hide(HideTime);
        CommandCentreInfoBox?.hide(HideTime);
        // The reference goes in before the contents, which are compared with it. Null wipes the
        // one left by an earlier upgrade.
        showOrSwitch(TowerInfoBox?.withReferenceTower(currentTower), towerUpgradeInfo, upgradedUnit);
    }

    public void displayCommandCentreInfoBox(TowerInfo towerInfo, Unit? unit)
    {
        EnemyInfoBox?.hide(HideTime);
        TowerInfoBox?.hide(HideTime);
        showOrSwitch(CommandCentreInfoBox, towerInfo, unit);
    }

    public void showEnemyUnitInfoBox(UnitInfo unitInfo, EnemyUnit enemyUnit)
    {
        TowerInfoBox?.hide(HideTime);
        CommandCentreInfoBox?.hide(HideTime);
        EnemyInfoBox?.display(unitInfo, enemyUnit, ShowTime);
        enemyInfoBoxToggleAudio?.playRandom(SceneObject);
    }

    public void hideTowerInfoBox(bool hideInstantly) => TowerInfoBox?.hide(hideInstantly ? 0 : HideTime);

    public void hideCommandCentreInfoBox(bool hideInstantly) => CommandCentreInfoBox?.hide(hideInstantly ? 0 : HideTime);

    public void hideEnemyUnitInfoBox(float transitionTime) => EnemyInfoBox?.hide(transitionTime);

    /// <summary>
    /// A box in view changes in place. One that is leaving goes through display, which holds the
    /// contents back until it is gone.
    /// </summary>
    private static void showOrSwitch(TowerInfoBox? box, TowerInfo info, Unit? unit)
    {
        if (box is { IsDisplayed: true }) box.switchInfo(info, unit);
        else box?.display(info, unit, ShowTime);
    }
}
