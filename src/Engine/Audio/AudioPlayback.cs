/*
 * Turns a clip's 16-bit samples into stereo floats at a voice's speed, volume, pan and cut-off.
 * AudioMixer reuses these objects: start sets one up, then each block goes through mix, or skip
 * where nobody listens, until one of them returns false and the mixer clears it. mix waits out the
 * delay, checks that enough is decoded, glides to the new gains while rendering, and moves the
 * position on, which also reports to the voice.
 */
namespace Redoubt.Engine;

/// <summary>
/// One started clip as the mixing thread sees it. A voice that is stopped or started anew leaves its old playback
/// behind to fade out within a block.
/// </summary>
internal sealed class AudioPlayback
{
    private AudioVoice? voice;
    private AudioClip clip = null!;
    private short[] samples = [];
    private int channels;
    private int length;
    private int playId;
    private long delay;
    /// <summary>
    /// In frames of the clip. The fraction is kept, as any speed but 1 lands between samples.
    /// </summary>
    private double position;
    /// <summary>
    /// Once set, the playback no longer counts as its voice's and stops reporting, so it can't
    /// disturb a new start of the same voice.
    /// </summary>
    private bool isReleased;
    private bool isPaused;
    /// <summary>
    /// The gains reached at the end of the last block, from which the next one glides on.
    /// </summary>
    private float leftGain;
    private float rightGain;
    /// <summary>
    /// Left out of the sound, yet its position moves on, so that the voice ends when it should.
    /// </summary>
    private bool isSilent;
    private float tuning = 1;
    private bool isFresh;
    private bool isFiltered;
    private LowPass leftFilter;
    private LowPass rightFilter;

    public AudioLeveller? Leveller => voice!.Group.Leveller;

    private float Speed => voice!.Pitch * tuning;

    public bool isOf(AudioVoice candidate) => ReferenceEquals(voice, candidate) && !isReleased;

    public bool isRivalOf(AudioVoice candidate, float leastVolume) =>
        !isReleased && !isSilent && voice!.Group == candidate.Group && voice.Volume >= leastVolume;

    public void start(in AudioCommand command, long now, bool isSilent, float tuning)
    {
        voice = command.Voice;
        clip = command.Clip!;
        channels = clip.Channels;
        length = clip.Frames;
        playId = command.PlayId;
        // Frames still to wait: a start at 48100 with the clock at 48000 waits 100, and one in the
        // past begins at once.
        delay = Math.Max(command.StartTime - now, 0);
        position = command.FirstFrame;
        isReleased = false;
        isPaused = false;
        this.isSilent = isSilent;
        this.tuning = tuning;
        // A clip's own start is clean. One that starts in its middle has to fade in, and so has a loop, as it has no start.
        isFresh = command.FirstFrame == 0 && !voice.Loop;
        leftGain = 0;
        rightGain = 0;
        isFiltered = false;
        leftFilter = default;
        rightFilter = default;
        voice.report(playId, command.FirstFrame);
    }

    public void release() => isReleased = true;

    public void pause() => isPaused = true;

    public void resume() => isPaused = false;

    /// <summary>
    /// Lets go of the voice and the samples, so that an idle playback doesn't keep them in memory.
    /// </summary>
    public void clear()
    {
        voice = null;
        clip = null!;
        samples = [];
    }

    /// <summary>Moves on without sound. False when it is over.</summary>
    public bool skip(int frames)
    {
        if (isReleased) return false;
        if (isPaused) return true;
        // Only what is left after the delay moves the clip: with 100 frames to wait, 800 frames at
        // speed 1.5 move it by 1050.
        var waited = (int)Math.Min(delay, frames);
        delay -= waited;
        return move((frames - waited) * (double)Speed);
    }

    /// <summary>Adds its sound to a stereo block. False when it is over.</summary>
    public bool mix(Span<float> block, bool waitsForClip)
    {
        var frames = block.Length / 2;
        // The whole block lies before the start. A pause keeps the remaining delay, and a released
        // playback has nothing to fade.
        if (delay >= frames)
        {
            if (isReleased) return false;
            if (!isPaused)
                delay -= frames;
            return true;
        }
        var fadesOut = isReleased || isPaused;
        // The fade has reached silence: a paused playback stays without moving, a released one
        // goes.
        if (fadesOut && leftGain == 0 && rightGain == 0) return !isReleased;

        var offset = (int)delay;
        double step = Speed;
        // Without its samples the clip stands still, delay included, so it begins late instead of
        // losing its start. A released one is dropped.
        if (!isReady(step * frames, waitsForClip)) return !isReleased;
        delay = 0;
        float left = 0;
        float right = 0;
        if (!fadesOut && !isSilent)
            findGains(out left, out right);
        // Starts at the full gains; gliding up from 0 would blunt the clip's first blow.
        if (isFresh)
        {
            leftGain = left;
            rightGain = right;
            isFresh = false;
        }
        if (leftGain != 0 || rightGain != 0 || left != 0 || right != 0)
            render(block[(offset * 2)..], step, left, right);
        leftGain = left;
        rightGain = right;
        // Also for silent playbacks. A released one has just faded to 0 in this block, so it ends
        // here even if the clip goes on.
        var goesOn = move(step * (frames - offset));
        return goesOn && !isReleased;
    }

    private bool isReady(double needed, bool waits)
    {
        // The cubic in read looks two frames ahead, hence the margin: from position 1000, 256
        // frames need 1259 decoded. Near the end, the whole clip is enough.
        var last = (int)Math.Min(position + needed + 3, length);
        var decoded = clip.Samples;
        if (decoded is null || clip.DecodedFrames < last)
        {
            if (!waits) return false;
            clip.load();
            decoded = clip.Samples;
        }
        samples = decoded!;
        return true;
    }

    private void findGains(out float left, out float right)
    {
        // Leaves out the volume of a group that has a leveller and of those above it, as the
        // leveller applies them itself.
        var volume = voice!.Volume * voice.Group.GainBeforeLeveller;
        var pan = voice.Pan;
        if (channels == 2 || pan == 0)
        {
            // Only the far side gets quieter: a pan of 0.5 gives 0.5 on the left and 1 on the
            // right.
            left = volume * Math.Min(1, 1 - pan);
            right = volume * Math.Min(1, 1 + pan);
            return;
        }
        // Constant power, so that a passing sound keeps its loudness.
        (var sine, var cosine) = MathF.SinCos((pan + 1) * MathF.PI / 4);
        // The root of two makes a centred sound 1 on both sides, in step with the shortcut above;
        // at the far right it gives 0 and about 1.41.
        left = volume * cosine * MathF.Sqrt(2);
        right = volume * sine * MathF.Sqrt(2);
    }

    private void render(Span<float> block, double step, float left, float right)
    {
        var frames = block.Length / 2;
        // The step is added before each sample, so the last frame has exactly the new gain and the
        // next block joins without a jump.
        var leftStep = (left - leftGain) / frames;
        var rightStep = (right - rightGain) / frames;
        var leftNow = leftGain;
        var rightNow = rightGain;
        var isStereo = channels == 2;
        var cutOff = voice!.CutOff;
        // Once filtering it goes on, wide open if need be: leaving it out in mid-sound would click.
        isFiltered |= cutOff < AudioVoice.FullRange;
        var setting = isFiltered ? new LowPass.Setting(cutOff) : default;
        var loops = voice.Loop;
        var at = position;
        for (var i = 0; i < frames; i++)
        {
            var leftSample = read(at, 0, loops);
            var rightSample = isStereo ? read(at, 1, loops) : leftSample;
            if (isFiltered)
            {
                leftSample = leftFilter.filter(leftSample, setting);
                rightSample = isStereo ? rightFilter.filter(rightSample, setting) : leftSample;
            }
            leftNow += leftStep;
            rightNow += rightStep;
            block[i * 2] += leftSample * leftNow;
            block[i * 2 + 1] += rightSample * rightNow;
            at += step;
        }
    }

    private float read(double at, int channel, bool loops)
    {
        var frame = (int)at;
        var fraction = (float)(at - frame);
        var here = readFrame(frame, channel, loops);
        // At whole positions, as at speed 1 from a whole frame, the sample is passed on unchanged.
        if (fraction == 0) return here;
        // A cubic through four neighbours keeps shifted sounds free of hiss.
        var before = readFrame(frame - 1, channel, loops);
        var next = readFrame(frame + 1, channel, loops);
        var afterNext = readFrame(frame + 2, channel, loops);
        var slope = (next - before) * 0.5f;
        var cubic = (afterNext - before) * 0.5f + 1.5f * (here - next);
        var square = before - 2.5f * here + 2 * next - 0.5f * afterNext;
        return ((cubic * fraction + square) * fraction + slope) * fraction + here;
    }

    private float readFrame(int frame, int channel, bool loops)
    {
        // As an unsigned number −1 is huge, so one test catches both ends. Outside a clip is
        // silence; a loop of 1000 frames turns −1 into 999 and 1001 into 1.
        if ((uint)frame >= (uint)length)
        {
            if (!loops) return 0;
            frame = (frame % length + length) % length;
        }
        return samples[frame * channels + channel] * (1f / 32768);
    }

    /// <summary>Moves the position on and tells the voice. False at the end of a clip that does not loop.</summary>
    private bool move(double frames)
    {
        position += frames;
        if (position >= length)
        {
            if (!voice!.Loop)
            {
                if (!isReleased)
                    voice.report(playId, -1);
                return false;
            }
            // Keeps what went beyond the end, so that a loop stays in time: 1003.5 of 1000 becomes
            // 3.5.
            position %= length;
        }
        if (!isReleased)
            voice!.report(playId, (int)position);
        return true;
    }
}
