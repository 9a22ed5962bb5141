/*
 * Carries a purchase through its clicks and leaves the payment to purchase, which subclasses
 * supply. A click goes either to preview or to buy. buy calls applyAction, which asks purchase and
 * then either reports the refusal or shows the step as accepted and hides the menu. Only after a
 * success does buy clear the selection and report a valid click.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Buys a step: the first click shows what it would bring, the second one pays.</summary>
public abstract class UpgradeButton : ActionButton<IUpgradeable, TowerUpgrade>
{
    /// <summary>
    /// When false, the first click buys at once.
    /// </summary>
    public bool isFirstClickPreview = true;
    public Colour affordablePriceColour = Colour.White;
    public Colour tooHighPriceColour = Colour.White;

    private int numberOfClicks;

    private static ScoreManager Score => ScoreManager.Instance;

    public override void setMenuAction(UnitMenuAction menuAction)
    {
        base.setMenuAction(menuAction);
        tag?.set($"{MenuAction!.Cost}");
    }

    public override void reset()
    {
        numberOfClicks = 0;
        base.reset();
    }

    protected override void onEnabled()
    {
        base.onEnabled();
        // A button that comes back must not remember a click from before, else its first click
        // would buy without a preview.
        reset();
    }

    protected override void onFrame()
    {
        // Compared in each frame, as the credits can change while the menu is open. A price equal
        // to the credits is still affordable.
        if (MenuAction is not null) tag?.Colour = MenuAction.Cost <= Score.Credits ? affordablePriceColour : tooHighPriceColour;
    }

    protected override void onClick()
    {
        // A refused purchase counts as well: the next click tries again at once.
        if (numberOfClicks++ == 0 && isFirstClickPreview) preview();
        else buy();
    }

    protected override bool applyAction()
    {
        if (SubjectOfAction is null || MenuAction is not { } step) return false;
        if (purchase(SubjectOfAction, step) is { } reason)
        {
            refuse(reason);
            return false;
        }

        if (step.ActionedButtonImage is { } image) ButtonImage?.Painting = image;
        UnitMenu.hide(hideInstantly: false);
        return true;
    }

    /// <returns>Why it was refused; none when it is paid.</returns>
    protected abstract RefusalReason? purchase(IUpgradeable subject, TowerUpgrade step);

    private void preview()
    {
        playToggleAudio();
        UnitMenu.resetButtonStates(this);
        UnitMenu.previewUpgrade(MenuAction!, SubjectOfAction!);
        ButtonImage?.Painting = MenuAction!.PreviewButtonImage;
    }

    private void buy()
    {
        if (!applyAction()) return;
        InputManager.Instance.deselectAll();
        onValidButtonClick();
    }
}
