/*
 * Shows one kind of tower at a time on a strip of reused cards. Choosing a kind, by a click or
 * through show, binds its towers to the cards and then calls select, which alone sets the index,
 * the highlighted card, the arrows, the texts and the strip's position. Steps to a neighbour go
 * through trySelect, which ignores those past either end. A kind has to be chosen before select
 * runs, because it reads the current kind and the bound cards.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>The player's towers: a strip of cards for each kind, which remembers where the player has left it.</summary>
public sealed class TacticalDatabaseTowerClassInfoDisplayManager : TacticalDatabasePage
{
    private const float MoveTime = 0.5f;

    public readonly List<TacticalDatabaseTowerClassButton> tacticalDatabaseTowerClassButtons = [];

    /// <summary>As many as the largest kind has towers.</summary>
    public readonly List<TacticalDatabaseTowerInfo> tacticalDatabaseTowerInfos = [];

    public TextLabel detailedInfoHeader = null!;
    public TextLabel detailedInfoBody = null!;

    /// <summary>Explains the figures, where there are some.</summary>
    public SceneObject damageNote = null!;

    public Touchable previousButton = null!;
    public Touchable nextButton = null!;

    /// <summary>Moves the cards.</summary>
    public ScrollView towersHorizontalScrollRect = null!;

    /// <summary>
    /// Written on each selection, so coming back to a kind finds the tower that was last shown.
    /// </summary>
    private readonly Dictionary<TacticalDatabaseTowerClassButton, int> towerClassToLastSelectedTower = [];
    private TacticalDatabaseTowerClassButton? currentTacticalDatabaseTowerClassButton;
    private int currentTowerIndex;
    private Tween move;

    private int TowerCount => currentTacticalDatabaseTowerClassButton?.TowerInfos.Count ?? 0;

    public override void resetSelection() => show(tacticalDatabaseTowerClassButtons[0]);

    public override void forceSelectUnit(TacticalDatabaseInfo entry)
    {
        foreach (var towerClass in tacticalDatabaseTowerClassButtons)
        {
            for (var i = 0; i < towerClass.TowerInfos.Count; i++)
            {
                if (towerClass.TowerInfos[i].UniqueId != entry.UniqueId) continue;
                // This first brings back the kind's remembered tower, or changes nothing if the
                // kind is already current; the select after it then moves to the wanted one.
                show(towerClass);
                select(i, isInstant: true);
                return;
            }
        }

        logError($"Could not select tower class for unit [{entry.TitleName}-{entry.UniqueId}]");
    }

    public void onTowerClassButtonClicked(TacticalDatabaseTowerClassButton clicked)
    {
        // A repeated click keeps the cards and the strip's position as they are.
        if (clicked == currentTacticalDatabaseTowerClassButton) return;
        currentTacticalDatabaseTowerClassButton?.deSelect();
        currentTacticalDatabaseTowerClassButton = clicked;
        // Cards past the end of the kind get null, which hides them: with five cards and three
        // towers, the last two go.
        for (var i = 0; i < tacticalDatabaseTowerInfos.Count; i++)
            tacticalDatabaseTowerInfos[i].bindInfo(clicked.TowerInfos.ElementAtOrDefault(i));
        // A kind that hasn't been opened yet has no stored index and starts at 0.
        select(towerClassToLastSelectedTower.GetValueOrDefault(clicked), isInstant: true);
    }

    public void trySelectNextTower() => trySelect(currentTowerIndex + 1);

    public void trySelectPreviousTower() => trySelect(currentTowerIndex - 1);

    /// <summary>For towers that were met since the page was last open.</summary>
    public void refreshDiscoverStatusOfSelectedTowerClass()
    {
        // Spare cards have no tower, and before the first choice no card has one.
        foreach (var card in tacticalDatabaseTowerInfos)
            if (card.TowerInfo is not null) card.updateDiscoveredState();
    }

    protected override void onEnabled() => refreshDiscoverStatusOfSelectedTowerClass();

    private void show(TacticalDatabaseTowerClassButton towerClass)
    {
        onTowerClassButtonClicked(towerClass);
        // The button's own onClick isn't run on this way, so it is marked here.
        towerClass.highlight();
    }

    private void trySelect(int index)
    {
        if (index >= 0 && index < TowerCount) select(index, isInstant: false);
    }

    private void select(int index, bool isInstant)
    {
        currentTowerIndex = towerClassToLastSelectedTower[currentTacticalDatabaseTowerClassButton!] = index;
        for (var i = 0; i < tacticalDatabaseTowerInfos.Count; i++)
            tacticalDatabaseTowerInfos[i].highlightImage.SceneObject.Active = i == index;
        (previousButton.IsInteractable, nextButton.IsInteractable) = (index > 0, index < TowerCount - 1);
        var info = tacticalDatabaseTowerInfos[index].TowerInfo!;
        detailedInfoHeader.Text = info.Level.Length > 0 ? $"{info.TitleName} ({info.Level})" : info.TitleName;
        detailedInfoBody.Text = info.DetailedInfo;
        damageNote.Active = info.PrimaryWeapon is not null;

        // A move still under way would go on writing the position against the new one.
        move.kill();
        // Spreads the towers evenly from 0 to 1: of four, index 1 lies at 1/3 and index 3 at 1. A
        // single tower stays at 0, which avoids dividing by zero.
        var place = TowerCount > 1 ? index / (TowerCount - 1f) : 0;
        if (isInstant)
        {
            // The cards may have no places yet.
            towersHorizontalScrollRect.Content!.SceneObject.getComponent<HorizontalLayout>()!.layOut();
            towersHorizontalScrollRect.Position = new(place, 1);
        }
        else
        {
            move = Tweens.to(towersHorizontalScrollRect, static strip => strip.Position.X,
                static (strip, x) => strip.Position = new(x, 1), place, MoveTime).inRealTime();
        }
    }
}
