/*
 * Tests which music plays as waves, bosses and the end of a battle come and go. InGameMusicManager
 * picks the music for the situation and GlobalMusicManager plays it; the tests drive the first
 * through wave and boss events and read the second through Current and Playing. Pieces last 4 s,
 * so running a little longer than that shows what follows a piece.
 */
using Redoubt.Engine;
using Redoubt.Tests.Waves;

namespace Redoubt.Tests.Presentation;

public sealed class MusicTests : WaveTest
{
    private const float PieceLength = 4;

    private readonly AudioClip calm = makePiece("calm");
    private readonly AudioClip[] battle = [makePiece("first"), makePiece("second")];
    private readonly AudioClip boss = makePiece("boss");

    public MusicTests() => new SceneObject("Music").add<InGameMusicManager>(music =>
        (music.introMusic, music.mainGameplayMusic, music.bossMusic) = (calm, battle, boss));

    private static InGameMusicManager Music => InGameMusicManager.Instance;

    /// <summary>
    /// Null when there is no player yet.
    /// </summary>
    private static AudioClip? Current => GlobalMusicManager.IfPresent?.LastPlayedAudioClip;

    /// <summary>
    /// Two sources play during a cross-fade, so Single in the tests also proves that the old piece
    /// has stopped.
    /// </summary>
    private static List<AudioSource> Playing
    {
        get
        {
            var sources = new List<AudioSource>();
            GlobalMusicManager.Instance.SceneObject.getComponents(sources);
            return sources.FindAll(source => source.IsPlaying);
        }
    }

    [Fact]
    public void musicFollowsTheFight()
    {
        addSpawner(wave(1));
        startLevel();
        Assert.Equal((calm, 1), (Current, Playing.Single().Volume));

        Waves.spawnNextWave();
        Assert.Contains(Current, battle);
        runSeconds(0.5f);
        // Half way through a cross-fade of about a second, the old and the new piece are equally
        // loud.
        Assert.All(Playing, source => Assert.InRange(source.Volume, 0.4f, 0.6f));
        runSeconds(0.6f);
        Assert.Equal((Current, 1), (Playing.Single().Clip, Playing.Single().Volume));

        Bosses.onBossSpawned();
        Assert.Contains(Current, battle);
        // The boss music starts only about a second after the boss has appeared.
        runSeconds(1.1f);
        Assert.Same(boss, Current);
        // Two lengths later the boss piece is still on, so it repeats until the boss is dead.
        runSeconds(PieceLength * 2);
        Assert.Same(boss, Playing.Single().Clip);
        Bosses.onBossDead();
        Assert.Same(battle[0], Current);
    }

    [Fact]
    public void theLastThreeWavesHaveMusicOfTheirOwn()
    {
        var end = makePiece("end");
        Music.lastWavesMusic = new() { Clips = [end, battle[0]] };
        addSpawner(wave(1), wave(1), wave(1), wave(1));
        startLevel();
        Waves.spawnNextWave();
        Assert.Contains(Current, battle);
        // It may begin with a piece that both have: that one plays on, and the end follows.
        GlobalMusicManager.Instance.play(battle[0], startWithFirstClip: true, 0);
        // The second of four waves is the first of the last three, so the list changes here.
        Waves.spawnNextWave();
        Assert.Same(battle[0], Current);
        runSeconds(PieceLength + 0.1f);
        Assert.Same(end, Current);

        Bosses.onBossSpawned();
        runSeconds(1.1f);
        // A new wave mustn't push out the boss music. Once the boss is dead, the music of the last
        // waves returns.
        Waves.spawnNextWave();
        Assert.Same(boss, Current);
        Bosses.onBossDead();
        Assert.Same(end, Current);
    }

    [Fact]
    public void nothingBringsTheMusicBackOnceItFellSilent()
    {
        addSpawner(wave(1), wave(1));
        startLevel();
        Waves.spawnNextWave();
        // From here on, neither a wave nor a boss nor its death may start anything.
        Music.fallSilent(0.1f);
        Waves.spawnNextWave();
        Bosses.onBossSpawned();
        runSeconds(1.2f);
        Bosses.onBossDead();
        Assert.Empty(Playing);
    }

    [Fact]
    public void theMusicOfABossThatDiesAtOnceNeverStarts()
    {
        startLevel();
        Bosses.onBossSpawned();
        // Short of the delay before the boss music. The further second goes past it, so a start
        // that wasn't called off would show.
        runSeconds(0.5f);
        Bosses.onBossDead();
        runSeconds(1);
        Assert.Same(battle[0], Current);
    }

    [Fact]
    public void aListGoesRoundEvenInAPauseAndIsNotInterruptedByItself()
    {
        GlobalMusicManager.Instance.play(battle, startWithFirstClip: true, 1);
        // Stopped game time mustn't stop the change from one piece to the next.
        Time.TimeScale = 0;
        runSeconds(PieceLength + 0.1f);
        Assert.Same(battle[1], Current);
        // Asking for the list that is already playing changes nothing, even though the first clip
        // is asked for.
        GlobalMusicManager.Instance.play(battle, startWithFirstClip: true, 1);
        Assert.Same(battle[1], Current);
        runSeconds(PieceLength);
        Assert.Same(battle[0], Current);
    }

    [Fact]
    public void piecesOfAListFollowEachOtherAtFullVolume()
    {
        GlobalMusicManager.Instance.play(battle, startWithFirstClip: true, 1);
        runSeconds(PieceLength + 0.1f);
        // Just 0.1 s after the change the next piece is alone and at full volume: pieces within a
        // list aren't cross-faded.
        Assert.Equal((battle[1], 1), (Playing.Single().Clip, Playing.Single().Volume));
    }

    [Fact]
    public void theMusicWaitsUntilTheSoundOfTheResultIsOver()
    {
        Music.resultMusic = calm;
        startLevel();
        Waves.spawnNextWave();
        // The argument is the wait in seconds: silence after 1 s, the result music by 2.1 s.
        Music.onBattleEnd(2);
        runSeconds(1);
        Assert.Empty(Playing);
        runSeconds(1.1f);
        Assert.Same(calm, Playing.Single().Clip);
    }

    /// <summary>
    /// The samples are all zero, as only the length of a piece matters to the tests.
    /// </summary>
    private static AudioClip makePiece(string name) => AudioClip.fromSamples(name, new float[(int)(AudioClip.SampleRate * PieceLength)]);
}
