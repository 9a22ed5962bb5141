/*
 * Sells the menu's subject in two clicks, counted in numberOfClicks. The first click switches the
 * image and previews the sale, the second goes on to the base class. applyAction closes the menu
 * and clears the selection before it sells.
 */
namespace Redoubt;

/// <summary>The first click shows what the sale would return, the second one sells.</summary>
public sealed class SellUnitButton : ActionButton<ISellable, SellUnit>
{
    private int numberOfClicks;

    public override void setSubject(ISubjectOfMenuAction? subject)
    {
        base.setSubject(subject);
        if (SubjectOfAction is not null) tag?.set($"+{SubjectOfAction.getSalePrice(UpgradeManager.TowerSaleFractionOfOriginalCost)}");
    }

    public override void reset()
    {
        base.reset();
        numberOfClicks = 0;
    }

    protected override void onClick()
    {
        // Asked before the click is counted, so a refused click leaves the next one at the same
        // stage.
        if (!SubjectOfAction!.CanBeSold)
        {
            refuse(RefusalReason.Busy);
            return;
        }

        // The case sees the count from before the click: 0 previews, 1 sells, and from 2 on
        // nothing happens until reset.
        switch (numberOfClicks++)
        {
            case 0:
                playToggleAudio();
                UnitMenu.resetButtonStates(this);
                ButtonImage?.Painting = MenuAction!.SellSelectedImage;
                SubjectOfAction.previewSale();
                break;
            case 1:
                base.onClick();
                ButtonImage?.Painting = MenuAction!.ConfirmedImage;
                break;
        }
    }

    protected override bool applyAction()
    {
        UnitMenu.hide(hideInstantly: false);
        InputManager.Instance.deselectAll();
        SubjectOfAction!.sell(UpgradeManager.TowerSaleFractionOfOriginalCost);
        return true;
    }
}
