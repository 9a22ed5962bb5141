/*
 * Plays sounds without a place, so SpatialBlend has no effect, and pauses them apart from the
 * battle's.
 */
using Redoubt.Engine;

namespace Redoubt;

public sealed class UiAudioSourceController : AudioSourceController
{
    protected override AudioGroup Group => AudioManager.AudioMixerSettings.UIAudioMixerGroup;

    protected override HashSet<AudioSource> PausedSources => AudioManager.uiAudioSources;
}
