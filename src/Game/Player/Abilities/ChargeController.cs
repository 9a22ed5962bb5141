using Redoubt.Engine;

namespace Redoubt;

/// <summary>Moves a charge evenly to its target by the level's clock, in steps. It stops when its owner returns to the pool.</summary>
public abstract class ChargeController
{
    private readonly EnhancedBehaviour owner;
    private readonly float chargeTime;
    private readonly float updatePeriod;
    private readonly int targetChargeFraction;
    private Routine? chargeRoutine;

    /// <param name="chargeTime">Seconds that each change takes, wherever it starts.</param>
    /// <param name="updatePeriod">Seconds between two steps.</param>
    /// <param name="targetChargeFraction">1 to charge, 0 to discharge.</param>
    protected ChargeController(EnhancedBehaviour owner, float chargeTime, float updatePeriod, int targetChargeFraction)
    {
        this.owner = owner;
        this.chargeTime = chargeTime;
        this.updatePeriod = updatePeriod;
        this.targetChargeFraction = targetChargeFraction;
    }

    /// <summary>From 0 to 1.</summary>
    public float FractionCharged
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            OnChargeFractionChangeCallback.invoke(value);
        }
    }

    public bool IsChangingCharge => chargeRoutine is { IsFinished: false };

    /// <summary>Called with the new fraction.</summary>
    public Callback<float> OnChargeFractionChangeCallback { get; } = new();

    public Callback OnTargetChargeReachedCallback { get; } = new();

    protected void startChargeChangeSequence(float initialFractionCharged)
    {
        stop();
        FractionCharged = initialFractionCharged;
        // The handlers of the last life are dropped with it.
        owner.OnReleaseCallback.remove(stop);
        owner.OnReleaseCallback.add(stop);
        chargeRoutine = owner.startRoutine(changeCharge());
    }

    private void stop()
    {
        chargeRoutine?.stop();
        chargeRoutine = null;
    }

    private IEnumerator<Wait?> changeCharge()
    {
        var startTime = TimeManager.TimeSinceLevelLoaded;
        var startFraction = FractionCharged;
        while (chargeTime > 0)
        {
            yield return Yielders.getWaitScaled(updatePeriod);
            // The level's clock may have begun anew.
            startTime = MathF.Min(startTime, TimeManager.TimeSinceLevelLoaded);
            var part = (TimeManager.TimeSinceLevelLoaded - startTime) / chargeTime;
            if (part >= 1) break;
            FractionCharged = float.Lerp(startFraction, targetChargeFraction, part);
        }

        chargeRoutine = null;
        FractionCharged = targetChargeFraction;
        OnTargetChargeReachedCallback.invoke();
    }
}
