namespace Redoubt;

/// <summary>When research first unlocks a tower's special attack. None does so far: all come with their towers.</summary>
public sealed class OnTowerSpecialAbilityUnlockedTutorialSnippet : TutorialSnippet
{
    public ResearchTreeUIManager researchTreeUIManager = null!;

    /// <summary>One flag for both: whoever has used an attack need not be told.</summary>
    protected override bool IsTutorialComplete
    {
        get => Progress.IsTowerSpecialAbilityUsageTutorialComplete;
        set => Progress.IsTowerSpecialAbilityUsageTutorialComplete = value;
    }

    protected override void listen() => researchTreeUIManager.registerOneTimeOnAbilityClassUnlockCallback(
        () =>
        {
            if (tryClaim()) startSequence();
        },
        [.. Enum.GetValues<AbilityClass>().Where(ability => ability >= AbilityClass.ArtilleryTurretLevel4SpecialAbility)]);
}
