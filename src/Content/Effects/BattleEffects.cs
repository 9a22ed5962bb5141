/*
 * Builds the scene objects for shots, hits, blasts, ground marks, smoke, fire, acid and lightning.
 * The static properties give Template.define a path and a callback, which hangs particle looks,
 * renderers and the components that run them on an object. Families that differ only in numbers,
 * colours or pictures go through defineHit, defineShellBlast, defineStain, defineBolt and
 * defineDischarge. Some templates point at others, as a blast does at the mark it leaves. The
 * callbacks read shared static values such as ground, nearer and lying, so these must be set
 * before a callback runs.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>
/// What weapons, units and buildings show in a battle, ready for the pool. All stand on the ground: up is away from it.
/// </summary>
public static partial class BattleEffects
{
    /// <summary>
    /// Quaternion.CreateFromAxisAngle takes radians, so 90 * Degrees gives it about 1.571.
    /// </summary>
    private const float Degrees = MathF.PI / 180;

    private static readonly Colour blood = Colour.parse("#63C22C");
    /// <summary>
    /// Ground hits, bombs, walkers, walls and the shock wave all take their dust from this colour,
    /// some after mixing in white, so a change here shows in each of them.
    /// </summary>
    private static readonly Colour dust = Colour.parse("#AC8E6E");

    /// <summary>Turns what was made upright so that it stands on the tilted battlefield.</summary>
    private static readonly Quaternion ground = BattleGround.Rotation;

    /// <summary>For the parts of a blast: nearer to the viewer than those whom it hits, though seen at the same place.</summary>
    private static readonly Vector3 nearer = Vector3.Transform(-Vector3.UnitZ * 0.5f, Quaternion.Conjugate(ground));

    /// <summary>Turns a sprite so that it lies on the ground.</summary>
    private static readonly Quaternion lying = Quaternion.CreateFromAxisAngle(Vector3.UnitX, 90 * Degrees);

    /// <summary>A faint streak for each shot, and the glowing rounds that fly along it.</summary>
    public static Template Tracer { get; } = Template.define("Effects/Tracer", tracer =>
    {
        // The streak sits on the tracer itself, while each round below gets a child of its own and
        // can be moved apart from it.
        var streak = addStreak(tracer, Streaks.Ray, 0.1f, new Colour(1, 0.45f, 0.12f, 0.35f));
        tracer.add<TracerFireEffect>();
        // The length comes from TracerRounds, so the number of lines made here always matches what
        // that component counts on.
        var rounds = new LineRenderer[TracerRounds.Count];
        for (var i = 0; i < rounds.Length; i++) rounds[i] = addStreak(tracer.addChild("Round"), Streaks.Round, 0.16f, new Colour(1, 0.78f, 0.42f));
        tracer.add<TracerRounds>(flight => (flight.Streak, flight.Rounds) = (streak, rounds));
    });

    /// <summary>All that is seen of a machine gun's shot.</summary>
    public static Template GunShot { get; } = Template.define("Effects/Gun shot", shot =>
    {
        // GunShotEffect fetches the ParticleSystemController when it is created and replays this
        // flash through it for each round of the burst, moving the whole object from barrel to
        // barrel.
        shot.addMuzzleFlash();
        shot.add<ParticleSystemController>();
        shot.add<GunShotEffect>();
    });

    /// <summary>Sits on the barrel of a gun that throws shells: play it for each shot.</summary>
    public static Template HeavyMuzzleFlash { get; } = Template.define("Effects/Heavy muzzle flash", flash =>
    {
        flash.addMuzzleFlash(1.25f);
        // With size 0.5 the smoke leaves the barrel at speeds from 0.3 to 2.25, in clouds 0.3 to
        // 0.55 wide.
        flash.addMuzzleSmoke(new Colour(0.8f, 0.77f, 0.73f, 0.85f), 0.5f);
        flash.add<ParticleSystemController>();
    });

    /// <summary>
    /// GunShotEffect loads this for the first round of a burst only and calls apply on the
    /// ParticleEffect that defineHit has added, so the template can't do without that component.
    /// </summary>
    public static Template BulletHitsFlesh { get; } = defineHit("Effects/Bullet hits flesh", hit =>
    {
        hit.addPuff(blood.withAlpha(0.6f), 0.13f);
        hit.addSparks(4, 1.8f);
        hit.addGlint(new Colour(1, 0.85f, 0.55f, 0.8f), 0.45f);
    });

    public static Template BulletHitsGround { get; } = defineHit("Effects/Bullet hits ground", hit =>
    {
        // More than twice the puff on flesh (0.34 against 0.13). Since addPuff derives speed as
        // well as size from this number, the dust also flies farther.
        hit.addPuff(dust.withAlpha(0.55f), 0.34f);
        hit.addSparks(3, 1.6f);
        // Both sound components are added inside the callback, so they come before the particle
        // controller and the ParticleEffect that defineHit adds afterwards.
        hit.add<SfxAudioSourceController>();
        hit.add<StraySound>();
    });

    /// <summary>
    /// Metal throws no cloud. It is told apart by its many fast sparks: 9 at 3, against 4 at 1.8 on
    /// flesh.
    /// </summary>
    public static Template BulletHitsMetal { get; } = defineHit("Effects/Bullet hits metal", hit =>
    {
        hit.addGlint(new Colour(1, 0.8f, 0.5f, 0.9f), 0.5f);
        hit.addSparks(9, 3);
    });

    /// <summary>
    /// The size drives both fire and smoke: 0.85 here gives lingering smoke of 0.85 * 0.9 = 0.765.
    /// </summary>
    public static Template ShellExplodes { get; } = defineShellBlast("Effects/Shell explodes", 0.85f);

    public static Template HeavyShellExplodes { get; } = defineShellBlast("Effects/Heavy shell explodes", 1.1f);

    public static Template RocketExplodes { get; } = defineShellBlast("Effects/Rocket explodes", 0.6f);

    /// <summary>One blast brings on the next, out to the rim of its circle.</summary>
    public static Template BombExplodes { get; } = Template.define("Effects/Bomb explodes", blast =>
    {
        // Everything in the blast scales with this: the dust gets 1.9 * 1.5 = 2.85, and the smoke
        // the full 1.9, where defineShellBlast takes off a tenth.
        const float size = 1.9f;
        blast.Transform.Rotation = ground;
        // The offset is given in the blast's own tilted frame. As nearer was turned back by the
        // inverse of ground, it comes out as 0.5 along the world's -Z, which holds only while the
        // root keeps the rotation set above.
        blast.addExplosion(size).Transform.LocalPosition = nearer;
        blast.addFollowingBlasts(size).Transform.LocalPosition = nearer;
        blast.addDust(size * 1.5f, dust.withAlpha(0.5f));
        blast.addLingeringSmoke(size);
        blast.add<ParticleSystemController>();
        // A bomb leaves the large burn mark, not the ScorchMark of the shells, which is one reason
        // why it doesn't go through defineShellBlast.
        blast.add<ParticleImpactEffect>(impact => impact.impactDecalTemplate = LargeBurnMark);
    });

    /// <summary>Where a shell is about to land: it grows as the shell comes down.</summary>
    public static Template ShellGlow { get; } = Template.define("Effects/Shell glow", glow =>
    {
        glow.Transform.Rotation = ground;
        // The rotation is split in two: the root takes the tilt of the battlefield, and the child
        // lays the picture flat within it.
        glow.addChild("Picture", picture =>
        {
            picture.Transform.LocalRotation = lying;
            // Dividing by the picture's width makes the glow 2.6 wide whatever the size of the
            // art: a sprite 1.3 wide gets the scale 2.
            picture.Transform.LocalScale = new(2.6f / Art.Effects.Glow.Size.X);
            // The order is -10 + 1 = -9, one step above the stains in the same layer, so the glow
            // is drawn over old scorch marks and not under them.
            picture.add<SpriteRenderer>(light =>
            {
                (light.Sprite, light.SharedMaterial, light.Colour) = (Art.Effects.Glow, Glowing, new(1, 0.55f, 0.22f, 0.7f));
                (light.SortingLayerId, light.SortingOrder) = (GlobalSortingsLayers.behindDefault, StainOrder + 1);
            });
        });
        glow.add<LightDecalEffect>();
    });

    /// <summary>
    /// The mark stays for 10 seconds and then takes 3 to fade, so it is gone after 13. The last
    /// argument adds only how it appears.
    /// </summary>
    public static Template ScorchMark { get; } = defineStain("Effects/Scorch mark", Art.Effects.Scorch, 1.5f,
        Colour.White.withAlpha(0.55f), 10, picture =>
        {
            picture.add<FadeableSpriteRenderer>();
            // Without a delay, the mark comes up within 0.15 seconds, while the blast still covers
            // the place.
            picture.add<FadeInFadeablesOnStart>(fade => (fade.fadeDelay, fade.fadeTime) = (0, 0.15f));
        });

    /// <summary>
    /// It lasts 9 + 3 = 12 seconds. Instead of fading in like the scorch mark, it spreads from
    /// small to full size in a quarter of a second.
    /// </summary>
    public static Template Splat { get; } = defineStain("Effects/Splat", Art.Effects.Splat, 1.15f, Colour.White.withAlpha(0.92f), 9,
        picture => picture.add<ScaleUpOnEnable>(growth => growth.scaleTimeInSeconds = 0.25f));

    /// <summary>A drop that came flying along forward.</summary>
    public static Template Spatter { get; } = Template.define("Effects/Spatter", mark =>
    {
        mark.addChild("Picture", picture =>
        {
            // The quarter turn about x takes the picture's y to z, so the long side of the drop
            // points along forward, the way it flew.
            picture.Transform.LocalRotation = lying;
            // The factors squeeze the width and stretch the length: 0.55 * 0.11 = 0.0605 wide and,
            // for a square picture, 1.2 * 0.11 = 0.132 long.
            picture.Transform.LocalScale = new Vector3(0.55f, 1.2f, 1) * (0.11f / Art.Effects.Drop.Size.X);
            picture.add<SpriteRenderer>(drop =>
            {
                (drop.Sprite, drop.Colour) = (Art.Effects.Drop, Colour.lerp(blood, Colour.Black, 0.5f).withAlpha(0.8f));
                (drop.SortingLayerId, drop.SortingOrder) = (GlobalSortingsLayers.behindDefault, StainOrder);
            });
        });
        mark.add<MaterialGroupStencilValueController>();
        // Gone after 5 + 3 = 8 seconds, sooner than the big stains, as several of these drops can
        // come from one body.
        mark.add<FadeOutSpriteOnEnable>(fade => (fade.fadeDelay, fade.fadeTime) = (5, 3));
    });

    /// <summary>A heavy round drags smoke along. Belongs below the gun.</summary>
    public static void addWake(SceneObject wake)
    {
        // The negative attraction drives particles away from the axis, where the positive one of
        // Graze draws them in. Together with the push this opens a lane in the smoke along the
        // round's path.
        wake.add<ParticleForceField>(field =>
        {
            (field.Shape, field.StartRange, field.EndRange) = (ParticleForceShape.Cylinder, 0.15f, 0.6f);
            // Up is where the round came from.
            (field.Push, field.Attraction) = (new(0, -9, 0), -6);
        });
        wake.add<GunParticleForceFieldController>(controller => controller.disableDelayAfterImpact = 0.1f);
    }

    /// <summary>Whoever a heavy round grazes draws its sparks.</summary>
    public static Template Graze { get; } = Template.define("Effects/Graze", graze =>
        graze.add<ParticleForceField>(field => (field.EndRange, field.Attraction, field.Drag) = (0.8f, 30, 3)));

    /// <summary>Where a heavy walker puts down its feet.</summary>
    public static Template WalkerDust { get; } = defineHit("Effects/Walker dust", step => step.addDust(0.42f, dust.withAlpha(0.42f)));

    /// <summary>Along the foot of a wall that comes out of the ground. The length lies on x.</summary>
    public static Template WallDust { get; } = Template.define("Effects/Wall dust", wall =>
    {
        wall.Transform.Rotation = ground;
        // Calls the overload below, which a wall can also use on itself, so that both ways give
        // the same dust.
        wall.addWallDust();
    });

    public static void addWallDust(this SceneObject wall)
    {
        // The three-argument call goes to ParticleLooks and not back to this method. A length of
        // 1.9 makes 34 * 1.9 = 64.6 clouds and 16 * 1.9 = 30.4 stones a second.
        wall.addWallDust(Colour.lerp(dust, Colour.White, 0.3f).withAlpha(0.6f), 1.9f);
        // This adds the controller too, which is why WallDust has none of its own. Inside the
        // lambda, dust is the controller and hides the colour of that name. The curve lets clouds
        // born late come out much fainter, so the dust thins out instead of stopping at once.
        wall.add<ParticleSystemController>(dust =>
            dust.particleAlphaOverEmissionLifeTime = Curve.smooth((0, 0.65f), (0.5f, 0.6f), (1, 0.1f)));
    }

    /// <summary>Out of a building that has taken much damage.</summary>
    public static Template DamageSmoke { get; } = Template.define("Effects/Damage smoke", smoke =>
    {
        smoke.Transform.Rotation = ground;
        // The smoke stands behind the flames and begins above them.
        var column = smoke.addSmoke(1, new Colour(0.15f, 0.14f, 0.135f, 0.42f));
        column.Transform.LocalPosition = new(0, 0, 0.2f);
        // Only the place where smoke is born is raised, by 0.85. The object that addSmoke returns
        // must carry a ParticleSystem, or this line throws.
        column.getComponent<ParticleSystem>()!.Shape.Position = new(0, 0.85f, 0);
        smoke.addFire(0.6f);
        smoke.add<ParticleSystemController>();
    });

    /// <summary>The first that is seen of damage.</summary>
    public static Template ThinSmoke { get; } = Template.define("Effects/Thin smoke", smoke =>
    {
        smoke.Transform.Rotation = ground;
        // Smaller and a little lighter than DamageSmoke, and without flames, so that the two
        // stages of damage can be told apart.
        smoke.addSmoke(0.65f, new Colour(0.2f, 0.19f, 0.18f, 0.4f));
        smoke.add<ParticleSystemController>();
    });

    public static Template SmallFire { get; } = Template.define("Effects/Small fire", fire =>
    {
        fire.Transform.Rotation = ground;
        fire.addFire(0.42f);
        fire.add<ParticleSystemController>();
    });

    /// <summary>Flames on a living unit, as strong as it burns.</summary>
    public static Template BurningUnit { get; } = Template.define("Effects/Burning unit", fire =>
    {
        fire.Transform.Rotation = ground;
        fire.addFire(0.5f);
        // Takes the place of the plain ParticleSystemController that the other fires use, because
        // here the flames have to follow how strongly the unit burns.
        fire.add<FlameBurningParticleSystemController>();
        fire.add<MaintainOffsetsRelativeToParentUnit>();
    });

    /// <summary>Slime bursts on what the acid hits.</summary>
    public static Template AcidSplashes { get; } = Template.define("Effects/Acid splashes", splash =>
    {
        // The clip below finds its targets by the names of these children, so renaming Slime or
        // Gleam here means renaming it there as well.
        splash.addChild("Slime").add<SpriteRenderer>(slime => slime.Sprite = Art.Effects.Splat.First);
        splash.addChild("Gleam").add<SpriteRenderer>(gleam =>
        {
            gleam.Sprite = Art.Effects.Glow;
            gleam.Colour = new(0.5f, 1, 0.2f);
            gleam.SharedMaterial = Glowing;
        });
        // The slime bursts from 0.15 to 0.5 in the first tenth of a second, hops up a little, then
        // sinks to -0.12 while it fades. The gleam loses most of its light by 0.2, and both reach
        // alpha 0 at 0.4, the end of the clip, so nothing is cut off in sight.
        var clip = new AnimationClip("Acid splashes", 0.4f)
            .scale("Slime", Curve.smooth((0, 0.15f), (0.1f, 0.5f), (0.4f, 0.62f)))
            .position("Slime", y: Curve.smooth((0, 0), (0.12f, 0.05f), (0.4f, -0.12f)))
            .alpha("Slime", Curve.smooth((0, 1), (0.15f, 0.95f), (0.4f, 0)))
            .scale("Gleam", Curve.smooth((0, 0.5f), (0.2f, 1), (0.4f, 1)))
            .alpha("Gleam", Curve.smooth((0, 0.7f), (0.2f, 0.2f), (0.4f, 0)));
        var graph = new AnimatorGraph("Acid splashes");
        graph.addState("Splash", clip);
        splash.add<Animator>(animator => animator.Graph = graph);
        splash.add<SfxAudioSourceController>();
        // The duration is read from the clip, so the two stay equal when the clip is changed.
        // AcidFumes is initialised further down, so this callback must not run before the class
        // has set its static members.
        splash.add<AnimationImpactEffect>(impact => (impact.animationDuration, impact.impactDecalTemplate) = (clip.Length, AcidFumes));
    });

    /// <summary>What the acid has hit goes on smoking for a moment.</summary>
    public static Template AcidFumes { get; } = Template.define("Effects/Acid fumes", fumes =>
    {
        fumes.addChild("Cloud", cloud =>
        {
            cloud.add<Upright>();
            // The cloud starts with alpha 0, the same as the clip's first key, so it doesn't show
            // before the animation takes hold.
            cloud.add<SpriteRenderer>(smoke => (smoke.Sprite, smoke.Colour) = (Art.Effects.Smoke.First, new(0.55f, 0.8f, 0.25f, 0)));
        });
        // Serves as the clip's length and as the time of the last keys, so that they move
        // together. It must stay above 0.3, where the alpha has its middle key.
        const float seconds = 1.6f;
        var clip = new AnimationClip("Acid fumes", seconds)
            .scale("Cloud", Curve.smooth((0, 0.25f), (seconds, 0.8f)))
            .position("Cloud", y: Curve.smooth((0, 0.05f), (seconds, 0.75f)))
            .alpha("Cloud", Curve.smooth((0, 0), (0.3f, 0.5f), (seconds, 0)));
        var graph = new AnimatorGraph("Acid fumes");
        // Gone has no clip: it is there so that Rising has a state to go to. Leaving Rising at the
        // end of its clip is what sets off ReleaseOnStateExit and gives the object back.
        graph.addState("Rising", clip).with(new ReleaseOnStateExit()).to(graph.addState("Gone")).atClipEnd();
        fumes.add<Animator>(animator => animator.Graph = graph);
        // A used instance has ended in Gone. Unless its animator is reset, a reused one would not
        // play Rising again.
        fumes.add<ResetAnimatorsOnLoadFromCache>();
    });

    /// <summary>From a plasma gun to its target, and on to the next ones.</summary>
    public static Template Bolt { get; } = defineBolt("Effects/Bolt", 0.5f, 1);

    /// <summary>
    /// Lasts as long as the plain bolt and differs only in being thicker and gold.
    /// </summary>
    public static Template OverchargedBolt { get; } = defineBolt("Effects/Overcharged bolt", 0.5f, 1.7f, LightningColour.Gold);

    /// <summary>Feeds a ball of lightning.</summary>
    public static Template BallTrunk { get; } = defineBolt("Effects/Ball trunk", 1.4f, 1.3f);

    /// <summary>
    /// Lives 0.7 seconds, half as long as the trunk, and is thinner.
    /// </summary>
    public static Template BallBranch { get; } = defineBolt("Effects/Ball branch", 0.7f, 1.1f);

    public static Template LightningBall { get; } = Template.define("Effects/Lightning ball", ball =>
    {
        ball.addPlasma(1.1f);
        ball.add<ParticleSystemController>();
        // The body has the same 1.1 as the plasma above, so the arcs run over the ball that is
        // seen. Change both together.
        ball.addLightning().Body = new(1.1f);
        ball.add<SfxAudioSourceController>();
        ball.add<PlasmaLightningBallController>(controller =>
            controller.crackleAudio = new() { audioClipList = Sounds.BallCrackle, audioPlayBackChannel = AudioChannel.SoundFx });
    });

    /// <summary>On those that lightning has struck.</summary>
    public static Template Discharge { get; } = defineDischarge("Effects/Discharge", LightningColour.Blue);

    public static Template OverchargedDischarge { get; } = defineDischarge("Effects/Overcharged discharge", LightningColour.Gold);

    /// <summary>Arcs over a gun for as long as it is overcharged.</summary>
    public static void addOvercharge(this SceneObject gun) => gun.addChild("Overcharge", arcs =>
    {
        var lightning = arcs.addLightning();
        (lightning.Body, lightning.Thickness, lightning.Colour) = (new(1.5f, 1.2f), 1.3f, LightningColour.Gold);
        // Sets the start and strength of the arcs each frame: 1 while the tower's special attack
        // is in progress, otherwise 0. It looks for the Weapon among its parents and leaves itself
        // out, so this child must hang below a gun.
        arcs.add<OverchargeArcs>();
    });

    private static Template defineDischarge(string path, LightningColour colour) => Template.define(path, discharge =>
    {
        discharge.addLightning().Colour = colour;
        discharge.add<ElectricalSurfaceDischarge>();
    });

    /// <summary>
    /// The seconds become the bolt's life time, and the colour is blue unless the caller says
    /// otherwise.
    /// </summary>
    private static Template defineBolt(string path, float seconds, float thickness, LightningColour colour = LightningColour.Blue) => Template.define(path, bolt =>
    {
        var lightning = bolt.addLightning();
        (lightning.Thickness, lightning.Colour) = (thickness, colour);
        bolt.add<LightningFiringEffect>(effect => effect.boltLifeTime = seconds);
    });

    /// <summary>It outshines all units.</summary>
    private static LightningRenderer addLightning(this SceneObject holder) => holder.add<LightningRenderer>(lightning =>
        (lightning.SharedMaterial, lightning.SortingLayerId) = (Streaks.Spot, GlobalSortingsLayers.inFrontOfDefault));

    private static LineRenderer addStreak(SceneObject holder, Material material, float width, Colour colour) =>
        holder.add<LineRenderer>(line =>
        {
            line.SharedMaterial = material;
            line.Width = width;
            line.Colour = colour;
        });

    /// <summary>
    /// Shared by shells and rockets, which differ only in path and size. The mark they leave is the
    /// same ScorchMark, whatever the size of the blast.
    /// </summary>
    private static Template defineShellBlast(string path, float size) => Template.define(path, blast =>
    {
        blast.Transform.Rotation = ground;
        blast.addExplosion(size).Transform.LocalPosition = nearer;
        blast.addLingeringSmoke(size * 0.9f);
        blast.add<ParticleSystemController>();
        // ScorchMark is initialised after the blasts that use it, so it is read here when the
        // callback runs. Reading it earlier would give null.
        blast.add<ParticleImpactEffect>(impact => impact.impactDecalTemplate = ScorchMark);
    });

    /// <summary>
    /// The frame for small effects that stand on the ground. The caller's build adds only the
    /// looks.
    /// </summary>
    private static Template defineHit(string path, Action<SceneObject> build) => Template.define(path, hit =>
    {
        hit.Transform.Rotation = ground;
        // Runs after the rotation is set and before the controller is added, so the particle
        // systems are already there when the controller arrives.
        build(hit);
        hit.add<ParticleSystemController>();
        hit.add<ParticleEffect>();
    });

    /// <summary>
    /// The seconds count until the fade begins, not until the mark is gone: the 3 seconds of fading
    /// come on top.
    /// </summary>
    private static Template defineStain(string path, SpriteSheet pictures, float size, Colour colour, float seconds,
        Action<SceneObject> addEntrance) =>
        Template.define(path, stain =>
    {
        stain.Transform.Rotation = ground;
        stain.addChild("Picture", picture =>
        {
            // The scale is worked out from the first picture alone: with size 1.5 and a picture 3
            // wide it is 0.5. Other pictures of the sheet should have the same width, or they come
            // out larger or smaller.
            picture.Transform.LocalScale = new(size / pictures.First.Size.X);
            picture.add<SpriteRenderer>(sprite =>
            {
                (sprite.Sprite, sprite.Colour) = (pictures.First, colour);
                (sprite.SortingLayerId, sprite.SortingOrder) = (GlobalSortingsLayers.behindDefault, StainOrder);
            });
            // No rotation is set on the picture here, unlike in ShellGlow and Spatter. The
            // variation gets lying along with the pictures, so it has both to work with.
            picture.add<StainVariation>(variation => (variation.Pictures, variation.Lying) = (pictures, lying));
            // The entrance gets the picture and not the root, so fading in or growing leaves the
            // root's rotation and scale alone.
            addEntrance(picture);
        });
        stain.add<MaterialGroupStencilValueController>();
        stain.add<FadeOutSpriteOnEnable>(fade => (fade.fadeDelay, fade.fadeTime) = (seconds, 3));
    });
}
