using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>A level: what all of them need, the battlefield, and what only this one has.</summary>
internal static class BattleScene
{
    private const float CameraDistance = 50;

    /// <summary>Half the height of the view, in units.</summary>
    private const float ViewSize = 7.5f;

    /// <summary>Far outside the view, the ground and all trigger volumes: released objects stay active there for a while.</summary>
    private static readonly Vector3 parkingPlace = new(0, -10000, 0);

    public static void build(Level level)
    {
        SceneParts.addPermanentManagers();
        addCamera();
        // Nearly all effects show a part of this picture.
        Graphics.preparePictures(Art.Effects.Glow);
        var parking = new SceneObject("Parking");
        parking.Transform.Position = parkingPlace;

        var managers = new SceneObject("Managers");
        managers.add<GlobalUpdateManager>();
        managers.add<ResourceManager>(pool => pool.FreeResourceParentTransform = parking.Transform);
        managers.add<AudioManager>();
        managers.add<DifficultyManager>();
        managers.add<ScoreManager>(score =>
            (score.standardStartingCredits, score.survivalStartingCredits) = (level.Credits.Medium, level.Credits.Survival));
        managers.add<SceneVfxManager>(effects =>
        {
            effects.TeleportArriveEffectBundle = BattleEffects.TeleportArrive;
            effects.TeleportArriveFastEffectBundle = BattleEffects.TeleportArriveFast;
            effects.TeleportDepartEffectBundle = BattleEffects.TeleportDepart;
            effects.TeleportDepartFastEffectBundle = BattleEffects.TeleportDepartFast;
        });
        managers.add<InGameMusicManager>(music => music.Music = Sounds.BattleMusic);
        managers.add<InGameUIManager>(BattleInterface.build);
        var wind = managers.addChild("Wind", wind =>
        {
            wind.Active = false;
            wind.add<SfxAudioSourceController>(sound => sound.SpatialBlend = 0);
            wind.add<SfxAudioClipPlayer>(player => (player.audioClip, player.loop) = (Sounds.Wind, true));
        });

        var scene = new SceneObject("Level");
        scene.Transform.Rotation = BattleGround.Rotation;
        var light = new SceneObject("Light", scene);
        light.Transform.LocalRotation = Quaternion.CreateFromYawPitchRoll(0.6f, 0.9f, 0);
        scene.add<SceneManager>(manager =>
        {
            manager.MissionIdentifier = new(level.Number);
            manager.LightDirection = light.Transform;
            // Not behind the loading screen.
            manager.OnLevelStartCallback += () => wind.Active = true;
        });
        BattlefieldBuilder.build(level);
        level.BuildExtras(level);
    }

    private static void addCamera()
    {
        var holder = new SceneObject("Camera");
        holder.Transform.Position = new(0, 0, -CameraDistance);
        holder.add<Camera>(camera => camera.OrthographicSize = ViewSize);
        holder.addChild("Ears", ears => ears.add<AudioListener>());
        // The battle appears when it starts, not behind the loading screen.
        holder.add<CameraManager>(manager => (manager.FadeInOnStart, manager.StartColour) = (false, Colour.Black));
    }
}
