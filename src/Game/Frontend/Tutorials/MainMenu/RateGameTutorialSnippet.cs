/*
 * Makes a request for a rating due once the mission with missionId is complete in campaign mode.
 * Each subclass keeps its own progress flag, and the button passes the remote configuration to the
 * rating helper.
 */
namespace Redoubt;

/// <summary>Asks the player, after a mission of the campaign, to tell others about the game.</summary>
public abstract class RateGameTutorialSnippet : MainMenuTutorialSnippet
{
    public int missionId;
    public GameExternalRatingHelper gameExternalRatingHelper = null!;

    protected override bool IsDue => SceneManager.isMissionCompleteInCampaignMode(missionId);

    public void onRateGameButtonClicked() =>
        gameExternalRatingHelper.requestAppReview(RemoteConfigManager.Instance);
}

public sealed class OnJupiterFirstCompletedTutorialSnippet : RateGameTutorialSnippet
{
    protected override bool IsTutorialComplete
    {
        get => Progress.IsFirstPleaseRateOurGameTutorialComplete;
        set => Progress.IsFirstPleaseRateOurGameTutorialComplete = value;
    }
}

/// <summary>
/// Needs both its own mission and the first request's flag, so completing the mission alone leaves
/// it not due while that flag is unset.
/// </summary>
public sealed class OnLastStandCompletedTutorialSnippet : RateGameTutorialSnippet
{
    /// <summary>Not right after the first request.</summary>
    protected override bool IsDue => base.IsDue && Progress.IsFirstPleaseRateOurGameTutorialComplete;

    protected override bool IsTutorialComplete
    {
        get => Progress.IsSecondPleaseRateOurGameTutorialComplete;
        set => Progress.IsSecondPleaseRateOurGameTutorialComplete = value;
    }
}
