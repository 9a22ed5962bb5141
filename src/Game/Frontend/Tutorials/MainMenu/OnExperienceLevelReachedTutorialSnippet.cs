/*
 * Makes a research hint due once the player's level reaches a trigger and he doesn't own the
 * research yet. The subclasses supply the lock query and the progress flag, while the inherited
 * listen starts the delayed lesson, which asks IsDue again before it plays.
 */
namespace Redoubt;

public abstract class OnExperienceLevelReachedTutorialSnippet : MainMenuTutorialSnippet
{
    public int experienceLevelTrigger;

    protected static PurchasedUpgradeManager Research => PurchasedUpgradeManager.Instance;

    /// <summary>Who has found it by himself needs no hint.</summary>
    protected abstract bool IsOwned { get; }

    /// <summary>
    /// The trigger level itself counts: with a trigger of 5, level 4 isn't due and level 5 is.
    /// </summary>
    protected override bool IsDue => !IsOwned &&
        ExperiencePointsManager.Instance.getCurrentExperienceLevel() >= experienceLevelTrigger;

    /// <summary>He may sell it later, and still knows it.</summary>
    protected override void listen()
    {
        // IsDue is false for an owner too, but that alone would let the hint come up after a sale.
        if (IsOwned) learnWithoutLesson();
        else base.listen();
    }
}

public sealed class CommandCentreUpgradeExperienceLevelReachedTutorialSnippet : OnExperienceLevelReachedTutorialSnippet
{
    protected override bool IsOwned => !Research.isUnitUpgradeLocked(UnitClass.CommandCentre, 2);

    protected override bool IsTutorialComplete
    {
        get => Progress.IsCommandCentreLevel2ExperienceUnlockTutorialComplete;
        set => Progress.IsCommandCentreLevel2ExperienceUnlockTutorialComplete = value;
    }
}

public sealed class TacticalDroneUnlockExperienceLevelReachedTutorialSnippet : OnExperienceLevelReachedTutorialSnippet
{
    protected override bool IsOwned => !Research.isAbilityLocked(AbilityClass.AirDrone);

    protected override bool IsTutorialComplete
    {
        get => Progress.IsAirDroneExperienceUnlockTutorialComplete;
        set => Progress.IsAirDroneExperienceUnlockTutorialComplete = value;
    }
}
