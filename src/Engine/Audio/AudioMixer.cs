using System.Collections.Concurrent;

namespace Redoubt.Engine;

/// <summary>
/// Mixes all voices into one stereo stream of 48000 frames a second. The game's thread changes voices and groups
/// and never waits; whoever wants the sound (the output device's thread, or a test) calls <see cref="mix"/>.
/// Where nobody listens, <see cref="advance"/> lets time pass instead.
/// </summary>
public sealed class AudioMixer
{
    /// <summary>Frames that are mixed in one go; volumes glide over one such block, so that no step clicks.</summary>
    internal const int BlockFrames = 256;
    private const float ClearlyLouder = 1.4f;
    private readonly ConcurrentQueue<AudioCommand> commands = new();
    private readonly Dictionary<string, AudioGroup> groups = [];
    private readonly Dictionary<AudioClip, (long Time, float Volume)> lastStarts = [];
    private readonly float[] block = new float[BlockFrames * 2];
    private readonly AudioLimiter limiter = new();
    private volatile AudioLeveller[] levellers = [];
    private AudioPlayback[] playbacks = new AudioPlayback[128];
    private int playbackCount;
    private int blockUsed = BlockFrames;
    private long now;
    private double unspentFrames;
    private float tuning;

    public AudioMixer()
    {
        Master = addGroup("Master");
        for (var i = 0; i < playbacks.Length; i++)
            playbacks[i] = new AudioPlayback();
    }

    /// <summary>The group above all others.</summary>
    public AudioGroup Master { get; }

    /// <summary>Seconds that this mixer has played.</summary>
    public double Time => (double)Now / AudioClip.SampleRate;

    /// <summary>True when the sound is really wanted, so that clips are worth decoding.</summary>
    public bool IsHeard { get; internal set; }

    /// <summary>When set, mixing waits for a clip that is still being decoded instead of holding it back.</summary>
    public bool WaitsForClips { get; set; }

    internal long Now => Volatile.Read(ref now);

    /// <summary>Adds a group below another one, or below the master group.</summary>
    public AudioGroup addGroup(string name, AudioGroup? parent = null)
    {
        var group = new AudioGroup(name, parent ?? Master);
        groups.Add(name, group);
        return group;
    }

    public AudioGroup getGroup(string name) =>
        groups.TryGetValue(name, out var group) ? group : throw new ArgumentException($"no sound group named \"{name}\"");

    /// <summary>
    /// Keeps what plays in a group, and in those below it without a level of their own, from being much louder together
    /// than so many decibels below full scale. Their volumes count on top of that.
    /// </summary>
    public void holdLevel(AudioGroup group, float decibels)
    {
        var leveller = new AudioLeveller(group, decibels);
        levellers = [.. levellers, leveller];
        group.Leveller = leveller;
    }

    /// <summary>
    /// Turns a group down by up to so many decibels while loud blows sound in another one. Both must hold a level.
    /// </summary>
    public void stepBack(AudioGroup group, AudioGroup louder, float decibels) =>
        group.Leveller!.stepBackFor(louder.Leveller!, decibels);

    /// <summary>Lets time pass without making sound.</summary>
    public void advance(double seconds)
    {
        unspentFrames += seconds * AudioClip.SampleRate;
        var frames = (int)unspentFrames;
        unspentFrames -= frames;
        takeCommands();
        for (var i = playbackCount - 1; i >= 0; i--)
            if (!playbacks[i].skip(frames))
                remove(i);
        Volatile.Write(ref now, now + frames);
    }

    /// <summary>Fills the span with the next frames, left and right in turns.</summary>
    public void mix(Span<float> output)
    {
        while (output.Length > 0)
        {
            if (blockUsed == BlockFrames)
            {
                mixBlock();
                blockUsed = 0;
            }
            var count = Math.Min(output.Length / 2, BlockFrames - blockUsed);
            block.AsSpan(blockUsed * 2, count * 2).CopyTo(output);
            blockUsed += count;
            output = output[(count * 2)..];
        }
    }

    internal void send(in AudioCommand command) => commands.Enqueue(command);

    private void mixBlock()
    {
        takeCommands();
        Array.Clear(block);
        for (var i = playbackCount - 1; i >= 0; i--)
            if (!playbacks[i].mix(playbacks[i].Leveller is { } leveller ? leveller.Block : block, WaitsForClips))
                remove(i);
        foreach (var leveller in levellers)
            leveller.measure();
        foreach (var leveller in levellers)
            leveller.addTo(block);
        limiter.limit(block);
        Volatile.Write(ref now, now + BlockFrames);
    }

    private void takeCommands()
    {
        while (commands.TryDequeue(out var command))
            carryOut(command);
    }

    private void carryOut(in AudioCommand command)
    {
        var current = find(command.Voice);
        switch (command.Kind)
        {
            case AudioCommandKind.Start:
                current?.release();
                var isSilent = isLostInCrowd(command);
                add().start(command, now, isSilent, findNextTuning(command.Voice.Group));
                break;
            case AudioCommandKind.Stop:
                current?.release();
                break;
            case AudioCommandKind.Pause:
                current?.pause();
                break;
            case AudioCommandKind.Resume:
                current?.resume();
                break;
        }
    }

    /// <summary>Steps of the golden ratio: neighbours differ, and every run is the same.</summary>
    private float findNextTuning(AudioGroup group)
    {
        tuning = (tuning + 0.618034f) % 1;
        return 1 + group.PitchSpread * tuning;
    }

    private bool isLostInCrowd(in AudioCommand command)
    {
        if (command.Voice.Loop) return false;
        if (command.Voice.Group.MostAtOnce is { } most && countRivals(command.Voice) >= most) return true;
        var gap = command.Voice.Group.SmallestGap * AudioClip.SampleRate;
        if (gap <= 0) return false;
        var time = Math.Max(command.StartTime, now);
        var volume = command.Voice.Volume;
        if (lastStarts.TryGetValue(command.Clip!, out var last)
            && Math.Abs(time - last.Time) < gap && volume < last.Volume * ClearlyLouder)
            return true;
        lastStarts[command.Clip!] = (time, volume);
        return false;
    }

    /// <summary>What sounds in the voice's group and is hardly quieter.</summary>
    private int countRivals(AudioVoice voice)
    {
        var count = 0;
        for (var i = 0; i < playbackCount; i++)
            if (playbacks[i].isRivalOf(voice, voice.Volume / ClearlyLouder)) count++;
        return count;
    }

    private AudioPlayback? find(AudioVoice voice)
    {
        for (var i = 0; i < playbackCount; i++)
            if (playbacks[i].isOf(voice)) return playbacks[i];
        return null;
    }

    private AudioPlayback add()
    {
        if (playbackCount == playbacks.Length)
        {
            Array.Resize(ref playbacks, playbackCount * 2);
            for (var i = playbackCount; i < playbacks.Length; i++)
                playbacks[i] = new AudioPlayback();
        }
        return playbacks[playbackCount++];
    }

    private void remove(int index)
    {
        playbacks[index].clear();
        playbackCount--;
        (playbacks[index], playbacks[playbackCount]) = (playbacks[playbackCount], playbacks[index]);
    }
}
