using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// The score of the battle as it is counted up. Each point goes to the player's experience at the moment when he sees it.
/// </summary>
public sealed class MissionDebriefTotalScore : InjectableEnhancedBehaviour
{
    /// <summary>Real seconds between two ticks of the counting.</summary>
    private const float TickInterval = 0.06f;

    [InjectManager] private ExperiencePointsManager experience = null!;
    [InjectManager] private SceneManager sceneManager = null!;
    [InjectManager] private DifficultyManager difficultyManager = null!;

    private int currentTotalScore;
    private double nextTick;
    private Tween counting;

    /// <summary>All that the battle has earned so far, counted up or not.</summary>
    public int FinalScore { get; private set; }

    public TextLabel TotalScoreText { get; set; } = null!;

    /// <summary>Shown when the score is the best one of the mission in its mode.</summary>
    public SceneObject NewHighestScoreText { get; set; } = null!;

    public Audio? TickAudio { get; set; }

    public Audio? NewHighestScoreAudio { get; set; }

    /// <summary>Less than 1 after a defeat.</summary>
    public float ScoreMultiplier { get; set; } = 1;

    /// <param name="seconds">For the counting, after the delay; real ones.</param>
    public void increaseScoreBy(int amount, float seconds, float delay)
    {
        FinalScore += (int)(ScoreMultiplier * amount);
        counting.kill();
        counting = Tweens.to(this, static score => (float)score.currentTotalScore, static (score, points) => score.show((int)points),
            FinalScore, seconds).withDelay(delay).inRealTime();
    }

    /// <summary>Nothing is left to be counted.</summary>
    public void complete()
    {
        counting.kill();
        show(FinalScore);
    }

    /// <summary>A defeat is no time for praise; in Survival every battle ends with one.</summary>
    public void checkAndInformAndSaveIfNewTopScore(bool isSuccess)
    {
        if (FinalScore <= ExperiencePointsManager.getBestScoreForMission(sceneManager.MissionId, difficultyManager.MissionMode)) return;
        ExperiencePointsManager.updateBestScoreForLevel(sceneManager.MissionId, FinalScore, difficultyManager.MissionMode);
        if (!isSuccess && difficultyManager.MissionMode != MissionMode.Survival) return;
        NewHighestScoreText.Active = true;
        if (IsActiveAndEnabled) NewHighestScoreAudio?.playRandom(SceneObject);
    }

    private void show(int score)
    {
        if (score == currentTotalScore) return;
        experience.Points += score - currentTotalScore;
        currentTotalScore = score;
        TotalScoreText.set($"{score}");
        if (Time.Real < nextTick) return;
        nextTick = Time.Real + TickInterval;
        if (IsActiveAndEnabled) TickAudio?.playRandom(SceneObject);
    }
}
