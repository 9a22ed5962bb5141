/*
 * Builds a missile's object from parts: a smoke trail, a picture with a glow at its tail, a
 * shadow, sound, the blast volume and, last, the missile component. ThrownBody turns the picture
 * along the flight, and the glow turns with it as its child. The order matters, as the missile is
 * handed renderers that were made before it.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

internal static partial class ShotBody
{
    /// <summary>Something that flies by its own fire, with smoke behind it, and explodes at its target.</summary>
    /// <param name="picture">Points to the right.</param>
    public static T addMissile<T>(this SceneObject shot, Sprite picture, float blastRadius, Template impact, Action<T> build)
        where T : Missile, new()
    {
        var trail = shot.add<TrailRenderer>(trail =>
        {
            (trail.SharedMaterial, trail.Colour) = (Streaks.Smoke, smoke.withAlpha(0.95f));
            (trail.Width, trail.Lifetime) = (0.36f, 1);
        });
        shot.add<TrailRendererController>();
        // The smoke hangs on for a moment when the missile has gone.
        shot.add<RendererGroupController>(group => group.rendersToExclude.Add(trail));
        var body = shot.addChild("Body").add<SpriteRenderer>(renderer =>
            (renderer.Sprite, renderer.SortingLayerId) = (picture, GlobalSortingsLayers.inFrontOfDefault));
        var fire = body.SceneObject.addChild("Fire", fire =>
        {
            // The picture points to the right, so its tail lies at negative X. For a picture 2
            // wide, the glow sits 1.1 behind and is scaled to 2.6 across.
            fire.Transform.LocalPosition = new(-picture.Size.X * 0.55f, 0, 0);
            fire.Transform.LocalScale = new(picture.Size.X * 1.3f / Art.Effects.Glow.Size.X);
        }).add<SpriteRenderer>(renderer =>
        {
            (renderer.Sprite, renderer.SharedMaterial) = (Art.Effects.Glow, BattleEffects.Glowing);
            (renderer.Colour, renderer.SortingLayerId) = (new(1, 0.62f, 0.25f), GlobalSortingsLayers.inFrontOfDefault);
        });
        var shadow = shot.addFakeShadow(0.3f);
        shot.add<ThrownBody>(thrown => thrown.Body = body);
        shot.add<SfxAudioSourceController>(sound => sound.SpatialBlend = 0.65f);
        shot.addDamageVolume(blastRadius);
        return shot.add<T>(missile =>
        {
            // The trail isn't among these, or its smoke would be cut off at the impact.
            missile.particleSystemRenderersToDisableOnImpact.AddRange([body, fire, shadow]);
            missile.impactEffectTemplate = impact;
            missile.hitEffectTemplate = new(BattleEffects.Hit);
            missile.impactAudioClipList = Sounds.ShellExplosion;
            // Runs last, so whatever the caller sets wins over the values above.
            build(missile);
        });
    }
}
