/*
 * Defines the effect templates for thinkers, the brain and bosses. Each is a static property, and
 * most callbacks put an object together from shared building blocks such as explosions, gore,
 * smoke and gaze light. For hits and deaths the particle parts come first, then a
 * ParticleSystemController, and last a ParticleImpactEffect that names the decal to leave behind.
 * The bolts come ready from defineBolt, while BrainCharge and Silence rely on components of their
 * own.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class BattleEffects
{
    /// <summary>
    /// Shared by the brain's ray, shot and hit and by the boss effects, so a change here recolours
    /// them together.
    /// </summary>
    private static readonly Colour gaze = new(1, 0.2f, 0.14f);

    /// <summary>A thinker is never quite at rest.</summary>
    public static Template Thoughts { get; } = Template.define("Effects/Thoughts", thoughts =>
    {
        thoughts.Transform.Rotation = ground;
        thoughts.addThoughts(new(0.75f, 0.45f, 1));
        thoughts.add<ParticleSystemController>();
    });

    /// <summary>From a thinker to a tower that will fall silent in a moment.</summary>
    public static Template ThinkerFeeler { get; } = defineBolt("Effects/Thinker feeler", 1, 0.35f, colour: LightningColour.Violet);

    /// <summary>From a thinker to a silent tower.</summary>
    public static Template ThinkerTie { get; } = defineBolt("Effects/Thinker tie", 1.1f, 0.7f, colour: LightningColour.Violet);

    /// <summary>Crawls over silent towers.</summary>
    public static Template Silence { get; } = Template.define("Effects/Silence", silence =>
    {
        silence.addLightning().Colour = LightningColour.Violet;
        silence.add<ElectricalSurfaceDischarge>();
    });

    /// <summary>Everybody sees whom the brain looks at.</summary>
    public static Template BrainCharge { get; } = Template.define("Effects/Brain charge", charge =>
    {
        var ray = addStreak(charge, Streaks.Beam, 0.09f, gaze);
        ray.SortingLayerId = GlobalSortingsLayers.inFrontOfDefault;
        // EnergyCharge is handed its three renderers here: the ray made above and two lights, each
        // on a child of its own.
        charge.add<EnergyCharge>(light => (light.Ray, light.Gathering, light.Mark) = (ray, addLight("Gathering"), addLight("Mark")));

        SpriteRenderer addLight(string name) => charge.addChild(name).add<SpriteRenderer>(light =>
        {
            (light.Sprite, light.Colour, light.SharedMaterial) = (Art.Effects.Glow, gaze, Glowing);
            // The same layer as the ray, so that the lights too are drawn in front of what is on
            // the default layer.
            light.SortingLayerId = GlobalSortingsLayers.inFrontOfDefault;
        });
    });

    public static Template BrainShot { get; } = Template.define("Effects/Brain shot", shot =>
        shot.addShot(Art.Effects.Glow, 0.9f, new(1, 0.45f, 0.35f), Streaks.Ray, gaze));

    /// <summary>Where the brain's shot ends: nothing is left but red light and smoke.</summary>
    public static Template BrainHits { get; } = Template.define("Effects/Brain hits", blast =>
    {
        blast.Transform.Rotation = ground;
        blast.addExplosion(1.05f);
        blast.addGazeLight(gaze, 4);
        blast.addLingeringSmoke(0.9f);
        blast.add<ParticleSystemController>();
        blast.add<ParticleImpactEffect>(impact => impact.impactDecalTemplate = ScorchMark);
    });

    public static Template BossBleeds { get; } = Template.define("Effects/Boss bleeds", blast =>
    {
        blast.Transform.Rotation = ground;
        blast.addGore(blood, flesh);
        blast.addGazeLight(gaze, 2.2f);
        blast.add<ParticleSystemController>();
        blast.add<ParticleImpactEffect>(impact => impact.impactDecalTemplate = Splat);
    });

    public static Template BossBursts { get; } = Template.define("Effects/Boss bursts", blast =>
    {
        blast.Transform.Rotation = ground;
        // Only the explosion is moved by nearer; gore, light and smoke stay where their helpers
        // put them.
        blast.addExplosion(1.7f).Transform.LocalPosition = nearer;
        blast.addGore(blood, flesh);
        blast.addGazeLight(gaze, 8);
        blast.addLingeringSmoke(1.6f);
        blast.add<ParticleSystemController>();
        blast.add<ParticleImpactEffect>(impact => impact.impactDecalTemplate = LargeBurnMark);
    });
}
