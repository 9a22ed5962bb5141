using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Calls one of the abilities. It charges from the first wave on; research may let a full charge serve more than once, and the
/// button fills up again quickly in between.
/// </summary>
public abstract class RechargeableSpecialAbilityButton : RechargeableButton
{
    private const float FlashAlpha = 0.1f;
    private const float FlashPeriod = 0.5f;

    /// <summary>Seen only while the panel is open: what there is no room for else.</summary>
    public SceneObject? details;

    private readonly AlphaController alphaController = new();
    private CanvasGroup buttonCanvasGroup = null!;
    private float originalAlpha;
    private int numberOfExecutionsPerCharge = 1;
    private int numberOfCurrentlyAvailableExecutions;

    public AbilityClass AbilityClass { get; set; }

    /// <summary>The player can't have it in this battle.</summary>
    public bool IsLocked { get; private set; }

    public override float ChargeTime => chargeTime * (1 - SpecialAbilityManager.getRechargeReductionFraction(AbilityClass));

    /// <summary>The panel that the button belongs to.</summary>
    protected SpecialAbilityManager SpecialAbilityManager { get; private set; } = null!;

    public void lockButton(IPainting lockImage)
    {
        IsLocked = true;
        ButtonImage!.Painting = lockImage;
        chargeImage.Enabled = false;
    }

    public void switchToLowDetailButtonGraphics() => details?.Active = false;

    public void switchToHighDetailButtonGraphics() => details?.Active = true;

    protected override void onCreated()
    {
        base.onCreated();
        buttonCanvasGroup = getRequiredComponent<CanvasGroup>();
        originalAlpha = buttonCanvasGroup.Alpha;
        SpecialAbilityManager = SceneObject.getComponentInParents<SpecialAbilityManager>(includeSelf: false)!;
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        numberOfExecutionsPerCharge = SpecialAbilityManager.getNumberOfExecutionsPerCharge(AbilityClass);
        OnFullyRechargedCallback.add(onFullyRecharged);
        if (EnemyWaveSpawnManager.IfPresent is { } waves) waves.OnFirstWaveStartCallback.add(startCharging);
        else startCharging();
    }

    protected override void onClick()
    {
        if (IsLocked) onInvalidButtonClick();
        else SpecialAbilityManager.onAbilityClicked(this);
    }

    protected override void onAbilityExecuted(float abilityLengthInSeconds)
    {
        numberOfCurrentlyAvailableExecutions--;
        base.onAbilityExecuted(abilityLengthInSeconds);
        SpecialAbilityManager.onSpecialAbilityExecuted(AbilityClass);
        var delay = MathF.Max(RapidChargeChangeTime, abilityLengthInSeconds);
        startRoutine(numberOfCurrentlyAvailableExecutions <= 0 ? chargeWithDelay(delay) : fastChargeWithDelay(delay, ChargeTime));
    }

    private void onFullyRecharged()
    {
        numberOfCurrentlyAvailableExecutions = numberOfExecutionsPerCharge;
        if (IsLocked) return;
        alphaController.flash(buttonCanvasGroup, FlashAlpha, originalAlpha, FlashPeriod);
        SpecialAbilityManager.onSpecialAbilityCharged();
    }
}
