/*
 * Checks the mixer by mixing blocks of samples and reading the numbers. Voices from createVoice
 * play made-up clips on the shared field mixer, which xUnit builds anew for each test, and mixLeft
 * moves time on and returns the left channel. Constant clips show a gain directly in any sample,
 * while sines serve for pitch, filtering and loudness. Time moves only through mix and advance, so
 * delays and positions can be worked out beforehand.
 */
namespace Redoubt.Engine.Tests;

public class AudioMixerTests
{
    private const int Rate = AudioClip.SampleRate;
    private readonly AudioMixer mixer = new() { WaitsForClips = true };

    [Fact]
    public void aScheduledVoiceCountsAsPlayingAndStartsOnItsFrame()
    {
        var voice = createVoice(constant(0.5f, 4800));
        voice.play(0.05f);
        Assert.True(voice.IsPlaying);
        Assert.Equal(0, voice.Position);

        var left = mixLeft(9600);

        // 0.05 seconds are 2400 frames at 48000 a second. The clip's 4800 frames follow, so the
        // last one heard is 7199.
        Assert.Equal(2400, Array.FindIndex(left, value => value != 0));
        Assert.Equal(2400 + 4800 - 1, Array.FindLastIndex(left, value => value != 0));
        Assert.Equal(0.5f, left[4000], 3);
        Assert.False(voice.IsPlaying);
        Assert.Equal(0, voice.Position);

        voice.play(0.05f);
        Assert.True(voice.IsPlaying);
        // No time has passed before this pause, so the whole delay is still due after resume; the
        // 9600 frames mixed in between don't count.
        voice.pause();
        mixLeft(9600);
        voice.resume();
        Assert.Equal(2400, Array.FindIndex(mixLeft(9600), value => value != 0));
    }

    [Fact]
    public void withoutListenersTimePassesAllTheSame()
    {
        var once = createVoice(constant(0.5f, Rate));
        var looped = createVoice(constant(0.5f, Rate));
        looped.Loop = true;
        once.play(0.5f);
        looped.play();

        mixer.advance(1.25);
        // After 1.25 seconds the voice delayed by 0.5 has played 0.75, and the loop of one second
        // has come round to 0.25. The delayed one ends at 1.5, before the next check at 1.75.
        Assert.Equal(0.75f, once.Position, 3);
        Assert.Equal(0.25f, looped.Position, 3);
        mixer.advance(0.5);
        Assert.False(once.IsPlaying);
        Assert.True(looped.IsPlaying);
        Assert.Equal(1.75, mixer.Time, 4);
    }

    [Fact]
    public void crowdsOfOneSoundAreThinnedOutUnlessOneIsLouder()
    {
        mixer.Master.SmallestGap = 0.05f;
        var clip = constant(0.1f, 4800);
        AudioVoice[] voices = [createVoice(clip), createVoice(clip), createVoice(clip), createVoice(clip)];
        voices[2].Volume = 2;
        voices[0].play();
        voices[1].play(0.01f);
        voices[2].play(0.02f);
        voices[3].play(0.09f);

        var left = mixLeft(4800);

        // The gap is 2400 frames. The second voice, due at 480, is too close to the first and
        // stays silent: 0.1. The third, due at 960, is close too but twice as loud, so it joins:
        // 0.1 + 0.2 = 0.3. The fourth, at 4320, is far enough from both: 0.4.
        Assert.Equal(0.1f, left[800], 3);
        Assert.Equal(0.3f, left[1500], 3);
        Assert.Equal(0.4f, left[4700], 3);
        Assert.All(voices[..1], voice => Assert.False(voice.IsPlaying));
        // A voice thinned out is silent but keeps running, here until frame 5280, so it still
        // counts as playing.
        Assert.True(voices[1].IsPlaying);
    }

    [Fact]
    public void ofManyAtOnceOnlyTheLouderAreHeard()
    {
        mixer.Master.MostAtOnce = 2;
        foreach (var volume in (float[])[0.2f, 0.2f, 0.2f, 1])
        {
            var voice = createVoice(constant(0.1f, 4800));
            voice.Volume = volume;
            voice.play();
        }
        // 0.14 is 0.1 × (0.2 + 0.2 + 1): two quiet voices and the loud one sound, while the third
        // quiet one is held back. All four together would give 0.16.
        Assert.Equal(0.14f, mixLeft(2048)[^1], 3);
    }

    [Fact]
    public void aGroupStepsBackForTheBlowsOfAnother()
    {
        var crowd = mixer.addGroup("crowd");
        var blasts = mixer.addGroup("blasts");
        // A level of 0 leaves a group unheld, so that only stepBack changes the crowd's loudness
        // here.
        mixer.holdLevel(crowd, 0);
        mixer.holdLevel(blasts, 0);
        mixer.stepBack(crowd, blasts, 6.0206f);
        var voice = createVoice(constant(0.1f, Rate * 4));
        voice.Group = crowd;
        voice.play();
        Assert.Equal(0.1f, mixLeft(Rate / 2)[^1], 3);
        var blast = createVoice(sine(200, Rate / 2));
        blast.Group = blasts;
        blast.play();
        // 6.0206 decibels are a factor of 2, hence 0.05. The blast's waves average out to about
        // nothing, which leaves the crowd's constant; the first quarter of a second is skipped to
        // let the level settle.
        Assert.Equal(0.05f, mixLeft(Rate / 2 - 256).Skip(Rate / 4).Average(), 2);
        // The blast is over and the level has returned. The crowd's clip of four seconds just
        // outlasts this block.
        Assert.Equal(0.1f, mixLeft(Rate * 3)[^1], 3);
    }

    [Fact]
    public void aPauseKeepsTheRemainingDelayAndThePosition()
    {
        var voice = createVoice(constant(0.5f, Rate));
        voice.play(1);
        mixer.advance(0.75);
        voice.pause();
        Assert.False(voice.IsPlaying);
        mixer.advance(5);
        voice.resume();
        Assert.True(voice.IsPlaying);
        mixer.advance(0.5);
        // 0.25 seconds of delay were left at the pause. Of the 0.5 after resume they take the
        // first half, and the sound plays for the other.
        Assert.Equal(0.25f, voice.Position, 3);

        voice.pause();
        mixer.advance(5);
        Assert.Equal(0.25f, voice.Position, 3);
        Assert.True(voice.IsPaused);
        voice.stop();
        // stop also ends the pause, so there is nothing left to resume.
        voice.resume();
        Assert.False(voice.IsPlaying);
        Assert.Equal(0, voice.Position);
    }

    [Fact]
    public void startingAnewOrChangingTheClipReplacesWhatPlayed()
    {
        var voice = createVoice(constant(0.25f, Rate));
        voice.play();
        mixLeft(4096);
        voice.play();
        Assert.Equal(0, voice.Position);
        var left = mixLeft(4096);
        // 0.25 and not 0.5: the earlier run has gone instead of sounding on beneath the new one. A
        // late sample is read so that a short fade at the change doesn't matter.
        Assert.Equal(0.25f, left[4000], 3);

        voice.Clip = constant(0.1f, Rate);
        Assert.False(voice.IsPlaying);
        Assert.Equal(0, mixLeft(4096)[4000]);
    }

    [Fact]
    public void noStepOfALoopsStartOrStopVolumePauseOrPanClicks()
    {
        var voice = createVoice(constant(0.5f, Rate));
        voice.Loop = true;
        Action[] steps =
        [
            () => voice.play(), () => voice.Volume = 0.1f, () => voice.Volume = 1, () => voice.Pan = 1, () => voice.Pan = -0.5f, voice.pause,
            voice.resume, () => mixer.getGroup("Master").Volume = -20, () => voice.Position = 0.5f, voice.stop,
        ];
        // Kept from one step to the next, so that the seam between two blocks is checked like any
        // other pair of samples.
        var last = 0f;
        foreach (var step in steps)
        {
            step();
            foreach (var value in mixLeft(1024))
            {
                // Without a ramp, the start of this clip alone would jump by 0.5.
                Assert.InRange(Math.Abs(value - last), 0, 0.01f);
                last = value;
            }
        }
        Assert.Equal(0, last);
    }

    [Fact]
    public void groupVolumesAddUpAndEndAtSilence()
    {
        var effects = mixer.addGroup("effects");
        var turrets = mixer.addGroup("turrets", effects);
        var voice = createVoice(constant(0.5f, Rate));
        voice.Group = turrets;
        voice.play();
        mixer.getGroup("effects").Volume = -6.0206f;
        mixer.getGroup("turrets").Volume = -6.0206f;
        // Each −6.0206 decibels halve the sound, and the parent's count for the child: 0.5 × 0.5 ×
        // 0.5 = 0.125.
        Assert.Equal(0.125f, mixLeft(2048)[^1], 3);

        // Lower values and NaN end at −80, and −80 itself means true silence, not a factor of
        // 0.0001.
        foreach (var silent in (float[])[-80, -200, float.NegativeInfinity, float.NaN])
        {
            mixer.getGroup("effects").Volume = silent;
            Assert.Equal(-80, mixer.getGroup("effects").Volume);
            Assert.Equal(0, mixLeft(2048)[^1]);
        }
        Assert.Throws<ArgumentException>(() => mixer.getGroup("nothing").Volume = 0);
    }

    [Fact]
    public void pitchAndCutOffShapeTheSound()
    {
        var voice = createVoice(sine(1000, Rate));
        voice.Pitch = 2;
        voice.play();
        var octaveUp = mixLeft(Rate / 2 - 512);
        // At double pitch 1000 Hz become 2000, and 23488 frames hold about 979 waves. The clip now
        // lasts only 24000 frames, so the next 1024 run past its end.
        Assert.InRange(countRises(octaveUp), 975, 1000);
        mixLeft(1024);
        Assert.False(voice.IsPlaying);

        voice.Pitch = 1;
        voice.CutOff = 250;
        voice.play();
        // 1000 Hz lie two octaves above the cut-off, where 12 decibels an octave leave about 0.5 /
        // 16 = 0.03. The first half is skipped until the filter has settled.
        Assert.InRange(mixLeft(8192).Skip(4096).Max(), 0.02f, 0.06f);
    }

    [Fact]
    public void manyLoudVoicesStayBelowFullScale()
    {
        var clip = sine(200, Rate);
        for (var i = 0; i < 300; i++)
            createVoice(clip).play();
        // Simply added, the voices would reach 300 × 0.5 = 150. The lower bound makes sure that
        // they are tamed and not silenced.
        Assert.InRange(mixLeft(8192).Max(Math.Abs), 0.5f, 1);
    }

    [Fact]
    public void aHeldGroupGetsLittleLouderInACrowdAndLeavesItsFreeChildAlone()
    {
        var battle = mixer.addGroup("battle");
        var buttons = mixer.addGroup("buttons", battle);
        mixer.holdLevel(battle, -20);
        mixer.holdLevel(buttons, 0);
        // Gives the peak of the second second, when the held level has settled. The clips last
        // exactly as long as the block, so no voice reaches into the next measurement.
        float measure(AudioGroup group, int count)
        {
            var clip = sine(200, Rate * 2);
            for (var i = 0; i < count; i++)
            {
                var voice = createVoice(clip);
                voice.Volume = 0.1f;
                voice.Group = group;
                voice.play();
            }
            return mixLeft(Rate * 2)[Rate..].Max(Math.Abs);
        }

        var one = measure(battle, 1);
        var eight = measure(battle, 8);

        // Eight equal waves in step would be eight times as loud if the group weren't held.
        Assert.InRange(eight / one, 1.3f, 4);
        Assert.Equal(8 * one, measure(buttons, 8), 2);
        // To the player, half is half however much goes on.
        battle.Volume = -6.0206f;
        // The volume has to act after the level is held; acting before, it would partly be made up
        // for.
        Assert.Equal(eight / 2, measure(battle, 8), 2);
    }

    [Fact]
    public void mixingAllocatesNothing()
    {
        var clip = sine(200, 2000);
        AudioVoice[] voices = [.. Enumerable.Range(0, 60).Select(_ => createVoice(clip))];
        var output = new float[2048];
        void playAll()
        {
            foreach (var voice in voices)
                voice.play();
            mixer.mix(output);
        }
        // Fifty rounds first, so that what is set up once isn't counted. A block of 1024 frames is
        // shorter than the clip's 2000, so each further round restarts voices that still sound.
        for (var i = 0; i < 50; i++)
            playAll();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 50; i++)
            playAll();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private static AudioClip constant(float value, int frames) =>
        AudioClip.fromSamples("constant", Enumerable.Repeat(value, frames).ToArray());

    private static AudioClip sine(float frequency, int frames) => AudioClip.fromSamples(
        "sine", Enumerable.Range(0, frames).Select(i => 0.5f * MathF.Sin(i * MathF.Tau * frequency / Rate)).ToArray());

    /// <summary>
    /// A wave crosses zero upwards once, so the count divided by the seconds is the frequency.
    /// </summary>
    private static int countRises(float[] samples)
    {
        var count = 0;
        for (var i = 1; i < samples.Length; i++)
            if (samples[i - 1] < 0 && samples[i] >= 0)
                count++;
        return count;
    }

    private AudioVoice createVoice(AudioClip clip) => new(mixer) { Clip = clip };

    private float[] mixLeft(int frames)
    {
        var output = new float[frames * 2];
        mixer.mix(output);
        // Left and right alternate in the output, so the even places are the left channel.
        return output.Where((_, i) => i % 2 == 0).ToArray();
    }

    [Fact]
    public void aVoiceAtAnInvalidPlaceDoesNotSilenceTheOthers()
    {
        var lost = createVoice(constant(0.1f, 4800));
        (lost.Volume, lost.Pan, lost.Pitch, lost.CutOff) = (float.NaN, float.NaN, float.NaN, float.NaN);
        lost.play();
        mixLeft(4800);
        // Starts only after a block with the invalid voice, so that a NaN left behind in the
        // mixer's state would show too.
        createVoice(constant(0.5f, 4800)).play();
        Assert.Equal(0.5f, mixLeft(2048)[^1], 3);
    }
}
