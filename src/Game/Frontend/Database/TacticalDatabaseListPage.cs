using Redoubt.Engine;

namespace Redoubt;

/// <summary>A page with a list of entries, and all that is known about the chosen one.</summary>
public abstract class TacticalDatabaseListPage : TacticalDatabasePage
{
    public readonly List<TacticalDatabaseInfoButton> infoButtons = [];

    public TextLabel detailedInfoHeader = null!;
    public TextLabel detailedInfoBody = null!;
    public LivingPicture image = null!;

    /// <summary>None for entries that all have room.</summary>
    public ScrollView? list;

    /// <summary>Hidden while nothing is chosen.</summary>
    public SceneObject detailParent = null!;

    /// <summary>Says why there is nothing to choose.</summary>
    public SceneObject emptyHint = null!;

    public override void resetSelection() => select(infoButtons.FindIndex(button => button.IsDiscovered));

    /// <summary>What the player hasn't met isn't shown.</summary>
    public override void forceSelectUnit(TacticalDatabaseInfo entry) =>
        select(infoButtons.FindIndex(button => button.IsDiscovered && button.Entry.UniqueId == entry.UniqueId));

    /// <summary>The next one that the player has met, backwards or forwards.</summary>
    public void trySelectNeighbour(int step)
    {
        for (var i = infoButtons.FindIndex(button => button.IsSelected) + step; i >= 0 && i < infoButtons.Count; i += step)
        {
            if (!infoButtons[i].IsDiscovered) continue;
            select(i);
            return;
        }
    }

    public void onInfoButtonClicked(TacticalDatabaseInfoButton clicked)
    {
        foreach (var button in infoButtons)
            if (button != clicked) button.deSelect();
        display(clicked.Entry);
    }

    protected virtual void display(TacticalDatabaseInfo? entry)
    {
        detailParent.Active = entry is not null;
        emptyHint.Active = entry is null;
        image.show(entry);
        detailedInfoHeader.Text = entry?.TitleName ?? "";
        detailedInfoBody.Text = entry?.DetailedInfo ?? "";
    }

    private void select(int index)
    {
        if (index < 0) display(null);
        else infoButtons[index].onClick(doSuppressClickAudio: true);
        if (list is null) return;
        // The rows may have no places yet.
        list.Content!.SceneObject.getComponent<VerticalLayout>()!.layOut();
        list.Position = new(0, index <= 0 ? 1 : 1 - index / (infoButtons.Count - 1f));
    }
}
