using Redoubt.Engine;

namespace Redoubt;

/// <summary>Music that follows the fight: calm until the first wave, then the battle's, and the boss's while it lives.</summary>
public sealed class InGameMusicManager : MusicManager
{
    private const float EndFadeTime = 0.4f;

    /// <summary>Real seconds from the boss's arrival.</summary>
    private const float DelayBeforeBossMusic = 1;

    public AudioClipList introMusic = new();
    public AudioClipList mainGameplayMusic = new();
    public AudioClipList bossMusic = new();

    /// <summary>While the results are shown, and on into the menus that name the same.</summary>
    public AudioClipList resultMusic = new();

    [InjectManager(Required = false)] private SceneManager? sceneManager;
    [InjectManager(Required = false)] private EnemyWaveSpawnManager? enemyWaveSpawnManager;
    [InjectManager(Required = false)] private EnemyBossEventBroker? enemyBossEventBroker;
    [InjectManager(Required = false)] private DifficultyManager? difficultyManager;

    private Routine? waitingForBossMusic;

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        // Not behind the loading screen.
        sceneManager?.OnLevelStartCallback += () => play(introMusic);
        enemyWaveSpawnManager?.registerOnFirstWaveStartCallbacks(() => play(mainGameplayMusic));
        if (enemyBossEventBroker is null || difficultyManager?.MissionMode == MissionMode.Survival) return;
        enemyBossEventBroker.OnBossSpawnedCallback += onBossSpawned;
        enemyBossEventBroker.OnBossDeadCallback += onBossDead;
    }

    /// <summary>The battle's music makes room for the sound of victory or defeat.</summary>
    public void onBattleEnd(float secondsOfSound)
    {
        stopRoutine(waitingForBossMusic);
        GlobalMusicManager.Instance.fadeOut(EndFadeTime);
        startRoutine(playResultMusic(secondsOfSound));
    }

    private void onBossSpawned()
    {
        stopRoutine(waitingForBossMusic);
        waitingForBossMusic = startRoutine(playBossMusic());
    }

    private void onBossDead()
    {
        stopRoutine(waitingForBossMusic);
        play(mainGameplayMusic, startWithFirstClip: true);
    }

    private IEnumerator<Wait?> playResultMusic(float delay)
    {
        yield return Yielders.getWaitRealTime(delay);
        play(resultMusic, startWithFirstClip: true);
    }

    private IEnumerator<Wait?> playBossMusic()
    {
        yield return Yielders.getWaitRealTime(DelayBeforeBossMusic);
        play(bossMusic, startWithFirstClip: true);
    }
}
