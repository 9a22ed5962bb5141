/*
 * Enters its sources in no pause set, and fades music in by real time.
 */
using Redoubt.Engine;

namespace Redoubt;

public sealed class MusicAudioSourceController : AudioSourceController
{
    protected override AudioGroup Group => AudioManager.AudioMixerSettings.MusicAudioMixerGroup;

    protected override bool FadesInRealTime => true;
}
