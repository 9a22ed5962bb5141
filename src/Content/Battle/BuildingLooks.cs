/*
 * Dresses scene objects that the caller has made: it hangs sprites, shadows, effects and moving
 * parts on them and keeps no state. The command centre and the platforms each have a method of
 * their own, and both put the shadow on the layer behind the default one, so that it never covers
 * a unit there.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>How the player's buildings are seen.</summary>
public static class BuildingLooks
{
    /// <summary>Above the ground and what lies flat on it.</summary>
    public const int PlatformOrder = -4;

    /// <summary>The building with its shadow and its radar, which unfolds and then turns. It burns when it is hurt.</summary>
    public static void addCommandCentre(this SceneObject centre)
    {
        centre.add<SpriteRenderer>(building => building.Sprite = Art.CommandCentre.Level1.First);
        centre.addChild("Shadow").add<SpriteRenderer>(shadow =>
            (shadow.Sprite, shadow.SortingLayerId) = (Art.CommandCentre.Level1.First.Shadow, GlobalSortingsLayers.behindDefault));
        // From light to heavy damage: the fraction, the effect and its place on the building. The
        // same smoke comes twice, at 0.72 on the right and at 0.4 on the left.
        centre.add<DamageStages>(damage => damage.Stages =
        [
            (0.97f, BattleEffects.ThinSmoke, new(0.25f, 1.1f, -0.2f)),
            (0.88f, BattleEffects.SmallFire, new(-1, 0.55f, 0.5f)),
            (0.72f, BattleEffects.DamageSmoke, new(0.9f, 0.8f, 0.1f)),
            (0.4f, BattleEffects.DamageSmoke, new(-0.5f, 0.9f, -0.1f)),
        ]);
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
        centre.addChild("Radar", radar =>
        {
            // The dish has the same sorting layer and order as the building, so a small step in
            // depth keeps the two apart.
            radar.Transform.LocalPosition = new(0, 0, -0.01f);
            radar.add<UpdateManager>();
            // Gives the dish a picture before its animation has set one.
            radar.add<SpriteRenderer>(dish => dish.Sprite = Art.CommandCentre.RadarOpen.First);
            radar.add<CommandCentreRadarSpriteAnimationManager>(animation =>
                (animation.openAnimation, animation.rotateAnimation) = (new(Art.CommandCentre.RadarOpen),
                    new(Art.CommandCentre.RadarTurn)));
        });
    }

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
            // One below the picture in the same layer, -5 against -4, or the shadow could lie on
            // its own platform.
            renderer.SortingOrder = PlatformOrder - 1;
        });
    }
}
