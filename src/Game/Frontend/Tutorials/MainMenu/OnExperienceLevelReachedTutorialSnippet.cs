namespace Redoubt;

public abstract class OnExperienceLevelReachedTutorialSnippet : MainMenuTutorialSnippet
{
    public int experienceLevelTrigger;

    protected override bool IsDue =>
        GlobalManagerRegistry.getManager<ExperiencePointsManager>()!.getCurrentExperienceLevel() >= experienceLevelTrigger;
}

public sealed class CommandCentreUpgradeExperienceLevelReachedTutorialSnippet : OnExperienceLevelReachedTutorialSnippet
{
    protected override bool IsTutorialComplete
    {
        get => Progress.IsCommandCentreLevel2ExperienceUnlockTutorialComplete;
        set => Progress.IsCommandCentreLevel2ExperienceUnlockTutorialComplete = value;
    }
}

public sealed class TacticalDroneUnlockExperienceLevelReachedTutorialSnippet : OnExperienceLevelReachedTutorialSnippet
{
    protected override bool IsTutorialComplete
    {
        get => Progress.IsAirDroneExperienceUnlockTutorialComplete;
        set => Progress.IsAirDroneExperienceUnlockTutorialComplete = value;
    }
}
