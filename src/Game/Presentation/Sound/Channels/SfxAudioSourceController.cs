/*
 * Gives effects a place on the battlefield, and shares one pause set with towers and enemies.
 */
using Redoubt.Engine;

namespace Redoubt;

public sealed class SfxAudioSourceController : AudioSourceController
{
    protected override AudioGroup Group => AudioManager.AudioMixerSettings.SfxMasterAudioMixerGroup;

    protected override bool HasPlace => true;

    protected override HashSet<AudioSource> PausedSources => AudioManager.sfxAudioSources;
}
