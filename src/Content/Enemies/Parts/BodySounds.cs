using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>
/// What an enemy's body sounds like: rounds that strike it, and wings. Belongs below the enemy, as it is quieter than its cries.
/// </summary>
internal sealed class BodySounds : CompRefEnhancedBehaviour
{
    /// <summary>Low enough that no cry is left out for it.</summary>
    private const float Loudness = 0.65f;

    private readonly Audio hits = new() { audioPlayBackChannel = AudioChannel.Enemy, suppressLocalPlaybackBeforeSeconds = 0.1f };
    private EnemyAudioSourceController player = null!;

    /// <summary>Heard for as long as it lives.</summary>
    public AudioClip? Wings { get; set; }

    public static void addTo(SceneObject enemy, EnemyValues values) => enemy.addChild("Body sounds", body =>
    {
        body.add<EnemyAudioSourceController>(player => player.Volume = Loudness);
        body.add<BodySounds>(sounds =>
        {
            sounds.hits.audioClipList = values.Armour >= ArmourClass.Tough ? Sounds.BulletHitMetal : Sounds.BulletHitFlesh;
            sounds.Wings = values.IsFlyer ? Sounds.FlyerWings : null;
        });
    });

    protected override void onCreated()
    {
        base.onCreated();
        player = getRequiredComponent<EnemyAudioSourceController>();
        var enemy = SceneObject.Parent!;
        enemy.getComponent<AttackableTarget>()!.OnRoundHitCallback.add(
            () => hits.play(SceneObject, GameRandom.Looks.Next(hits.audioClipList!.Count)));
        enemy.getComponent<SingleSpriteAnimationManager>()!
            .getAnimationStateStartCallback(AnimatorStateTags.Dying).add(() => player.stopClip(Wings));
    }

    protected override void onEnabled()
    {
        if (Wings is not null && !IsProcessingPreCacheWarmUp) player.playClipAndLoop(Wings, fadeInTime: 0.5f);
    }

    protected override void onDisabled() => player.stopClip(Wings);
}
