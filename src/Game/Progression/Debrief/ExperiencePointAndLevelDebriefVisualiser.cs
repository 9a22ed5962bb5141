/*
 * Shows level, bar and points while the score is being counted. It listens to
 * MissionDebriefTotalScore, which passes on the experience counted so far, and looks up the level
 * and its range anew for each value, so a level gained on the way refills the bar from its start.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>How far the player is on the way to his next level.</summary>
public sealed class ExperiencePointAndLevelDebriefVisualiser : EnhancedBehaviour
{
    private const string currentLevelPrefix = "EXPERIENCE LEVEL ";

    /// <summary>Nothing is left to reach.</summary>
    private const string highestLevelText = "HIGHEST LEVEL";

    public MissionDebriefTotalScore Score { get; set; } = null!;

    public Image Bar { get; set; } = null!;

    public TextLabel CurrentLevelText { get; set; } = null!;

    public TextLabel CurrentPointsProgress { get; set; } = null!;

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        Score.OnExperienceCountedCallback.add((_, points) => updatePoints(points));
        // Must follow the subscription: this call fills the row before the first point is counted.
        Score.showExperience();
    }

    private void updatePoints(int points)
    {
        var level = ExperiencePointsManager.Instance.sharedExperiencePointLevelsDefinition.getCurrentExperienceLevelForPoints(points);
        if (ExperiencePointsManager.Instance.getExperiencePointRangeForLevel(level) is not { } span)
        {
            logError("Cannot update points - no range found");
            return;
        }

        // In a range from 1,000 to 3,000, 1,500 points fill a quarter.
        Bar.FillAmount = (points - span.Min) / (span.Max - span.Min);
        CurrentLevelText.set($"{currentLevelPrefix}{level}");
        // Points beyond the range of their own level mean that no higher level took them over.
        if (points <= span.Max) CurrentPointsProgress.set($"{points:n0}/{span.Max:n0}");
        else CurrentPointsProgress.Text = highestLevelText;
    }
}
