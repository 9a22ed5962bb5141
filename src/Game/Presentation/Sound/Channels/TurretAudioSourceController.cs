/*
 * Adds one thing to the shared controller: a low-pass filter on the object, whose cut-off follows
 * distance.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Towers sound duller from far away.</summary>
public sealed class TurretAudioSourceController : AudioSourceController
{
    protected override AudioGroup Group => AudioManager.AudioMixerSettings.TurretFxAudioMixerGroup;

    protected override bool HasPlace => true;

    protected override HashSet<AudioSource> PausedSources => AudioManager.sfxAudioSources;

    protected override void onCreated()
    {
        base.onCreated();
        // Fetched or made once for the object, however many sources later starts add.
        SceneObject.getOrCreateComponent<AudioLowPassFilter>().CutOffByDistance =
            AudioManager.AudioMixerSettings.SfxLowPassFilterCurve;
    }
}
