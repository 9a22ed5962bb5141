using Redoubt.Engine;

namespace Redoubt;

/// <summary>Towers sound duller from far away.</summary>
public sealed class TurretAudioSourceController : AudioSourceController
{
    public bool byPassLowPassFilter;

    protected override AudioGroup Group => AudioManager.AudioMixerSettings.TurretFxAudioMixerGroup;

    protected override bool HasPlace => true;

    protected override HashSet<AudioSource> PausedSources => AudioManager.sfxAudioSources;

    protected override void onCreated()
    {
        base.onCreated();
        if (byPassLowPassFilter) return;
        SceneObject.getOrCreateComponent<AudioLowPassFilter>().CutOffByDistance =
            AudioManager.AudioMixerSettings.SfxLowPassFilterCurve;
    }
}
