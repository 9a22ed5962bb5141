/*
 * Defines the blasts and flashes for buildings: exploding stores, a newly mounted part, a lost
 * tower and the fall of the command centre. Each template turns its root to ground, adds the
 * particle parts, and then the controller and the impact effect. Of these only
 * CommandCentreExplodes sets a decal to be left behind.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class BattleEffects
{
    /// <summary>Something in a building that is about to fall.</summary>
    public static Template StoresExplode { get; } = Template.define("Effects/Stores explode", blast =>
    {
        blast.Transform.Rotation = ground;
        blast.addExplosion(0.8f).Transform.LocalPosition = nearer;
        blast.addSparks(14, 4);
        blast.add<ParticleSystemController>();
        blast.add<ParticleImpactEffect>();
    });

    /// <summary>Something new is bolted onto a building.</summary>
    public static Template Mounted { get; } = Template.define("Effects/Mounted", flash =>
    {
        flash.Transform.Rotation = ground;
        flash.addPuff(new(0.85f, 0.88f, 0.9f, 0.55f), 0.9f);
        flash.addGlint(Colour.White, 1.5f);
        flash.addSparks(26, 2.6f);
        flash.add<ParticleSystemController>();
        flash.add<ParticleImpactEffect>();
    });

    public static Template TowerExplodes { get; } = Template.define("Effects/Tower explodes", blast =>
    {
        // Scales the explosion and the smoke together; the sparks have numbers of their own.
        const float size = 1.2f;
        blast.Transform.Rotation = ground;
        blast.addExplosion(size).Transform.LocalPosition = nearer;
        blast.addSparks(22, 5);
        blast.addLingeringSmoke(size);
        blast.add<ParticleSystemController>();
        blast.add<ParticleImpactEffect>();
    });

    /// <summary>The whole building is hidden by it for a moment.</summary>
    public static Template CommandCentreExplodes { get; } = Template.define("Effects/Command centre explodes", blast =>
    {
        // Other parts derive from it: the following blasts get 2.6 * 0.8 = 2.08 and the dust 2.6 *
        // 1.6 = 4.16.
        const float size = 2.6f;
        blast.Transform.Rotation = ground;
        // Also before the smoke of the stores at the building's front.
        blast.addExplosion(size).Transform.LocalPosition = nearer * 4;
        // Needs the same offset as the main explosion, or the smoke of the stores could cover
        // these blasts.
        blast.addFollowingBlasts(size * 0.8f).Transform.LocalPosition = nearer * 4;
        blast.addSparks(40, 7);
        blast.addDust(size * 1.6f, dust.withAlpha(0.55f));
        blast.addLingeringSmoke(size);
        blast.add<ParticleSystemController>();
        blast.add<ParticleImpactEffect>(impact => impact.impactDecalTemplate = LargeBurnMark);
    });
}
