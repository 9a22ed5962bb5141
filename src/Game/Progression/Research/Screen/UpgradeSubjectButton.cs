using Redoubt.Engine;

namespace Redoubt;

/// <summary>Shows all research on its subject. Refuses as long as something else must be owned first.</summary>
public sealed class UpgradeSubjectButton : StatefulButton
{
    public ResearchTreeUIManager researchTreeUIManager = null!;

    /// <summary>Names what is missing.</summary>
    public TextLabel lockedText = null!;

    public PurchasableUpgradeOptions UpgradeOptions { get; set; } = null!;

    public bool IsLocked { get; private set; }

    /// <summary>A tutorial may close it, owned or not.</summary>
    public bool IsSelectable
    {
        get;
        set
        {
            field = value;
            Button.Interactable = value && !IsActive;
            getRequiredComponent<CanvasGroup>().Alpha = value ? 1 : ResearchTreeUpgradeOptionButton.FadedAlpha;
        }
    } = true;

    public override void setActive(bool isActive)
    {
        base.setActive(isActive);
        // Nothing would change.
        Button.Interactable = IsSelectable && !isActive;
    }

    public void show(string? missing)
    {
        IsLocked = missing is not null;
        lockedText.Text = missing ?? "";
    }

    protected override void onClick()
    {
        if (IsLocked)
        {
            onInvalidButtonClick();
            return;
        }

        onValidButtonClick();
        researchTreeUIManager.displayUpgradeButtons(this);
    }
}
