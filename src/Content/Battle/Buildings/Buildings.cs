using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>What the player defends and hides behind.</summary>
internal static partial class Buildings
{
    /// <summary>A siege hurts many buildings at once: they are heard in turns.</summary>
    private static readonly GlobalAudioPlaybackRules underAttackRules =
        new(AudioClass.PlayerUnitUnderAttack) { SuppressPlaybackBeforeSeconds = 0.4f };

    private static HealthBarTemplateInstance createBar(Vector3 offset) =>
        new(HealthBars.Human) { PositionOffset = offset, Scale = new(HealthBars.Large, 1, 1) };

    private static Audio createHitAudio(AudioClip[] clips) => new()
    {
        audioClipList = clips,
        audioPlayBackChannel = AudioChannel.SoundFx,
        suppressLocalPlaybackBeforeSeconds = 2,
        globalAudioPlaybackRules = underAttackRules,
    };

    /// <summary>Enemies notice the building when they come this near.</summary>
    private static void addProximity(this SceneObject building, float radius) => building.addChild("Proximity", child =>
    {
        child.Layer = GlobalLayers.playerTowerUnit;
        child.add<SphereCollider>(sphere => (sphere.IsTrigger, sphere.Radius) = (true, radius));
        child.add<AttackableTargetProximityVolume>();
    });
}
