/*
 * Plays voices without a place, so SpatialBlend has no effect, with a pause set of their own.
 */
using Redoubt.Engine;

namespace Redoubt;

public sealed class VoiceAudioSourceController : AudioSourceController
{
    protected override AudioGroup Group => AudioManager.AudioMixerSettings.VoiceAudioMixerGroup;

    protected override HashSet<AudioSource> PausedSources => AudioManager.voiceAudioSources;
}
