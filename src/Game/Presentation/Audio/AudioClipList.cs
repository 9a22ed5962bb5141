/*
 * Holds a list of clips from which callers draw one at random or ask for the greatest length.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Clips to choose from.</summary>
public sealed class AudioClipList
{
    public IReadOnlyList<AudioClip> Clips { get; init; } = [];

    public int Count => Clips.Count;

    /// <summary>
    /// Next excludes its upper bound, so the index stays below Count.
    /// </summary>
    public AudioClip? getRandomAudioClip() => Count > 0 ? Clips[GameRandom.Looks.Next(Count)] : null;

    /// <summary>
    /// An empty list gives 0.
    /// </summary>
    public float getMaxClipLength()
    {
        var longest = 0f;
        for (var i = 0; i < Count; i++) longest = MathF.Max(longest, Clips[i].Length);
        return longest;
    }
}
