using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>What the player defends and hides behind.</summary>
internal static partial class Buildings
{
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
