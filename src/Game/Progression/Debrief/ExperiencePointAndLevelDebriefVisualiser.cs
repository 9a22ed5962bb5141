using Redoubt.Engine;

namespace Redoubt;

/// <summary>How far the player is on the way to his next level.</summary>
public sealed class ExperiencePointAndLevelDebriefVisualiser : InjectableEnhancedBehaviour
{
    private const string currentLevelPrefix = "EXPERIENCE LEVEL ";

    /// <summary>Nothing is left to reach.</summary>
    private const string highestLevelText = "HIGHEST LEVEL";

    [InjectManager] private ExperiencePointsManager experience = null!;

    public Image Bar { get; set; } = null!;

    public TextLabel CurrentLevelText { get; set; } = null!;

    public TextLabel CurrentPointsProgress { get; set; } = null!;

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        updatePoints(experience.Points);
        experience.OnExperiencePointsChangedCallback.add(updatePoints);
    }

    protected override void onDestroyed()
    {
        base.onDestroyed();
        experience?.OnExperiencePointsChangedCallback.remove(updatePoints);
    }

    private void updatePoints(int points)
    {
        var level = experience.getCurrentExperienceLevel();
        if (experience.getExperiencePointRangeForLevel(level) is not { } span)
        {
            logError("Cannot update points - no range found");
            return;
        }

        Bar.FillAmount = (points - span.Min) / (span.Max - span.Min);
        CurrentLevelText.set($"{currentLevelPrefix}{level}");
        if (points <= span.Max) CurrentPointsProgress.set($"{points}/{span.Max}");
        else CurrentPointsProgress.Text = highestLevelText;
    }
}
