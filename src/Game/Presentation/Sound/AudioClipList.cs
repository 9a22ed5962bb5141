using Redoubt.Engine;

namespace Redoubt;

/// <summary>Clips to choose from.</summary>
public sealed class AudioClipList
{
    public IReadOnlyList<AudioClip> Clips { get; init; } = [];

    public int Count => Clips.Count;

    public static implicit operator AudioClipList(AudioClip clip) => new() { Clips = [clip] };

    public static implicit operator AudioClipList(AudioClip[] clips) => new() { Clips = clips };

    /// <summary>
    /// Evenly drawn. The length of a clip can decide how long a dying unit stays, so chance for the ear alone won't do.
    /// </summary>
    public AudioClip? getRandomAudioClip() => Count switch
    {
        0 => null,
        1 => Clips[0],
        _ => Clips[GameRandom.range(0, Count)],
    };

    public AudioClip? getAtIndex(int index)
    {
        if (index >= 0 && index < Count) return Clips[index];
        Log.error($"Cannot play clip at index [{index}].  Clip count [{Count}]");
        return null;
    }

    public bool contains(AudioClip clip) => indexOf(clip) >= 0;

    /// <summary>The first follows the last, and whatever isn't in the list.</summary>
    public AudioClip? getNextClipInSequence(AudioClip lastClip)
    {
        if (Count == 0) return null;
        var index = indexOf(lastClip);
        if (index < 0) Log.error($"Could not find [{lastClip.Name}] in list of audio clips");
        return Clips[(index + 1) % Count];
    }

    public float getMaxClipLength()
    {
        var longest = 0f;
        for (var i = 0; i < Count; i++) longest = MathF.Max(longest, Clips[i].Length);
        return longest;
    }

    private int indexOf(AudioClip clip)
    {
        for (var i = 0; i < Count; i++)
            if (Clips[i] == clip) return i;
        return -1;
    }
}
