/*
 * Enters its sources in the same pause set as towers and effects, with distance shaping their
 * sound.
 */
using Redoubt.Engine;

namespace Redoubt;

public sealed class EnemyAudioSourceController : AudioSourceController
{
    protected override AudioGroup Group => AudioManager.AudioMixerSettings.MonsterSfxAudioMixerGroup;

    protected override bool HasPlace => true;

    protected override HashSet<AudioSource> PausedSources => AudioManager.sfxAudioSources;
}
