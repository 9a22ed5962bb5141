namespace Redoubt.Content;

/// <summary>The motors of a tower that unfolds or folds.</summary>
internal sealed class FoldingSounds : CompRefEnhancedBehaviour
{
    private readonly Audio unfolding = new() { audioClipList = Sounds.TurretUnpack, audioPlayBackChannel = AudioChannel.Turret };
    private readonly Audio folding = new() { audioClipList = Sounds.TurretPack, audioPlayBackChannel = AudioChannel.Turret };

    protected override void onCreated()
    {
        base.onCreated();
        UnitAnimationManager!.registerAnimationStateStartEventListener(AnimatorStateTags.Activating, () => unfolding.playRandom(SceneObject));
        UnitAnimationManager.registerAnimationStateStartEventListener(AnimatorStateTags.Deactivating, () => folding.playRandom(SceneObject));
    }
}
