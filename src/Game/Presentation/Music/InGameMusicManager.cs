using Redoubt.Engine;

namespace Redoubt;

/// <summary>Music that follows the fight: calm until the first wave, then the battle's, and the boss's while it lives.</summary>
public sealed class InGameMusicManager : MusicManager
{
    private const float EndFadeTime = 0.4f;

    /// <summary>So many waves have the music of the end.</summary>
    private const int LastWaves = 3;

    /// <summary>Real seconds from the boss's arrival.</summary>
    private const float DelayBeforeBossMusic = 1;

    public AudioClipList introMusic = new();
    public AudioClipList mainGameplayMusic = new();
    public AudioClipList bossMusic = new();

    /// <summary>For the last waves; without it the battle's goes on.</summary>
    public AudioClipList lastWavesMusic = new();

    /// <summary>While the results are shown, and on into the menus that name the same.</summary>
    public AudioClipList resultMusic = new();

    private Routine? waitingForBossMusic;
    private bool isBossHere;
    private bool isOver;

    private AudioClipList BattleMusic =>
        lastWavesMusic.Count > 0 && EnemyWaveSpawnManager.IfPresent is { } waves && waves.CurrentWaveNumber > waves.TotalWaveCount - LastWaves
            ? lastWavesMusic
            : mainGameplayMusic;

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        // Not behind the loading screen.
        SceneManager.IfPresent?.OnLevelStartCallback.add(() => play(introMusic));
        EnemyWaveSpawnManager.IfPresent?.OnWaveNumberChangeCallback.add(onWaveNumberChange);
        if (EnemyBossEventBroker.IfPresent is not { } bosses || DifficultyManager.IfPresent?.MissionMode == MissionMode.Survival) return;
        bosses.OnBossSpawnedCallback.add(onBossSpawned);
        bosses.OnBossDeadCallback.add(onBossDead);
    }

    /// <summary>The battle's music makes room for the sound of victory or defeat.</summary>
    public void onBattleEnd(float secondsOfSound)
    {
        fallSilent(EndFadeTime);
        startRoutine(playResultMusic(secondsOfSound));
    }

    /// <summary>Whatever still happens in the battle, its music doesn't come back.</summary>
    public void fallSilent(float fadeTime)
    {
        isOver = true;
        stopRoutine(waitingForBossMusic);
        GlobalMusicManager.Instance.fadeOut(fadeTime);
    }

    private void onWaveNumberChange(int waveNumber)
    {
        if (isBossHere || isOver) return;
        var music = BattleMusic;
        play(music, startWithFirstClip: music == lastWavesMusic);
    }

    private void onBossSpawned()
    {
        if (isOver) return;
        isBossHere = true;
        stopRoutine(waitingForBossMusic);
        waitingForBossMusic = startRoutine(playBossMusic());
    }

    private void onBossDead()
    {
        isBossHere = false;
        stopRoutine(waitingForBossMusic);
        if (!isOver) play(BattleMusic, startWithFirstClip: true);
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
