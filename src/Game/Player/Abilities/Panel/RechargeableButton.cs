using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Fills up by the level's clock and is of use only when full. The part of its charge image that is shown is the charge itself.
/// </summary>
public abstract class RechargeableButton : BaseButton
{
    /// <summary>Of the charge time that a second of waiting counts for: an empty button takes 100 seconds with a charge time of 60.</summary>
    private const float ChargeTimePerSecond = 0.6f;

    private const float AlmostFull = 0.9999999f;

    /// <summary>Seconds in which the charge jumps up or down.</summary>
    protected const float RapidChargeChangeTime = 0.5f;

    public Image chargeImage = null!;

    /// <summary>See <see cref="ChargeTimePerSecond"/>.</summary>
    public float chargeTime = 60;

    /// <summary>None keeps the colour of the image.</summary>
    public RechargeableAbilityButtonColours? rechargeableAbilityButtonColours;

    private Colour originalChargeImageColour;
    private Routine? chargeRoutine;
    private Tween fractionTween;
    private Tween colourTween;

    /// <summary>Now and then a charge must wait for something else.</summary>
    public virtual bool CanRecharge => true;

    public virtual float ChargeTime => chargeTime;

    /// <summary>Real seconds until it is full, if nothing helps.</summary>
    public float SecondsToFullCharge => (1 - FractionCharged) * ChargeTime / ChargeTimePerSecond;

    public bool IsFullyCharged => FractionCharged >= 1;

    public float FractionCharged
    {
        get => chargeImage.FillAmount;
        protected set => chargeImage.FillAmount = MathF.Min(value, 1);
    }

    /// <summary>A charge has come to its end; jumps after a use don't count.</summary>
    protected Callback OnFullyRechargedCallback { get; } = new();

    protected RechargeableButtonManager RechargeableButtonManager { get; private set; } = null!;

    private bool IsFastCharging { get; set; }

    public Colour getFullyChargedColour() => rechargeableAbilityButtonColours?.FullyCharged ?? originalChargeImageColour;

    public Colour getSelectedColour() => rechargeableAbilityButtonColours?.SelectedColour ?? originalChargeImageColour;

    public Colour getRechargingColour() => rechargeableAbilityButtonColours?.ChargingColour ?? originalChargeImageColour;

    /// <summary>From what it has to full. It goes on while the button is hidden.</summary>
    public void startCharging()
    {
        chargeRoutine?.stop();
        chargeRoutine = RechargeableButtonManager.startRoutine(charge());
    }

    /// <summary>The charge jumps by what it would gain in so many seconds of its charge time.</summary>
    public void fastCharge(float secondsToCharge)
    {
        if (!CanRecharge || IsFullyCharged) return;
        fractionTween.complete();
        IsFastCharging = true;
        tint(Colour.White);
        colourTween = chargeImage.colourTo(getRechargingColour(), RapidChargeChangeTime);
        var target = ChargeTime > 0 ? MathF.Min(FractionCharged + secondsToCharge / ChargeTime, 1) : 1;
        fractionTween = changeFractionTo(target).onComplete(onFastChargeComplete).onKill(() => IsFastCharging = false);
    }

    public override void onRelease()
    {
        base.onRelease();
        RechargeableButtonManager.deregisterRechargeableButton(this);
    }

    protected override void onCreated()
    {
        base.onCreated();
        originalChargeImageColour = chargeImage.Colour;
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        FractionCharged = 0;
        RechargeableButtonManager = RechargeableButtonManager.Instance;
        RechargeableButtonManager.registerRechargeableButton(this);
    }

    protected IEnumerator<Wait?> chargeWithDelay(float initialDelay)
    {
        if (initialDelay > 0) yield return Yielders.getWaitScaled(initialDelay);
        startCharging();
    }

    protected IEnumerator<Wait?> fastChargeWithDelay(float delayInSeconds, float secondsToCharge)
    {
        yield return Yielders.getWaitScaled(delayInSeconds);
        while (!CanRecharge) yield return null;
        fastCharge(secondsToCharge);
    }

    protected virtual void onAbilityExecuted(float abilityLengthInSeconds)
    {
        onValidButtonClick();
        fractionTween.kill();
        discharge();
    }

    protected virtual void discharge() => fractionTween = changeFractionTo(0);

    protected void tint(Colour colour)
    {
        colourTween.kill();
        chargeImage.Colour = colour;
    }

    private Tween changeFractionTo(float fraction) => Tweens.to(this, static button => button.FractionCharged,
        static (button, now) => button.FractionCharged = now, fraction, RapidChargeChangeTime);

    private void onFastChargeComplete()
    {
        IsFastCharging = false;
        if (FractionCharged < AlmostFull) return;
        // At once: the ability may be used before the next step of a running charge would notice.
        if (chargeRoutine is { IsFinished: false }) completeCharge();
        else showFull();
    }

    private IEnumerator<Wait?> charge()
    {
        if (ChargeTime > 0 && !RechargeableButtonManager.InstantChargeForTesting)
        {
            tint(getRechargingColour());
            var amountPerSecond = ChargeTimePerSecond / ChargeTime;
            do
            {
                yield return Yielders.getWaitScaled(1);
                if (!IsFastCharging) FractionCharged += amountPerSecond;
            }
            while (FractionCharged < AlmostFull && !RechargeableButtonManager.InstantChargeForTesting);
        }

        completeCharge();
    }

    private void completeCharge()
    {
        chargeRoutine?.stop();
        chargeRoutine = null;
        // A jump that still runs would take it back.
        fractionTween.kill();
        showFull();
        OnFullyRechargedCallback.invoke();
    }

    private void showFull()
    {
        FractionCharged = 1;
        tint(getFullyChargedColour());
    }
}
