/*
 * Defines effects made of several parts that belong together: deaths, hits, the shield, teleports
 * and the finished upgrade. The root of each template carries an EffectBundle or
 * DeathEffectBundle, and the effects sit beside it or, for particles, on children. Dissolving
 * deaths and teleports vary only in a few values, so defineDissolve and defineTeleport build them.
 * Particles go through addParticleEffect, which gives each child its own controller and effect
 * component.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class BattleEffects
{
    /// <summary>A large hit leaves nothing but drops.</summary>
    public static Template Bursts { get; } = Template.define("Effects/Bursts", death =>
    {
        death.Transform.Rotation = ground;
        death.add<DeathEffectBundle>(bundle => bundle.DoApplyBeforeDeathState = false);
        death.add<SpriteDisableEffect>();
        death.add<StainEffect>(effect => effect.Stain = Splat);
        death.addParticleEffect("Gore", gore => gore.addGore(blood, flesh));
    });

    /// <summary>Energy shines through the body and eats it away.</summary>
    public static Template Dissolves { get; } = defineDissolve("Effects/Dissolves", new Colour(0.35f, 0.85f, 1), null, alpha: 0.7f);

    /// <summary>Fire leaves ash that the wind takes.</summary>
    public static Template BurnsToAsh { get; } = defineDissolve("Effects/Burns to ash", new Colour(1, 0.5f, 0.12f),
        new Gradient((0, Colour.White), (0.35f, new Colour(0.16f, 0.13f, 0.12f)), (1, new Colour(0.08f, 0.07f, 0.07f))));

    /// <summary>The victim of a single shot flashes up.</summary>
    public static Template Hit { get; } = Template.define("Effects/Hit", hit =>
    {
        hit.add<EffectBundle>();
        // The flash and the fade of its colour share 0.09 seconds; change both together, or one
        // outlasts the other.
        hit.add<SecondaryMaterialUnitReplacementEffect>(effect =>
        {
            (effect.effectMaterial, effect.effectTimePeriod) = (flash(new(1, 0.95f, 0.85f)), 0.09f);
            effect.optionalColourChange = new()
            {
                colorGradient = new(Colour.White.withAlpha(0.55f), Colour.Clear),
                transitionTime = 0.09f
            };
        });
    });

    /// <summary>Lasts until it is released.</summary>
    public static Template Shield { get; } = Template.define("Effects/Shield", shield =>
    {
        shield.add<EffectBundle>();
        shield.add<ShieldEffect>(effect =>
        {
            (effect.sourceMaterial, effect.alphaRange) = (shieldSkin, new(0.05f, 0.6f));
            // The last two keys have the same colour, so the tint goes from near white to blue in
            // the first 0.3 and then holds.
            effect.baseColorTint = new Gradient((0, new Colour(0.8f, 1, 1)), (0.3f, new Colour(0.25f, 0.8f, 1)),
                (1, new Colour(0.25f, 0.8f, 1)));
        });
        shield.addChild("Bubble", bubble => bubble.Transform.LocalPosition = new(0, 0.3f, 0)).add<ShieldBubble>();
    });

    public static Template TeleportArrive { get; } = defineTeleport("Effects/Teleport arrive", arrives: true, 1.1f);

    public static Template TeleportArriveFast { get; } = defineTeleport("Effects/Teleport arrive fast", arrives: true, 0.4f);

    public static Template TeleportDepart { get; } = defineTeleport("Effects/Teleport depart", arrives: false, 1.1f);

    public static Template TeleportDepartFast { get; } = defineTeleport("Effects/Teleport depart fast", arrives: false, 0.4f);

    /// <summary>A tower is ready.</summary>
    public static Template UpgradeComplete { get; } = Template.define("Effects/Upgrade complete", upgrade =>
    {
        upgrade.Transform.Rotation = ground;
        upgrade.add<EffectBundle>();
        // The flash, its colour and the shock wave below are all given 0.7 seconds, so that they
        // keep together.
        upgrade.add<SecondaryMaterialUnitReplacementEffect>(effect =>
        {
            (effect.effectMaterial, effect.effectTimePeriod) = (flash(new(1, 0.85f, 0.5f)), 0.7f);
            effect.optionalColourChange = new()
            {
                colorGradient = new(Colour.White.withAlpha(0.6f), Colour.Clear),
                transitionTime = 0.7f
            };
        });
        upgrade.addParticleEffect("Light", light =>
        {
            light.addShockWave(2.1f, new Colour(1, 0.7f, 0.28f, 0.9f), 0.7f);
            light.addRisingLights(new Colour(1, 0.75f, 0.35f), 0.5f);
        });
    });

    /// <summary>
    /// The edge colour serves both the dissolving material and the motes, so the two match.
    /// Dissolves passes no tint and an alpha of 0.7, which brings in the SpriteAlphaEffect;
    /// BurnsToAsh passes a tint and keeps the alpha of 1, so it goes without that effect.
    /// </summary>
    private static Template defineDissolve(string path, Colour edge, Gradient? tint, float alpha = 1) => Template.define(path, death =>
    {
        death.Transform.Rotation = ground;
        death.add<DeathEffectBundle>();
        if (alpha < 1) death.add<SpriteAlphaEffect>(effect => effect.targetAlpha = alpha);
        death.add<DissolveEffect>(effect =>
        {
            effect.sourceMaterial = dissolving(edge);
            effect.baseColorTint = tint;
            effect.dissolveTime = 1.3f;
        });
        death.addParticleEffect("Motes", motes => motes.addRisingLights(edge, 0.35f));
    });

    /// <summary>
    /// seconds sets the time of the dissolve and is also handed to the wave, the beam and the lens,
    /// so a fast teleport shortens them all alike. The rising lights keep their own number.
    /// </summary>
    private static Template defineTeleport(string path, bool arrives, float seconds) => Template.define(path, teleport =>
    {
        teleport.Transform.Rotation = ground;
        teleport.add<EffectBundle>();
        teleport.add<DissolveEffect>(effect =>
        {
            effect.sourceMaterial = dissolving(new(0.55f, 1, 0.35f));
            // Arriving plays the dissolve backwards, so that the unit forms instead of vanishing.
            effect.reverseEffect = arrives;
            effect.dissolveTime = seconds;
        });
        // The bundle lasts until its sound has ended, so hasty ones are silent.
        if (seconds >= Sounds.Teleport[0].Length)
        {
            // The controller is only needed for the sound, so both are added or neither is. The
            // test looks at the first clip alone, and a time equal to its length still counts as
            // long enough.
            teleport.add<SfxAudioSourceController>();
            teleport.add<AudioEffect>(effect =>
                effect.audio = new() { audioClipList = Sounds.Teleport, audioPlayBackChannel = AudioChannel.SoundFx });
        }

        teleport.addParticleEffect<TeleportParticleEffect>("Light", light =>
        {
            light.addShockWave(1.9f, new Colour(0.5f, 1, 0.35f, 0.8f), seconds);
            light.addBeam(new Colour(0.45f, 1, 0.3f, 0.55f), seconds);
            light.addRisingLights(new Colour(0.6f, 1, 0.4f), 0.4f);
        });
        // The distortion starts and ends at zero and peaks at 0.45 of a particle's life, so the
        // bend neither appears nor disappears with a jump.
        teleport.addParticleEffect<TeleportParticleEffect>("Bent space", bend => bend.addLens(2.2f, bending, seconds),
            particles => particles.distortionOverParticleLife = Curve.smooth((0, 0), (0.45f, 1), (1, 0)));
    });

    /// <summary>Particles as one of the effects of a bundle.</summary>
    private static void addParticleEffect(this SceneObject bundle, string name, Action<SceneObject> build) =>
        bundle.addParticleEffect<ParticleEffect>(name, build);

    /// <summary>
    /// build fills the child first, then the controller is added and handed to configure, and T
    /// comes last, when the particles and their settings are in place. Without configure the
    /// controller keeps its defaults.
    /// </summary>
    private static void addParticleEffect<T>(this SceneObject bundle, string name, Action<SceneObject> build,
        Action<ParticleSystemController>? configure = null) where T : ParticleEffect, new() => bundle.addChild(name, child =>
    {
        build(child);
        var particles = child.add<ParticleSystemController>();
        configure?.Invoke(particles);
        child.add<T>();
    });
}
