namespace Redoubt;

/// <summary>The player's purse in a battle, and what the battle has earned so far.</summary>
public sealed class ScoreManager : SingletonManager
{
    public int standardStartingCredits = 20;
    public int survivalStartingCredits = 300;
    public int earlyWaveStartCreditsPerSecond = 1;

    /// <summary>Who buys looks first whether it is enough.</summary>
    public int Credits
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            OnCreditsChangeCallback.invoke(value);
        }
    }

    /// <summary>Each credit for a kill is a point of experience too, whatever it is spent on.</summary>
    public int TotalExperiencePointsEarnedFromKillingEnemies { get; private set; }

    public int TotalCreditsForCallingWavesEarly { get; private set; }

    /// <summary>The player wanted to buy what he can't afford.</summary>
    public Callback OnInsufficientCreditsValidationCallback { get; } = new();

    /// <summary>Called with the seconds that a wave was called early.</summary>
    public Callback<float> OnWaveCalledEarlyCallback { get; } = new();

    /// <summary>Handlers get the new credits.</summary>
    public Callback<int> OnCreditsChangeCallback { get; } = new();

    public void onInsufficientCreditsValidationFired() => OnInsufficientCreditsValidationCallback.invoke();

    public void onEnemyTargetKilled(TargetOfPlayerUnit target)
    {
        TotalExperiencePointsEarnedFromKillingEnemies += target.DeathCredits;
        Credits += target.DeathCredits;
    }

    /// <summary>Pays for each whole second, and returns how much that was.</summary>
    public int onEarlyWaveCall(float secondsEarly)
    {
        if (secondsEarly < 0)
        {
            logError($"Wave time must not be negative [{secondsEarly}]");
            return 0;
        }

        var amount = earlyWaveStartCreditsPerSecond * (int)secondsEarly;
        Credits += amount;
        OnWaveCalledEarlyCallback.invoke(secondsEarly);
        TotalCreditsForCallingWavesEarly += amount;
        return amount;
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        Credits = DifficultyManager.Instance.DifficultyLevel == DifficultyLevel.Survival ? survivalStartingCredits : standardStartingCredits;
    }
}
