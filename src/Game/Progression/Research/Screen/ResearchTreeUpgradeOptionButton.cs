using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>One upgrade of the chosen subject. It can be chosen, and read about, whether or not it can be bought.</summary>
public sealed class ResearchTreeUpgradeOptionButton : HighlightWhenSelectedButton
{
    /// <summary>Of what a tutorial has closed.</summary>
    internal const float FadedAlpha = 0.5f;

    public ResearchTreeUIManager researchTreeUIManager = null!;
    public Image upgradeImage = null!;
    public TextLabel upgradeTextDesc = null!;
    public TextLabel costText = null!;
    public SceneObject ownedMark = null!;
    public SceneObject lockedMark = null!;
    public Colour usualColour;
    public Colour lockedColour;

    /// <summary>None when the subject has fewer.</summary>
    public PurchasableUpgrade? CurrentPurchasableUpgrade { get; private set; }

    /// <summary>A tutorial may close it.</summary>
    public bool IsSelectable
    {
        get;
        set
        {
            field = value;
            Button.Interactable = value;
            getRequiredComponent<CanvasGroup>().Alpha = value ? 1 : FadedAlpha;
        }
    } = true;

    public void changeAssociatedUpgrade(PurchasableUpgrade? upgrade)
    {
        CurrentPurchasableUpgrade = upgrade;
        deSelect();
        activate(upgrade is not null);
        upgradeImage.Sprite = upgrade?.UpgradeImage;
        upgradeTextDesc.Text = upgrade?.UpgradeDescShort ?? "";
    }

    /// <summary>An owned upgrade has a mark, a locked one another, and any other its price.</summary>
    public void showStatus(bool isOwned, bool isLocked)
    {
        ownedMark.Active = isOwned;
        lockedMark.Active = isLocked && !isOwned;
        upgradeImage.Colour = upgradeTextDesc.Colour = lockedMark.Active ? lockedColour : usualColour;
        costText.SceneObject.Active = !isOwned && !isLocked;
    }

    /// <summary>The card swells for a moment, and its mark falls into place.</summary>
    public void showPurchase()
    {
        Transform.punchScale(new Vector3(0.07f), 0.45f, vibrato: 0, elasticity: 0).inRealTime();
        ownedMark.Transform.LocalScale = new(3);
        ownedMark.Transform.scaleTo(1, 0.3f).withEase(Ease.OutBack).inRealTime();
    }

    protected override void onClick()
    {
        base.onClick();
        researchTreeUIManager.onUpgradeSelected(this);
    }
}
