/*
 * Checks when sounds may start, which source they use, and how they pause, fade and end. An owner
 * object with an enemy audio controller and a separate AudioManager are set up for the tests, and
 * time is moved on in frames of chosen length. Much of the timing is measured against one silent
 * clip that lasts a second. Rules objects are shared between Audio instances on purpose, because
 * limits for a class of sounds are counted across them. Master volumes are static on AudioManager
 * and so outlive a single manager.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Tests.Presentation;

public sealed class SoundTests : GameTest
{
    /// <summary>
    /// One second of silence: as many samples as the sample rate.
    /// </summary>
    private static readonly AudioClip second = AudioClip.fromSamples("second", new float[AudioClip.SampleRate]);

    private readonly SceneObject owner;
    private readonly EnemyAudioSourceController controller;
    private readonly AudioManager manager;

    public SoundTests()
    {
        owner = new SceneObject("Owner");
        controller = owner.add<EnemyAudioSourceController>();
        manager = new SceneObject("Sound").add<AudioManager>();
        runFrames(1);
    }

    /// <summary>
    /// Collected anew on each read, because the controller adds sources to the owner as it needs
    /// them.
    /// </summary>
    private IEnumerable<AudioSource> Sources
    {
        get
        {
            var sources = new List<AudioSource>();
            owner.getComponents(sources);
            return sources;
        }
    }

    [Fact]
    public void aSoundWaitsForItsOwnWindowBeforeItCountsForItsClass()
    {
        var rules = new GlobalAudioPlaybackRules(AudioClass.EnemyDeath) { MaxNumberStartPerFrame = 2 };
        var repeated = create(rules);
        repeated.suppressLocalPlaybackBeforeSeconds = 0.5f;
        Assert.NotNull(repeated.playRandom(owner));
        // Refused by its own window of 0.5 seconds. The refusal must not use up the class's limit
        // of 2 per frame, so the next Audio still starts and only the one after it is turned down.
        Assert.Null(repeated.playRandom(owner));
        Assert.NotNull(create(rules).playRandom(owner));
        Assert.Null(create(rules).playRandom(owner));
        runFrames(1);
        Assert.NotNull(create(rules).playRandom(owner));
        // The new frame has cleared the class's count, but the sound's own window is still open.
        // It closes after the half second that follows.
        Assert.Null(repeated.playRandom(owner));
        runFrames(2, 0.25f);
        Assert.NotNull(repeated.playRandom(owner));
    }

    [Fact]
    public void whoeverLeavesTheAirIsHeardToTheEnd()
    {
        new SceneObject("Pool").add<ResourceManager>();
        var air = new SceneObject("Air");
        air.add<SphereCollider>(sphere => (sphere.IsTrigger, sphere.Radius) = (true, 5));
        air.add<ResourceRecycler>();
        owner.add<SphereCollider>(sphere => sphere.IsTrigger = true);
        owner.add<DelayResourceRecyclingUntilAudioComplete>();
        runFrames(2);
        controller.playClipOnce(second);
        // At 20 the owner is far outside the recycler's radius of 5. The one-second clip still
        // holds it at 0.8 seconds, and by 1.3 seconds it is gone.
        owner.Transform.Position = new(20, 0, 0);
        runFrames(8, 0.1f);
        Assert.True(owner.exists());
        runFrames(5, 0.1f);
        Assert.False(owner.exists());
    }

    [Fact]
    public void aClassStaysSilentUntilItsWindowIsOver()
    {
        var rules = new GlobalAudioPlaybackRules(AudioClass.TeleportArrival)
        {
            MaxNumberStartPerFrame = 1,
            SuppressPlaybackBeforeSeconds = 0.25f,
            SuppressUntilComplete = true,
        };
        Assert.NotNull(create(rules).playRandom(owner));
        // At 0.75 seconds the window of 0.25 is long over, but SuppressUntilComplete keeps the
        // class silent while the clip runs. One more frame reaches its end at 1 second.
        runFrames(3, 0.25f);
        Assert.Null(create(rules).playRandom(owner));
        runFrames(1, 0.25f);
        Assert.NotNull(create(rules).playRandom(owner));
    }

    [Fact]
    public void theAlarmOfLowHealthTriesAgainWhenItWasHeldBack()
    {
        var rules = new GlobalAudioPlaybackRules(AudioClass.TeleportArrival) { SuppressPlaybackBeforeSeconds = 0.25f };
        var alarm = new HealthLevelLinkedAudio
        {
            audioClipList = second,
            audioPlayBackChannel = AudioChannel.Enemy,
            globalAudioPlaybackRules = rules,
        };
        // This start opens the class's window, so the alarm's first attempt is turned down. The
        // alarm must not take itself for playing then, or the next health change would not try
        // again.
        create(rules).playRandom(owner);
        alarm.onHealthChange(owner, 0.2f);
        Assert.False(alarm.IsPlaying);
        runFrames(2, 0.25f);
        alarm.onHealthChange(owner, 0.1f);
        // Two seconds are twice the clip's length, so the alarm is heard only because it loops.
        // The rise to 0.3 ends it.
        runFrames(8, 0.25f);
        Assert.True(alarm.IsPlaying && Sources.Any(source => source.IsPlaying && source.Loop));
        alarm.onHealthChange(owner, 0.3f);
        Assert.DoesNotContain(Sources, source => source.IsPlaying);
    }

    [Fact]
    public void aListIsWalkedInACircleAndEachStartNamesItsSource()
    {
        AudioClip[] clips = [AudioClip.fromSamples("a", new float[9600]), AudioClip.fromSamples("b", new float[9600])];
        var audio = new Audio { audioClipList = clips, audioPlayBackChannel = AudioChannel.Enemy };
        Assert.Same(clips[1], audio.audioClipList.getNextClipInSequence(clips[0]));
        Assert.Same(clips[0], audio.audioClipList.getNextClipInSequence(clips[1]));
        Assert.False(controller.IsAnyClipPlaying);
        // The second argument picks the clip by its index, here the later of the two.
        var started = audio.play(owner, 1)!.Value;
        Assert.True(controller.IsAnyClipPlaying && started.AudioSourceUsed.Clip == clips[1] && started.AudioSourceUsed.IsPlaying);
        runFrames(2, 0.25f);
        Assert.False(controller.IsAnyClipPlaying);
    }

    [Fact]
    public void aPlayerOfItsOwnIsOutOfThePausesReach()
    {
        var player = new SceneObject("Player").add<AudioClipPlayer>(p => (p.audioClip, p.loop) = (second, true));
        // The player starts without a call, and neither pause stops it because it does not go
        // through the controllers.
        runFrames(2, 0.25f);
        manager.pauseSfx();
        manager.pauseUI();
        var source = player.getComponent<AudioSource>()!;
        Assert.Equal((true, 0.2f), (source.IsPlaying, source.Volume));
    }

    [Fact]
    public void aSourceIsUsedAgainOnlyWhenItIsFree()
    {
        controller.playClipOnce(second);
        // The delayed clip needs a source of its own, since the first is busy.
        controller.playClipOnce(second, delay: 0.5f);
        Assert.Equal(2, Sources.Count());
        controller.pauseClip(second);
        // Two seconds cover the delay of 0.5 and the clip's full second, so that source is free
        // again. The paused one does not count as free, and the third play takes the other without
        // adding a source.
        runFrames(8, 0.25f);
        controller.playClipOnce(second);
        Assert.Equal((2, 1), (Sources.Count(), Sources.Count(source => source.IsPaused)));
    }

    [Fact]
    public void aNewSoundIsNotFadedOutWithTheOldOne()
    {
        controller.playClipOnce(second);
        runFrames(3, 0.25f);
        controller.fadeAllOutAudioSources(1);
        // The old clip ends at 1 second, in the middle of a fade that would last until 1.75. The
        // loop started on the same source at 1.25 runs past that point and must keep its full
        // volume.
        runFrames(2, 0.25f);
        controller.playClipAndLoop(second);
        runFrames(4, 0.25f);
        var source = Assert.Single(Sources);
        Assert.Equal((true, 1f), (source.IsPlaying, source.Volume));

        // With the time scale at 0 the fade still finishes, so it has to run on unscaled time.
        Time.TimeScale = 0;
        controller.fadeAllOutAudioSources(0.5f);
        runFrames(3, 0.25f);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void theGamesPauseHoldsTheBattleButNotTheInterface()
    {
        var button = new SceneObject("Button").add<UiAudioSourceController>();
        controller.playClipAndLoop(second);
        button.playClipAndLoop(second);
        manager.pauseSfx();
        Assert.True(Sources.Single().IsPaused && button.getComponent<AudioSource>()!.IsPlaying);
        manager.unpauseSfx();
        Assert.True(Sources.Single().IsPlaying);
        manager.pauseUI();
        Assert.True(Sources.Single().IsPlaying && button.getComponent<AudioSource>()!.IsPaused);
    }

    [Fact]
    public void volumesEndInSilenceNotInInfinity()
    {
        // The logarithm of 0 is minus infinity, so silence is held at -80 dB, and converting back
        // must give exactly 0. Half volume is 20 times log10 of 0.5, about -6.02 dB.
        AudioManager.MusicMasterVolume = AudioManager.convertSliderValueToDb(0);
        AudioManager.VoiceMasterVolume = AudioManager.convertSliderValueToDb(0.5f);
        var saved = AudioManager.getCurrentAudioSettings();
        Assert.Equal((-80, 0), (saved.MusicVolume, saved.SoundEffectsVolume));
        Assert.Equal(-6.02f, saved.VoiceVolume, 0.01f);
        Assert.Equal(0, AudioManager.convertDbToSliderValue(saved.MusicVolume));

        AudioManager.applyAudioSettings(null);
        Assert.Equal(0, AudioManager.MusicMasterVolume);
        PersistenceManager.save(saved);
        // A newly started manager takes up the saved settings. Settings with another version
        // number are passed over in favour of the defaults.
        new SceneObject("Next scene").add<AudioManager>();
        runFrames(1);
        Assert.Equal(-80, AudioManager.MusicMasterVolume);
        AudioManager.applyAudioSettings(saved with { SettingVersion = 2 });
        Assert.Equal(0, AudioManager.MusicMasterVolume);
    }

    [Fact]
    public void aSoundEndsItsEffectAndSoDoesSilence()
    {
        var effect = owner.add<AudioEffect>(e => e.audio = create(new(AudioClass.TeleportArrival) { SuppressUntilComplete = true }));
        effect.OnCompleteCallback.add(_ => Events.Add("done"));
        effect.apply(owner);
        runFrames(4, 0.2f);
        Assert.Equal("", takeEvents());
        // The rules are taken away at 0.8 seconds, while the clip is still sounding. Its end at 1
        // second must be noticed all the same.
        effect.audio!.globalAudioPlaybackRules = null;
        runFrames(2, 0.25f);
        Assert.Equal("done", takeEvents());
        // With nothing to play the effect completes inside apply, without a frame passing.
        effect.audio.audioClipList = null;
        effect.apply(owner);
        Assert.Equal("done", takeEvents());
    }

    [Fact]
    public void theListenerRisesWithTheView()
    {
        new SceneObject("Level").add<SceneManager>();
        var forward = Vector3.Normalize(new(0, -1, 1));
        // Looking down at 45 degrees from a height of 20, the view meets the ground at z = 20. The
        // listener stands above that point, at height 3 for a last argument of 0 and 8 for 1.
        // Looking upwards meets no ground, so the camera's own position is returned.
        Assert.Equal(new Vector3(0, 3, 20), manager.getCameraAudioProxyPosition(new(0, 20, 0), forward, 0), near);
        Assert.Equal(new Vector3(0, 8, 20), manager.getCameraAudioProxyPosition(new(0, 20, 0), forward, 1), near);
        Assert.Equal(new Vector3(0, 20, 0), manager.getCameraAudioProxyPosition(new(0, 20, 0), -forward, 1));

        static bool near(Vector3 a, Vector3 b) => Vector3.Distance(a, b) < 0.001f;
    }

    private static Audio create(GlobalAudioPlaybackRules rules) => new()
    {
        audioClipList = second,
        audioPlayBackChannel = AudioChannel.Enemy,
        globalAudioPlaybackRules = rules,
    };
}
