/*
 * Keeps two sets of audio sources, effects and voice, so that each group can be paused and resumed
 * as a whole. A source stays in its set until it is deregistered, and registering it twice changes
 * nothing. Both groups share the same pause and resume logic.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>What holds for all sounds together.</summary>
public sealed partial class AudioManager : SingletonManager
{
    private readonly HashSet<AudioSource> sfxSources = [];
    private readonly HashSet<AudioSource> voiceSources = [];

    public void registerSfx(AudioSource source) => sfxSources.Add(source);

    public void registerVoice(AudioSource source) => voiceSources.Add(source);

    /// <summary>
    /// The caller needn't know the group, as removing from a set that lacks the source does
    /// nothing.
    /// </summary>
    public void deregister(AudioSource source)
    {
        sfxSources.Remove(source);
        voiceSources.Remove(source);
    }

    public void pauseSfx() => pause(sfxSources);

    public void unpauseSfx() => resume(sfxSources);

    public void pauseVoice() => pause(voiceSources);

    public void unpauseVoice() => resume(voiceSources);

    /// <summary>What doesn't play forgets its clip, so that it isn't taken for paused later.</summary>
    private static void pause(HashSet<AudioSource> sources)
    {
        foreach (var source in sources)
        {
            if (source.IsPlaying) source.pause();
            else if (!source.IsPaused) source.Clip = null;
        }
    }

    private static void resume(HashSet<AudioSource> sources)
    {
        foreach (var source in sources)
            if (source.Clip is not null && source.IsPaused) source.resume();
    }
}
