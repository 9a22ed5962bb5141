namespace Redoubt;

public sealed class NeptuneLevel3TurretsAvailableTutorialSnippet : OnMissionBegunTutorialSnippet
{
    protected override bool IsTutorialComplete
    {
        get => Progress.IsNeptuneLevel3TurretsUnlockedTutorialComplete;
        set => Progress.IsNeptuneLevel3TurretsUnlockedTutorialComplete = value;
    }
}

public sealed class UranusExperimentalTurretsAvailableTutorialSnippet : OnMissionBegunTutorialSnippet
{
    protected override bool IsTutorialComplete
    {
        get => Progress.IsUranusExperimentalTurretsUnlockedTutorialComplete;
        set => Progress.IsUranusExperimentalTurretsUnlockedTutorialComplete = value;
    }
}
