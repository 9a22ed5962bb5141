using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// What the player sees when the battle is over: its results are counted up into score and experience, which are his already. He
/// can skip the counting.
/// </summary>
public sealed class MissionDebriefController : EnhancedBehaviour
{
    private const string missionSuccessfulHeadline = "MISSION ACCOMPLISHED";
    private const string missionFailedHeadline = "MISSION FAILED";
    private const float TransitionTime = 0.5f;
    private const float FadeInTime = 0.5f;
    private const float MissionFailedScoreMultiplier = 0.5f;
    private const float MissionSuccessfulScoreMultiplier = 1;

    private readonly Action<Finger> skipAction;
    private IEnumerator<Wait?>? sequence;
    private Routine? routine;
    private Tween opening;
    private int scoreForKills;
    private int scoreForWaves;

    /// <summary>What was shown only a moment ago isn't ready to count.</summary>
    private bool canSkip;

    public MissionDebriefController() => skipAction = _ =>
    {
        if (canSkip) skip();
    };

    public TextLabel Headline { get; set; } = null!;

    /// <summary>One line below the headline.</summary>
    public TextLabel Remark { get; set; } = null!;

    public string SuccessRemark { get; set; } = "";

    public string FailureRemark { get; set; } = "";

    /// <summary>Survival nearly always ends so; what counts is how late. With the last wave.</summary>
    public string SurvivalRemark { get; set; } = "";

    /// <summary>For the few who outlast even the last wave of Survival. With its number.</summary>
    public string SurvivalSuccessRemark { get; set; } = "";

    public Audio? SuccessAudio { get; set; }

    public Audio? FailureAudio { get; set; }

    /// <summary>Where the headline comes to rest.</summary>
    public Vector2 HeadlinePlace { get; set; }

    /// <summary>Results and buttons. It unfolds after the headline.</summary>
    public SceneObject Panel { get; set; } = null!;

    public TotalEnemiesKilledDebriefVisualiser EnemiesKilled { get; set; } = null!;

    public TotalWavesSurvivedDebriefVisualiser WavesSurvived { get; set; } = null!;

    public MissionDebriefTotalScore TotalScore { get; set; } = null!;

    public MissionDebriefBonusAwardController BonusAwards { get; set; } = null!;

    public ExitToMainMenuButton ExitButton { get; set; } = null!;

    public RestartLevelButton RestartButton { get; set; } = null!;

    public ShowEndGameCreditsButton CreditsButton { get; set; } = null!;

    /// <summary>All is counted and saved, and the player may go on.</summary>
    public bool IsComplete { get; private set; }

    private static bool IsSurvival => DifficultyManager.Instance.MissionMode == MissionMode.Survival;

    private static int WavesDone => EnemyWaveSpawnManager.Instance.WavesSurvived;

    /// <summary>When the battle ends, long before the debrief: nobody loses anything by closing the game.</summary>
    public void payResults(bool isSuccess)
    {
        var multiplier = isSuccess ? MissionSuccessfulScoreMultiplier : MissionFailedScoreMultiplier;
        scoreForKills = (int)(multiplier * ScoreManager.Instance.TotalExperiencePointsEarnedFromKillingEnemies);
        scoreForWaves = (int)(multiplier * EnemyWaveSpawnManager.Instance.TotalExperiencePointsEarnedFromWavesCompleted);
        TotalScore.pay(scoreForKills + scoreForWaves + (isSuccess ? BonusAwards.decideAwards() : 0));
    }

    /// <summary>Stands over the battle at first and then makes room for the results.</summary>
    public void playMissionSuccessfulDebriefTextHeadlineAnimation()
    {
        showHeadline(missionSuccessfulHeadline, IsSurvival ? nameWave(SurvivalSuccessRemark, WavesDone) : SuccessRemark, SuccessAudio);
        Headline.Rectangle.AnchoredPosition = default;
        Tweens.to(Headline.Rectangle, static headline => headline.AnchoredPosition,
            static (headline, place) => headline.AnchoredPosition = place, HeadlinePlace, 1).withDelay(1).inRealTime();
    }

    public void initialiseMissionFailureDebriefTextHeadline()
    {
        showHeadline(missionFailedHeadline, FailureRemark, FailureAudio);
        Headline.Rectangle.AnchoredPosition = HeadlinePlace;
    }

    public void display(bool isSuccess)
    {
        if (!isSuccess && IsSurvival) Remark.Text = nameWave(SurvivalRemark, WavesDone + 1);
        BonusAwards.SceneObject.Active = isSuccess;
        var isEndOfCampaign = SceneManager.Instance.IsFirstCompletionOfGame;
        CreditsButton.SceneObject.Active = isEndOfCampaign;
        ExitButton.SceneObject.Active = RestartButton.SceneObject.Active = !isEndOfCampaign;

        Panel.Active = true;
        Panel.Transform.LocalScale = new(1, 0, 1);
        opening = Panel.Transform.scaleTo(1, TransitionTime).inRealTime();
        sequence = displaySequence(isSuccess);
        routine = startRoutine(sequence);
    }

    /// <summary>Shows the end of the counting at once.</summary>
    public void skip()
    {
        if (sequence is null || IsComplete) return;
        routine?.stop();
        while (sequence.MoveNext())
        {
            // Without its waits the sequence does all that it has left.
        }

        opening.complete();
        EnemiesKilled.complete();
        WavesSurvived.complete();
        BonusAwards.complete();
    }

    /// <summary>Wherever he taps, also on buttons that wait for the end of the counting.</summary>
    protected override void onEnabled()
    {
        base.onEnabled();
        Input.FingerTapped += skipAction;
    }

    protected override void onDisabled()
    {
        base.onDisabled();
        Input.FingerTapped -= skipAction;
    }

    protected override void onFrame()
    {
        canSkip = sequence is not null;
        if (Input.wasPressed(Key.Space) || Input.wasPressed(Key.Escape)) skip();
    }

    private static string nameWave(string remark, int wave) => string.Format(null, remark, wave);

    private void showHeadline(string headline, string remark, Audio? audio)
    {
        SceneObject.Active = true;
        Panel.Active = false;
        (Headline.Text, Remark.Text) = (headline, remark);
        var sound = audio?.playRandom(SceneObject);
        InGameMusicManager.IfPresent?.onBattleEnd(sound?.LengthInSeconds ?? 0);
    }

    private IEnumerator<Wait?> displaySequence(bool isSuccess)
    {
        yield return Wait.realSeconds(TransitionTime + 0.5f);

        var countTime = EnemiesKilled.display(FadeInTime);
        TotalScore.increaseScoreBy(scoreForKills, countTime, FadeInTime);
        yield return Wait.realSeconds(countTime + FadeInTime);

        countTime = WavesSurvived.display(FadeInTime);
        TotalScore.increaseScoreBy(scoreForWaves, countTime, FadeInTime);
        yield return Wait.realSeconds(countTime + 1);

        if (isSuccess)
        {
            foreach (var wait in BonusAwards.applyAwards(TotalScore)) yield return wait;
        }

        TotalScore.complete();
        TotalScore.informIfNewTopScore(isSuccess);
        DeviceManager.IfPresent?.startLowPowerMode();
        ExitButton.enableInteraction();
        RestartButton.enableInteraction();
        CreditsButton.enableInteraction();
        IsComplete = true;
    }
}
