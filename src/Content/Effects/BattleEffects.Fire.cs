/*
 * Defines fire on the ground and what it leaves: flames, walls of fire, napalm, glowing shell
 * craters and burn marks. The areas that burn are trigger colliders on the damageVolume layer,
 * each with a component such as FlameWall or RadioactiveArea that is given the templates or the
 * collider it works with. defineGroundFire and defineBurnMark build the flames and marks handed to
 * such components. Static initialisers run from top to bottom, so a template passed as an argument
 * to another must be declared above it.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class BattleEffects
{
    private const float WallRadius = 0.42f;
    /// <summary>
    /// Used for the flames and for the lifetime of the burning place, so that the heat ends with
    /// the fire one sees.
    /// </summary>
    private const float GroundFireTime = 2.2f;

    private static readonly Template groundFlames = defineGroundFire("Effects/Ground flames", 0.22f, 0.42f, 20, GroundFireTime);

    /// <summary>Where fire has been on the ground.</summary>
    public static Template BurnMark { get; } = defineBurnMark("Effects/Burn mark", 1.1f, 0.3f, _ => { });

    public static Template LargeBurnMark { get; } = defineBurnMark("Effects/Large burn mark", 4.6f, 0.6f, addEmbers);

    /// <summary>One place of a wall of fire.</summary>
    public static Template WallFlames { get; } = defineGroundFire("Effects/Wall flames", 0.28f, 0.62f, 34, 4);

    /// <summary>
    /// Has to burn for 4 seconds like WallFlames, because defineFlameWall counts in fractions of
    /// that time: 0.8 * 4 gives the 3.2 seconds noted there.
    /// </summary>
    public static Template HotWallFlames { get; } = defineGroundFire("Effects/Hot wall flames", 0.28f, 0.5f, 16, 4,
        fire => fire.addBlueFlames(0.3f, 0.5f, 4));

    /// <summary>Where a jet has swept over the ground.</summary>
    public static Template GroundFire { get; } = Template.define("Effects/Ground fire", place =>
    {
        place.Layer = GlobalLayers.damageVolume;
        place.add<SphereCollider>(heat => (heat.IsTrigger, heat.Radius) = (true, 0.3f));
        place.add<FlameGroundBurn>(fire =>
        {
            (fire.flameParticleTemplate, fire.scorchMarkTemplate) = (groundFlames, BurnMark);
            fire.lifeTime = GroundFireTime;
        });
    });

    /// <summary>Burning fuel on the road, as long as its cannon swept.</summary>
    public static Template FlameWall { get; } = defineFlameWall("Effects/Flame wall", WallFlames);

    /// <summary>
    /// Differs from FlameWall in its flames alone; collider, sound and scorch marks are the same.
    /// </summary>
    public static Template HotFlameWall { get; } = defineFlameWall("Effects/Hot flame wall", HotWallFlames);

    /// <summary>Fuel that splashes on the ground and spreads.</summary>
    public static Template FuelSplash { get; } = Template.define("Effects/Fuel splash", splash =>
    {
        splash.Transform.Rotation = ground;
        splash.addFuelSplash();
        splash.add<ParticleSystemController>();
        splash.add<SfxAudioSourceController>();
    });

    public static Template NapalmPool { get; } = Template.define("Effects/Napalm pool", pool =>
    {
        pool.Transform.Rotation = ground;
        pool.Layer = GlobalLayers.damageVolume;
        pool.add<SphereCollider>(heat => heat.IsTrigger = true);
        pool.addGroundFire(1.65f, 1.05f, 135, 7.5f);
        pool.add<ParticleSystemController>();
        pool.add<SfxAudioSourceController>();
        pool.add<NapalmPool>(fire =>
        {
            fire.scorchMarkTemplate = LargeBurnMark;
            fire.ignitionAudio = new() { audioClipList = Sounds.PoolIgnition, audioPlayBackChannel = AudioChannel.SoundFx };
            fire.burningAudio = new() { audioClipList = Sounds.BurningWall, audioPlayBackChannel = AudioChannel.SoundFx };
        });
    });

    /// <summary>A shell that goes on glowing where it has landed.</summary>
    public static Template HotShellExplodes { get; } = Template.define("Effects/Hot shell explodes", blast =>
    {
        // Shared by the glowing ground and the heat collider, so that the damage reaches as far as
        // the glow.
        const float radius = 1.2f;
        blast.Transform.Rotation = ground;
        blast.Layer = GlobalLayers.damageVolume;
        blast.addExplosion(1).Transform.LocalPosition = nearer;
        blast.addHotGround(radius, 6);
        blast.add<ParticleSystemController>();
        blast.add<ParticleImpactEffect>(impact => impact.impactDecalTemplate = ScorchMark);
        var heat = blast.add<SphereCollider>(sphere => (sphere.IsTrigger, sphere.Radius) = (true, radius));
        blast.add<RadioactiveArea>(area =>
        {
            area.damageVolumeCollider = heat;
            // Five values in the order of the armour classes, falling from 60 to 45.
            area.damageByArmourClass = [60, 57, 54, 51, 45];
        });
    });

    /// <summary>On those who stand on glowing ground.</summary>
    public static Template ScorchedUnit { get; } = Template.define("Effects/Scorched unit", glow =>
    {
        glow.Transform.Rotation = ground;
        glow.addSearing();
        glow.add<RadiationBurningParticleSystemController>();
    });

    /// <summary>Rises from an elite alien's body for as long as it lives.</summary>
    public static Template ToxicVapour { get; } = Template.define("Effects/Toxic vapour", vapour =>
    {
        vapour.Transform.Rotation = ground;
        vapour.addToxicVapour();
        vapour.add<ParticleSystemController>();
    });

    private static Template defineFlameWall(string path, Template flames) => Template.define(path, wall =>
    {
        wall.Layer = GlobalLayers.damageVolume;
        // The capsule runs along the wall's own Z axis with a radius of 0.42; its length is not
        // set here.
        wall.add<CapsuleCollider>(heat => (heat.IsTrigger, heat.Axis, heat.Radius) = (true, CapsuleAxis.Z, WallRadius));
        wall.add<SfxAudioSourceController>(sound => sound.Volume = 0.6f);
        wall.add<FlameWall>(fire =>
        {
            // Each place burns for 3.2 seconds.
            fire.shrinkDelayAFractionOfParticleDuration = 0.8f;
            (fire.flameParticleTemplate, fire.scorchMarkTemplate) = (flames, BurnMark);
            fire.burningAudio = new() { audioClipList = Sounds.BurningWall, audioPlayBackChannel = AudioChannel.SoundFx };
        });
    });

    /// <summary>
    /// Makes a stain that fades in over 0.8 seconds without delay. addMore is called without a null
    /// test, so a caller with nothing to add passes an empty callback, as BurnMark does.
    /// </summary>
    private static Template defineBurnMark(string path, float size, float alpha, Action<SceneObject> addMore) =>
        defineStain(path, Art.Effects.Scorch, size, Colour.White.withAlpha(alpha), 9, picture =>
        {
            picture.add<FadeableSpriteRenderer>();
            picture.add<FadeInFadeablesOnStart>(fade => (fade.fadeDelay, fade.fadeTime) = (0, 0.8f));
            addMore(picture);
        });

    /// <summary>The soil glows where the fire was hottest, and cools down.</summary>
    private static void addEmbers(SceneObject mark)
    {
        var embers = mark.addChild("Embers");
        // Makes the glow 0.7 times as wide as the scorch, whatever the size of either sprite: with
        // 4 units for the scorch and 2 for the glow the scale is 0.7 * 4 / 2 = 1.4, and 2 * 1.4 =
        // 2.8.
        embers.Transform.LocalScale = new(0.7f * Art.Effects.Scorch.First.Size.X / Art.Effects.Glow.Size.X);
        // Sorted one above StainOrder, so that the glow lies on the scorch and not under it.
        var glow = embers.add<SpriteRenderer>(light =>
        {
            (light.Sprite, light.SharedMaterial, light.Colour) = (Art.Effects.Glow, Glowing, new(1, 0.32f, 0.08f, 0.5f));
            (light.SortingLayerId, light.SortingOrder) = (GlobalSortingsLayers.behindDefault, StainOrder + 1);
        });
        embers.add<RendererGroupController>();
        // The glow is gone after 0.5 + 4 = 4.5 seconds. It isn't released then, being only a part
        // of the mark.
        embers.add<FadeOutRendererOnStart>(cooling => (cooling.fadeDelay, cooling.fadeTime, cooling.releaseOnFadeOut) = (0.5f, 4, false));
        // They cool by a material of their own, which nobody else may replace.
        mark.Parent!.add<RendererGroupController>(group => group.rendersToExclude.Add(glow));
    }

    private static Template defineGroundFire(string path, float radius, float size, float density, float seconds,
        Action<SceneObject>? addMore = null) => Template.define(path, fire =>
    {
        fire.Transform.Rotation = ground;
        fire.addGroundFire(radius, size, density, seconds);
        // Runs before the controller is added, so that extra flames are already in place by then.
        addMore?.Invoke(fire);
        fire.add<ParticleSystemController>();
        fire.add<ParticleSystemRecycler>();
    });
}
