using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>A level: what all of them need, the battlefield, and what only this one has.</summary>
internal static class BattleScene
{
    private const float CameraDistance = 50;

    /// <summary>Real seconds of the first look around.</summary>
    private const float FirstGlideTime = 1.4f;

    /// <summary>
    /// In square units. The widest view shows entrance, bends and command centre of a mission; the nearest one is as near as the
    /// pictures stay sharp.
    /// </summary>
    private static readonly Range ViewAreaLimits = new(70, 360);

    /// <summary>Far outside the view, the ground and all trigger volumes: released objects stay active there for a while.</summary>
    private static readonly Vector3 parkingPlace = new(0, -10000, 0);

    public static void build(Level level)
    {
        SceneParts.addPermanentManagers();
        var camera = addCamera(level);
        // Nearly all effects show a part of this picture.
        Graphics.preparePictures(Art.Effects.Glow);
        var parking = new SceneObject("Parking");
        parking.Transform.Position = parkingPlace;

        var managers = new SceneObject("Managers");
        managers.add<GlobalUpdateManager>();
        managers.add<ResourceManager>(pool => pool.FreeResourceParentTransform = parking.Transform);
        managers.add<AudioManager>();
        managers.addProgress();
        managers.add<DifficultyManager>(difficulty => difficulty.enemyDifficultySettings =
            new(MediumHealthFraction: 1, HardHealthFraction: 1.3f, SurvivalHealthFraction: 1.25f));
        managers.add<ScoreManager>(score =>
        {
            (score.standardStartingCredits, score.survivalStartingCredits) = (level.Credits.Campaign, level.Credits.Survival);
            score.earlyWaveStartCreditsPerSecond = level.EarlyCallCredits;
        });
        Targeting.addTo(managers);
        managers.add<UpgradeManager>(rules =>
        {
            rules.CanUpgradeCommandCentre = level.CanUpgradeCommandCentre;
            foreach (var family in Towers.Buildable)
            {
                var kind = family.Levels[0].Values.UnitClass;
                rules.MaxUpgradeLevelOverrides[kind] = level.HighestTowers[kind];
            }
        });
        managers.add<CommandCentreManager>(centre =>
            centre.QuickRepairSfx = new() { audioClipList = Sounds.Repair, audioPlayBackChannel = AudioChannel.UI });
        managers.add<UiAudioSourceController>();
        var air = AirSpace.add();
        CargoShips.addTo(managers, air);
        AirDrones.addTo(managers, air);
        Airstrikes.addTo(managers, air);
        managers.add<SceneVfxManager>(effects =>
        {
            effects.TeleportArriveEffectBundle = BattleEffects.TeleportArrive;
            effects.TeleportArriveFastEffectBundle = BattleEffects.TeleportArriveFast;
            effects.TeleportDepartEffectBundle = BattleEffects.TeleportDepart;
            effects.TeleportDepartFastEffectBundle = BattleEffects.TeleportDepartFast;
        });
        managers.add<InGameMusicManager>(music =>
        {
            music.introMusic = Sounds.WaitingMusic;
            music.mainGameplayMusic = Sounds.BattleMusic;
            music.lastWavesMusic = new() { Clips = [Sounds.LastWavesMusic, Sounds.BattleMusic[1]] };
            music.bossMusic = Sounds.BossMusic;
            music.resultMusic = Sounds.MenuMusic;
        });
        managers.add<RechargeableButtonManager>();
        managers.add<InputManager>();
        managers.add<InGameUIManager>(manager => BattleInterface.build(manager, level));
        var wind = managers.addChild("Wind", wind =>
        {
            wind.Active = false;
            // Quiet enough that guns and music don't step back for it.
            wind.add<SfxAudioSourceController>(sound => (sound.SpatialBlend, sound.Volume) = (0, 0.35f));
            wind.add<SfxAudioClipPlayer>(player => (player.audioClip, player.loop) = (Sounds.Wind, true));
            // Even the wind holds its breath.
            if (level.Waves.Length > 0) wind.add<DeactivateOnEnemyBossCreated>();
        });

        var scene = new SceneObject("Level");
        scene.Transform.Rotation = BattleGround.Rotation;
        var light = new SceneObject("Light", scene);
        // As it falls in all pictures.
        light.Transform.LocalRotation = Rotations.look(new(0.62f, -0.92f, -0.26f), Vector3.UnitY);
        scene.add<EnemyTrafficManager>();
        scene.add<SceneManager>(manager =>
        {
            manager.MissionIdentifier = new(level.Number);
            manager.TimeFromLossToDebrief = CommandCentreFall.Length;
            manager.LightDirection = light.Transform;
            manager.TintedSpriteMaterials.Add(PropLooks.Lifeless);
            var brightness = 0.45f + 0.55f * level.Ground.Daylight;
            manager.Tint = new(brightness, brightness, brightness);
            manager.IntroSequence = LevelCaption.build(level, camera);
            manager.DefaultParticleImpactEffect = new(BattleEffects.BulletHitsGround);
            // Not behind the loading screen.
            manager.OnLevelStartCallback.add(() =>
            {
                wind.Active = true;
                EnemyWaveSpawnManager.IfPresent?.displayFirstWaveVisualisations();
                // A developer who looks at one place has switched the limits off.
                camera.getComponent<OrthographicResizeOnStartToMaxSize>()!.Enabled =
                    !level.DoesCommandCentreLand && camera.getComponent<OrthographicCameraConstraints>()!.Enabled;
            });
        });
        BattlefieldBuilder.build(level);
        if (level.Waves.Length > 0) WaveBuilder.build(level);
        Tutorials.addTo(level);
        level.BuildExtras?.Invoke(level);
    }

    /// <summary>
    /// Begins close to the command centre and draws back at once to the widest view, which shows where the enemies come from.
    /// </summary>
    private static CameraManager addCamera(Level level)
    {
        var holder = new SceneObject("Camera");
        holder.Transform.Position = new(0, 0, -CameraDistance);
        holder.add<Camera>();
        holder.addInterference();
        var ears = holder.addChild("Ears", ears => ears.add<AudioListener>());
        holder.add<OrthographicCameraConstraints>(limits =>
        {
            limits.constrainingArea = new(-level.Ground.PictureSize / 2, level.Ground.PictureSize);
            limits.cameraViewAreaLimits = ViewAreaLimits;
        });
        holder.add<PlayerOrthographicCameraController>(view => view.proxyAudioListener = ears.Transform);
        holder.add<OrthographicResizeOnStartToMaxSize>(view =>
        {
            view.resizeTime = FirstGlideTime;
            view.Enabled = false;
        });
        return holder.add<CameraManager>(manager =>
        {
            manager.SceneStartCameraAnchor = new(BattleGround.at(level.Ground.CommandCentre), new(0.5f));
            // The battle appears when it starts, not behind the loading screen.
            manager.FadeInOnStart = false;
            manager.StartColour = Colour.Black;
        });
    }
}
