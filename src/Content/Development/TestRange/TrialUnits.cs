/*
 * Defines the templates that the test range places or spawns: enemies, towers, their shots, a
 * corpse, a wall and the command centre. Enemies and towers only hand values to defineEnemy and
 * defineTower, while the rest are put together here piece by piece. The order of the fields
 * matters, since static fields are set from top to bottom: Acid must stand above Spitter and
 * HeavyShell above Artillery, or these would get null and be defined without their shots.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>The units of the test range.</summary>
internal static partial class TrialUnits
{
    /// <summary>
    /// Keeps the default mouth and bite time: 9 damage every 0.6 seconds makes 15 a second if each
    /// bite hits.
    /// </summary>
    public static readonly Template Ripper = defineEnemy("Ripper", new()
    {
        Look = () => UnitLooks.Ripper,
        Health = 240,
        Speed = 0.75f,
        Length = 0.7f,
        Damage = 9,
        BiteSounds = Sounds.BiteHit,
    });

    public static readonly Template Corpse = Template.define("Test range/Corpse", corpse =>
    {
        var body = corpse.addChild("Body").add<SpriteRenderer>(renderer =>
            (renderer.SortingLayerId, renderer.SortingOrder) = (GlobalSortingsLayers.behindDefault, 2));
        var shadow = corpse.addChild("Shadow").add<SpriteRenderer>(renderer => renderer.SortingLayerId = GlobalSortingsLayers.behindDefault);
        // Follows the body's renderer, which is why the body is made first.
        shadow.SceneObject.add<BodyShadow>(follower => follower.body = body);
        corpse.add<Corpse>(dead => (dead.Body, dead.Shadow) = (body, shadow));
        // A delay of 3 and a fade of 2, so the corpse has faded 5 after it is enabled.
        corpse.add<FadeOutSpriteOnEnable>(fade => (fade.fadeDelay, fade.fadeTime) = (3, 2));
    });

    public static readonly Template Acid = Template.define("Test range/Acid", ball =>
    {
        var body = ball.addShot(Art.Effects.Drop, 0.24f, new(0.62f, 1, 0.3f), Streaks.Slime, new(0.45f, 0.8f, 0.2f, 0.85f));
        ball.add<SfxAudioSourceController>();
        // Names its victims' layer because an enemy fires it at the player's units; HeavyShell
        // leaves that layer at its default.
        ball.add<TrialShell>(shell =>
        {
            // The drop is disabled on impact; the trail isn't listed here.
            shell.particleSystemRenderersToDisableOnImpact.Add(body);
            (shell.Radius, shell.VictimLayer) = (0.5f, GlobalLayers.playerTowerUnit);
            (shell.Impact, shell.Splash) = (BattleEffects.AcidSplashes, BattleEffects.BulletHitsFlesh);
            shell.impactAudioClipList = Sounds.AcidHit;
        });
    });

    public static readonly Template Spitter = defineEnemy("Spitter", new()
    {
        Look = () => UnitLooks.Spitter,
        Health = 420,
        Speed = 0.75f,
        Length = 3,
        Damage = 26,
        BiteSounds = Sounds.AcidSpit,
        Spit = Acid,
        Mouth = Art.Spitter.Mouth,
        SecondsPerBite = 1.7f,
    });

    /// <summary>
    /// No value here says that it flies: that follows from the altitude of its look.
    /// </summary>
    public static readonly Template Flyer = defineEnemy("Flyer", new()
    {
        Look = () => UnitLooks.Flyer,
        Health = 190,
        Speed = 1.05f,
        Length = 0.8f,
        Damage = 14,
        BiteSounds = Sounds.BiteHit,
        Mouth = new(0, 0, 0.75f),
        SecondsPerBite = 1.05f,
        BlowAt = 0.58f,
    });

    public static readonly Template MachineGun = defineTower("Machine gun", new()
    {
        Look = () => UnitLooks.MachineGun1,
        Range = new(0, 3.6f),
        Damage = 2.2f,
        ShotsPerSecond = 7,
        FireSounds = Sounds.MachineGunShot,
        Muzzle = Art.MachineGun1.Muzzle,
        Loudness = 0.45f,
    });

    public static readonly Template HeavyShell = Template.define("Test range/Shell", ball =>
    {
        var body = ball.addShot(Art.Effects.Glow, 0.55f, new(1, 0.8f, 0.5f), Streaks.Smoke, new(0.9f, 0.8f, 0.7f, 0.7f));
        ball.add<SfxAudioSourceController>();
        ball.add<TrialShell>(shell =>
        {
            shell.particleSystemRenderersToDisableOnImpact.Add(body);
            (shell.Radius, shell.Impact) = (0.95f, BattleEffects.ShellExplodes);
            shell.impactAudioClipList = Sounds.ShellExplosion;
        });
    });

    /// <summary>
    /// Its shell takes flyers off its targets, and its minimum of 1.6 gives it a near range.
    /// </summary>
    public static readonly Template Artillery = defineTower("Artillery", new()
    {
        Look = () => UnitLooks.Artillery1,
        Range = new(1.6f, 6),
        Damage = 34,
        ShotsPerSecond = 0.45f,
        FireSounds = Sounds.ArtilleryShot,
        Muzzle = Art.Artillery1.Muzzle,
        TurnSpeed = 70,
        Shell = HeavyShell,
        FiringTime = 0.45f,
    });

    public static readonly Template Wall = Template.define("Test range/Wall", wall =>
    {
        wall.Layer = GlobalLayers.playerTowerUnit;
        // Square from above, unlike the long thin boxes under Turning, which have to follow the
        // wall's angle.
        wall.add<BoxCollider>(box => box.Size = new(1.5f, 0.6f, 1.5f));
        wall.add<UpdateManager>();
        var body = wall.addBody<TrialWallAnimationManager>(Art.Wall.Rise.First);
        body.RisingAnimations = new(Art.Wall.Rise);
        // Played by TrialWallAnimationManager when IsDying becomes true.
        body.SinkingAnimations = new(Art.Wall.Sink, AnimatorStateTags.Dying);
        wall.add<TrialBuilding>(unit => unit.Kind = SecondaryLayer.FortificationWall);
        wall.add<SfxAudioSourceController>();
        wall.add<TrialBuildingTarget>(target => (target.baseHealth, target.HitAudio, target.healthBarTemplateInstance) =
            (450, createHitAudio(Sounds.WallHit), addBar(new(0, 1, 0))));
        wall.add<TrialWallStates>();
        wall.addProximity(2.6f);
        // What blocks shots and what carves the navigation both hang below this child, so a single
        // rotation turns them together.
        var turning = wall.addChild("Turning");
        turning.addChild("Obstruction", box =>
        {
            box.Layer = GlobalLayers.obstruction;
            box.add<BoxCollider>(collider => collider.Size = new(1.8f, 0.9f, 0.35f));
        });
        // The same size as the cuts that TrialField.addNavigation makes for the walls in use;
        // change both together, or the carving no longer fits the cut ground.
        var carving = turning.addChild("Carving").add<NavigationModifierVolume>(volume => volume.Size = new(2, 1, 0.35f));
        wall.add<DynamicUnitBlockingObstacle>(obstacle =>
            (obstacle.BlockingDirectionTransform, obstacle.NavMeshCarvingVolume) = (turning.Transform, carving));
        // TrialWallBase calls turn on this after loading each wall, so it must be given its
        // transform here.
        wall.add<TrialWallShape>(shape => shape.Turning = turning.Transform);
    });

    public static readonly Template CommandCentre = Template.define("Test range/Command centre", centre =>
    {
        centre.Layer = GlobalLayers.playerTowerUnit;
        centre.add<BoxCollider>(box => box.Size = new(3, 1, 2));
        centre.addCommandCentre();
        // The kind tells it from a wall, since both are on the layer playerTowerUnit.
        centre.add<TrialCommandCentre>(unit => unit.Kind = SecondaryLayer.CommandCentre);
        centre.add<SfxAudioSourceController>();
        centre.add<TrialBuildingTarget>(target =>
        {
            (target.baseHealth, target.LeastHealth, target.healthBarTemplateInstance) = (3000, 30, addBar(new(0, 2.2f, 0)));
            target.HitAudio = createHitAudio(Sounds.CommandCentreHit);
        });
        // Measured from the middle: 3.4 reaches 1.9 beyond the ends of the box, which is 3 wide.
        centre.addProximity(3.4f);
    });
}
