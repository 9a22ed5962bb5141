namespace Redoubt;

/// <summary>A button that tells the flying drone what to do.</summary>
public interface IAirDroneCommandButton
{
    /// <summary>Shown from the beginning of a flight.</summary>
    bool IsActiveByDefault { get; }

    /// <summary>The command waits for a tap on the battlefield.</summary>
    bool RequiresSelection { get; }

    void activate(bool isActive);

    /// <summary>The player has chosen another command, or none.</summary>
    void endCommandMode();

    /// <summary>The drone's time is over.</summary>
    void onAirDroneAbilityEnd();
}
