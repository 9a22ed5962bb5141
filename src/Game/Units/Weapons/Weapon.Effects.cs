/*
 * Gives a weapon its sounds and its death and firing effects. Effects are loaded on request from
 * optional templates and handed to the caller. Each play method remembers the clip it started,
 * because the choice among several is random, and the stop, pause and unpause methods pass that
 * remembered clip to the audio source controller. So play comes first, and only the latest clip of
 * each kind can be reached.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

public abstract partial class Weapon
{
    /// <summary>Shown when this weapon kills.</summary>
    public TemplateDesc<DeathEffectBundle>? deathEffectTemplate;

    /// <summary>Shown on the unit that fires.</summary>
    public TemplateDesc<EffectBundle>? firingUnitEffectTemplate;

    public Audio? firesStartAudio;
    public AudioClipList? fireAudioClips;
    public Audio? fireEndAudio;

    private AudioClip? lastPlayedFireAudioClip;
    private AudioClipDesc? lastPlayedFireStartAudioClip;
    private AudioClipDesc? lastPlayedFireEndAudioClip;

    /// <summary>The muzzle flash of weapons that fire without a pause.</summary>
    public ParticleSystemController? WeaponFiringParticleSystemController { get; set; }

    public virtual DeathEffectBundle? getDeathEffectBundleInstance(Vector3 position, AttackableTarget target) =>
        takeEffect(deathEffectTemplate, position);

    public EffectBundle? getFiringUnitEffectBundleInstance(Vector3 position) => takeEffect(firingUnitEffectTemplate, position);

    /// <summary>Silent, like the other two, once the weapon is put away: an attack may end or begin while its unit is leaving.</summary>
    public void playFireAudioClip(bool loopClip, float delay)
    {
        // No clips means a silent weapon and no error, while clips without a controller are logged
        // below. Returning here keeps the clip remembered from before.
        if (!IsActiveAndEnabled || fireAudioClips is not { Count: > 0 }) return;
        if (AudioSourceController is not { } controller)
        {
            logError("Cannot play fire audio because no AudioSourceController found");
            return;
        }

        lastPlayedFireAudioClip = fireAudioClips.getRandomAudioClip();
        if (lastPlayedFireAudioClip is not { } clip) logError("Got no audio clip");
        else if (loopClip) controller.playClipAndLoop(clip, delay);
        else controller.playClipOnce(clip, delay);
    }

    public void stopFireAudioClip() => AudioSourceController?.stopClip(lastPlayedFireAudioClip);

    public void pauseFireAudioClip() => AudioSourceController?.pauseClip(lastPlayedFireAudioClip);

    public void unPauseFireAudioClip() => AudioSourceController?.unPauseClip(lastPlayedFireAudioClip);

    /// <summary>
    /// Assigns even when the weapon is inactive or has no start audio: the remembered clip then
    /// becomes null, so a later stop can't name an older one.
    /// </summary>
    public AudioClipDesc? playFireStartAudioClip() => lastPlayedFireStartAudioClip = IsActiveAndEnabled ? firesStartAudio?.playRandom(SceneObject) : null;

    public AudioClipDesc? playFireEndAudioClip() => lastPlayedFireEndAudioClip = IsActiveAndEnabled ? fireEndAudio?.playRandom(SceneObject) : null;

    public void stopFireStartAudioClip() => AudioSourceController?.stopClip(lastPlayedFireStartAudioClip?.AudioClip);

    public void stopFireEndAudioClip() => AudioSourceController?.stopClip(lastPlayedFireEndAudioClip?.AudioClip);

    /// <summary>
    /// Null both without a descriptor and with one whose template is null, so callers must expect
    /// no effect.
    /// </summary>
    private TBundle? takeEffect<TBundle>(TemplateDesc<TBundle>? template, Vector3 position) where TBundle : EffectBundle =>
        template?.Template is null ? null : ResourceManager.Instance.loadInstance(template, position);
}
