namespace Redoubt;

/// <summary>In the third mission. Like the next one, it has its name from saved progress, where that stays for ever.</summary>
public sealed class NeptuneLevel3TurretsAvailableTutorialSnippet : OnMissionBegunTutorialSnippet
{
    protected override bool IsTutorialComplete
    {
        get => Progress.IsNeptuneLevel3TurretsUnlockedTutorialComplete;
        set => Progress.IsNeptuneLevel3TurretsUnlockedTutorialComplete = value;
    }
}

/// <summary>In the fifth mission.</summary>
public sealed class UranusExperimentalTurretsAvailableTutorialSnippet : OnMissionBegunTutorialSnippet
{
    protected override bool IsTutorialComplete
    {
        get => Progress.IsUranusExperimentalTurretsUnlockedTutorialComplete;
        set => Progress.IsUranusExperimentalTurretsUnlockedTutorialComplete = value;
    }
}
