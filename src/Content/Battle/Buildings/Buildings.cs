using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>What the player defends and hides behind.</summary>
internal static partial class Buildings
{
    public static readonly Template Wall = Template.define("Buildings/Wall", wall =>
    {
        wall.Layer = GlobalLayers.playerTowerUnit;
        wall.add<BoxCollider>(box => box.Size = new(1.5f, 0.6f, 1.5f));
        wall.add<UpdateManager>();
        var body = wall.addBody<TrialWallAnimationManager>(Art.Wall.Rise.First);
        body.RisingAnimations = new(Art.Wall.Rise);
        body.SinkingAnimations = new(Art.Wall.Sink, AnimatorStateTags.Dying);
        wall.add<TrialBuilding>(unit => unit.Kind = SecondaryLayer.FortificationWall);
        wall.addSelector(new(2, 1.3f), middle: 0.2f);
        wall.add<SfxAudioSourceController>();
        wall.add<TrialBuildingTarget>(target =>
        {
            target.baseHealth = 100;
            target.ArmourClass = ArmourClass.Reinforced;
            target.HitAudio = createHitAudio(Sounds.WallHit);
            target.deathAudio = new() { audioClipList = Sounds.WallSinking, audioPlayBackChannel = AudioChannel.SoundFx };
            target.healthBarTemplateInstance = createBar(new(0, 0.3f, 0));
        });
        wall.add<TrialWallStates>();
        wall.addProximity(2.6f);
        var turning = wall.addChild("Turning");
        turning.addChild("Obstruction", box =>
        {
            box.Layer = GlobalLayers.obstruction;
            box.add<BoxCollider>(collider => collider.Size = new(1.8f, 0.9f, 0.35f));
        });
        var carving = turning.addChild("Carving").add<NavigationModifierVolume>(volume => volume.Size = new(2, 1, 0.35f));
        wall.add<DynamicUnitBlockingObstacle>(obstacle =>
            (obstacle.BlockingDirectionTransform, obstacle.NavMeshCarvingVolume) = (turning.Transform, carving));
        wall.add<TrialWallShape>(shape => shape.Turning = turning.Transform);
    });

    private static HealthBarTemplateInstance createBar(Vector3 offset) =>
        new(HealthBars.Human) { PositionOffset = offset, Scale = new(HealthBars.Large, 1, 1) };

    private static Audio createHitAudio(AudioClip[] clips) =>
        new() { audioClipList = clips, audioPlayBackChannel = AudioChannel.SoundFx, suppressLocalPlaybackBeforeSeconds = 2 };

    /// <summary>Enemies notice the building when they come this near.</summary>
    private static void addProximity(this SceneObject building, float radius) => building.addChild("Proximity", child =>
    {
        child.Layer = GlobalLayers.playerTowerUnit;
        child.add<SphereCollider>(sphere => (sphere.IsTrigger, sphere.Radius) = (true, radius));
        child.add<AttackableTargetProximityVolume>();
    });
}
