using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class BattleEffects
{
    private static readonly Colour pulse = new(0.35f, 0.8f, 1);

    /// <summary>On the tower that is about to send out a shock wave.</summary>
    public static Template ShockWaveGathers { get; } = Template.define("Effects/Shock wave gathers", charge =>
    {
        charge.Transform.Rotation = ground;
        charge.add<EffectBundle>();
        charge.add<SecondaryMaterialUnitReplacementEffect>(effect =>
        {
            effect.effectMaterial = flash(new(0.6f, 0.9f, 1));
            effect.optionalColourChange = new()
            {
                colorGradient = new(Colour.White.withAlpha(0), Colour.White.withAlpha(0.5f)),
                transitionTime = 1.4f
            };
        });
        charge.addParticleEffect("Light", light => light.addGathering(pulse, 1.4f));
    });

    /// <summary>On those whom a pulse has slowed or stopped, for as long as that lasts.</summary>
    public static Template Stunned { get; } = Template.define("Effects/Stunned", sparks =>
    {
        sparks.addCrackle(pulse);
        sparks.add<ParticleSystemController>();
        sparks.add<TargetSurfaceElectricalParticleEffect>();
    });

    /// <summary>A ring of light with the dust that it throws up. Its radius is 1.</summary>
    public static Template ShockWave { get; } = Template.define("Effects/Shock wave", wave =>
    {
        const float seconds = 0.9f;
        wave.Transform.Rotation = ground;
        wave.Layer = GlobalLayers.damageVolume;
        wave.add<SphereCollider>(ring => ring.IsTrigger = true);
        wave.addPulseRing(pulse, Colour.lerp(dust, Colour.White, 0.25f).withAlpha(0.55f), seconds);
        wave.add<ParticleSystemController>();
        wave.add<SfxAudioSourceController>();
        wave.add<EmpShockWave>(pulse =>
        {
            pulse.spreadTime = seconds;
            pulse.damageFallOffWithDistance = Curve.linear((0, 1), (1, 0.25f));
            pulse.speedReduction = new(new(0.4f, 4));
            pulse.surfaceEffectTemplate = Stunned;
            pulse.audio = new() { audioClipList = Sounds.ShockWave, audioPlayBackChannel = AudioChannel.SoundFx };
        });
    });
}
