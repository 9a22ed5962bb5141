using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>A round that misses is heard where it strikes the ground. Only for the ear, so it takes no chance from the rules.</summary>
internal sealed class StraySound : CompRefEnhancedBehaviour
{
    private readonly Audio audio = new() { audioClipList = Sounds.BulletHitGround, audioPlayBackChannel = AudioChannel.SoundFx };

    protected override void onEnabled()
    {
        base.onEnabled();
        if (!IsProcessingPreCacheWarmUp) audio.play(SceneObject, GameRandom.Looks.Next(Sounds.BulletHitGround.Length));
    }
}
