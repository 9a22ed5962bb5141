using Redoubt.Engine;

namespace Redoubt.Content;

internal static partial class ShotBody
{
    private static readonly Colour smoke = new(0.88f, 0.85f, 0.82f, 0.8f);

    /// <summary>Something heavy that is thrown or dropped, and explodes where it lands.</summary>
    /// <param name="picture">Points to the right.</param>
    public static BallisticExplosive addShell(this SceneObject shot, Sprite picture, float blastRadius, Template impact) =>
        shot.addShell<BallisticExplosive>(picture, blastRadius, impact);

    public static T addShell<T>(this SceneObject shot, Sprite picture, float blastRadius, Template impact)
        where T : BallisticExplosive, new()
    {
        var trail = shot.add<TrailRenderer>(trail =>
        {
            (trail.SharedMaterial, trail.Colour) = (Streaks.Smoke, smoke);
            (trail.Width, trail.Lifetime) = (0.3f, 0.8f);
        });
        shot.add<TrailRendererController>();
        // The smoke hangs on for a moment when the shell has gone.
        shot.add<RendererGroupController>(group => group.rendersToExclude.Add(trail));
        var body = shot.addChild("Body").add<SpriteRenderer>(renderer =>
            (renderer.Sprite, renderer.SortingLayerId) = (picture, GlobalSortingsLayers.inFrontOfDefault));
        var shadow = shot.addFakeShadow(0.3f);
        shot.add<ThrownBody>(thrown => thrown.Body = body);
        // Heard across the field: far explosions lose less than far guns.
        shot.add<SfxAudioSourceController>(sound => sound.SpatialBlend = 0.65f);
        shot.addDamageVolume(blastRadius);
        return shot.add<T>(shell =>
        {
            shell.particleSystemRenderersToDisableOnImpact.AddRange([body, shadow]);
            shell.impactEffectTemplate = impact;
            shell.hitEffectTemplate = new(BattleEffects.Hit);
            shell.groundGlowEffectTemplate = BattleEffects.ShellGlow;
            shell.impactAudioClipList = Sounds.ShellExplosion;
        });
    }

    /// <summary>For an <see cref="ExplosiveProjectile"/>: whoever is within the radius is hurt.</summary>
    public static void addDamageVolume(this SceneObject shot, float radius) => shot.addChild("Blast", blast =>
    {
        blast.Active = false;
        blast.Layer = GlobalLayers.damageVolume;
        blast.add<SphereCollider>(sphere => (sphere.IsTrigger, sphere.Radius) = (true, radius));
        blast.add<DamageVolumeInflictorRedirector>();
    });
}
