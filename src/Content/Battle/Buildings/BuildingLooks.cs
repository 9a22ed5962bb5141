/*
 * Builds the looks of the command centre from separate pieces, so that a building with several
 * levels can combine them. The body with its lamp and the radar are added once for each level,
 * while smoke, fire and the burst pipe belong to the building as a whole. Platforms get their
 * picture and shadow from a method of their own. Nothing is stored here: the pieces are handed to
 * the components that drive them.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>How the player's buildings are seen.</summary>
public static class BuildingLooks
{
    /// <summary>Above the ground and what lies flat on it.</summary>
    public const int PlatformOrder = -4;

    /// <summary>The command centre with its shadow and its lamp.</summary>
    /// <param name="stages">Intact, hurt, badly hurt and destroyed.</param>
    public static void addBuilding(this SceneObject centre, SpriteSheet stages)
    {
        centre.add<SpriteRenderer>(building => building.Sprite = stages.First);
        // Kept in a variable because the damage controller below needs it, so it has to be made
        // first.
        var shadow = centre.addChild("Shadow").add<SpriteRenderer>(renderer =>
            (renderer.Sprite, renderer.SortingLayerId) = (stages.First.Shadow, GlobalSortingsLayers.behindDefault));
        centre.add<CommandCentreSpriteDamageController>(damage =>
        {
            // One sprite for each frame of the sheet, from its first facing. A sheet of four
            // frames gives the frames 0 to 3, in the order from intact to destroyed, so the order
            // in the sheet matters.
            damage.spritesForDamage = [.. Enumerable.Range(0, stages.Frames).Select(stage => stages[0, stage])];
            damage.shadowRenderer = shadow;
        });
        centre.addChild("Lamp", lamp =>
        {
            lamp.Transform.LocalPosition = new(0.64f, 1.41f, -0.5f);
            lamp.add<LensFlare>(flare => (flare.SharedMaterial, flare.Spots) = (BattleEffects.Glowing,
            [
                new(Art.Effects.Glow, 0, 0.75f, new(1, 0.25f, 0.2f)),
                new(Art.Effects.Spark, 0, 0.5f, new(1, 0.8f, 0.7f)),
                new(Art.Effects.Ring, 0.35f, 0.35f, new(1, 0.3f, 0.2f, 0.12f)),
                new(Art.Effects.Glow, 0.7f, 0.5f, new(1, 0.4f, 0.25f, 0.09f)),
                new(Art.Effects.Ring, 1.25f, 0.7f, new(0.9f, 0.4f, 0.3f, 0.08f)),
            ]));
            lamp.add<ModulatedLensFlare>();
            lamp.add<Beacon>();
        });
    }

    /// <summary>It unfolds when it is enabled, and then turns.</summary>
    public static CommandCentreRadarSpriteAnimationManager addRadar(this SceneObject centre) => centre.addChild("Radar", radar =>
    {
        radar.Transform.LocalPosition = new(0, 0, -0.01f);
        radar.add<UpdateManager>();
        // Seen for as long as the animation below is disabled: the closed dish.
        radar.add<SpriteRenderer>(dish => dish.Sprite = Art.CommandCentre.RadarOpen.First);
        radar.add<CommandCentreRadarSpriteAnimationManager>(animation =>
        {
            animation.openAnimation = new(Art.CommandCentre.RadarOpen);
            animation.rotateAnimation = new(Art.CommandCentre.RadarTurn);
            // Whoever builds the level gets this component back and has to see that it is enabled,
            // or the radar stays folded.
            animation.Enabled = false;
        });
    }).getComponent<CommandCentreRadarSpriteAnimationManager>()!;

    /// <summary>It burns when it is hurt, and a pipe bursts.</summary>
    public static void addDamage(this SceneObject centre)
    {
        // Fractions fall from entry to entry, each with its effect and the place on the building
        // where it appears.
        centre.add<DamageStages>(damage => damage.Stages =
        [
            (0.97f, BattleEffects.ThinSmoke, new(0.25f, 1.1f, -0.2f)),
            (0.88f, BattleEffects.SmallFire, new(-1, 0.55f, 0.5f)),
            (0.72f, BattleEffects.DamageSmoke, new(0.9f, 0.8f, 0.1f)),
            (0.4f, BattleEffects.DamageSmoke, new(-0.5f, 0.9f, -0.1f)),
        ]);
        centre.addChild("Burst pipe", pipe =>
        {
            // Turned by 180 like the gun mount of the command centre, then moved a whole unit
            // along the depth axis, far more than the radar's 0.01, to be clear of the building.
            pipe.Transform.LocalPosition = BattleGround.offset(Art.CommandCentre.Pipe, 180) - Vector3.UnitZ;
            pipe.add<UpdateManager>();
            // Has no sprite of its own, so nothing is seen until the steam plays.
            pipe.add<SpriteRenderer>();
            // The order counts: the steam breaks out, blows, and dies down.
            pipe.add<CommandCentreHealthTriggeredSpriteAnimation>(steam => steam.animationsToPlayInSequence =
                [new(Art.CommandCentre.SteamStarts), new(Art.CommandCentre.Steam), new(Art.CommandCentre.SteamEnds)]);
        });
    }

    /// <summary>
    /// Picture and shadow share the layer behind the default one. There the order alone separates
    /// them: -4 for the picture, -5 for the shadow beneath it.
    /// </summary>
    public static void addPlatformPicture(this SceneObject platform, Sprite picture)
    {
        platform.add<SpriteRenderer>(renderer =>
        {
            renderer.Sprite = picture;
            renderer.SortingLayerId = GlobalSortingsLayers.behindDefault;
            renderer.SortingOrder = PlatformOrder;
        });
        platform.addChild("Shadow").add<SpriteRenderer>(renderer =>
        {
            renderer.Sprite = picture.Shadow;
            renderer.SortingLayerId = GlobalSortingsLayers.behindDefault;
            renderer.SortingOrder = PlatformOrder - 1;
        });
    }
}
