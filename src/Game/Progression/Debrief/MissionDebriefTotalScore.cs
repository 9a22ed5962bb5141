using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// The score of the battle. It is added to the player's experience at once, and then counted up before his eyes.
/// </summary>
public sealed class MissionDebriefTotalScore : EnhancedBehaviour
{
    /// <summary>Real seconds between two ticks of the counting.</summary>
    private const float TickInterval = 0.06f;

    private int currentTotalScore;
    private int experienceBefore;
    private int countedScore;
    private bool isNewTopScore;
    private double nextTick;
    private Tween counting;

    /// <summary>All that the battle has earned, counted up or not.</summary>
    public int FinalScore { get; private set; }

    public TextLabel TotalScoreText { get; set; } = null!;

    /// <summary>Shown when the score is the best one of the mission in its mode.</summary>
    public SceneObject NewHighestScoreText { get; set; } = null!;

    public Audio? TickAudio { get; set; }

    public Audio? NewHighestScoreAudio { get; set; }

    /// <summary>Called with the player's experience before the battle, and with as much of it as has been counted.</summary>
    public Callback<int, int> OnExperienceCountedCallback { get; } = new();

    /// <summary>Called before anything of the debrief is seen.</summary>
    public void pay(int score)
    {
        FinalScore = score;
        var experience = ExperiencePointsManager.Instance;
        experienceBefore = experience.Points;
        experience.Points += score;
        experience.saveExperiencePointsToDisk();
        isNewTopScore = score > 0 && ExperiencePointsManager.updateBestScoreForLevel(
            SceneManager.Instance.MissionId, score, DifficultyManager.Instance.MissionMode);
    }

    /// <param name="seconds">For the counting, after the delay; real ones.</param>
    public void increaseScoreBy(int amount, float seconds, float delay)
    {
        countedScore += amount;
        counting.kill();
        counting = Tweens.to(this, static score => (float)score.currentTotalScore, static (score, points) => score.show((int)points),
            countedScore, seconds).withDelay(delay).inRealTime();
    }

    /// <summary>Nothing is left to be counted.</summary>
    public void complete()
    {
        counting.kill();
        show(FinalScore);
    }

    /// <summary>Also before the first point.</summary>
    public void showExperience() => OnExperienceCountedCallback.invoke(experienceBefore, experienceBefore + currentTotalScore);

    /// <summary>Silently after a defeat, which is no time for praise; in Survival nearly every battle ends with one.</summary>
    public void informIfNewTopScore(bool isSuccess)
    {
        if (!isNewTopScore) return;
        NewHighestScoreText.Active = true;
        if (!isSuccess && DifficultyManager.Instance.MissionMode != MissionMode.Survival) return;
        if (IsActiveAndEnabled) NewHighestScoreAudio?.playRandom(SceneObject);
    }

    private void show(int score)
    {
        if (score == currentTotalScore) return;
        currentTotalScore = score;
        showExperience();
        TotalScoreText.set($"{score:n0}");
        if (Time.Real < nextTick) return;
        nextTick = Time.Real + TickInterval;
        if (IsActiveAndEnabled) TickAudio?.playRandom(SceneObject);
    }
}
