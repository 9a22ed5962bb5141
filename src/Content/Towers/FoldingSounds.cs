/*
 * Plays a random motor sound whenever the unit's animation enters its activating or deactivating
 * state.
 */
namespace Redoubt.Content;

/// <summary>The motors of a tower that unfolds or folds.</summary>
internal sealed class FoldingSounds : CompRefEnhancedBehaviour
{
    private readonly Audio unfolding = new() { audioClipList = Sounds.TurretUnpack, audioPlayBackChannel = AudioChannel.Turret };
    private readonly Audio folding = new() { audioClipList = Sounds.TurretPack, audioPlayBackChannel = AudioChannel.Turret };

    protected override void onCreated()
    {
        base.onCreated();
        // The exclamation mark only quiets the compiler and checks nothing at run time: the unit
        // needs its animation manager before this runs.
        UnitAnimationManager!.getAnimationStateStartCallback(AnimatorStateTags.Activating).add(() => unfolding.playRandom(SceneObject));
        UnitAnimationManager.getAnimationStateStartCallback(AnimatorStateTags.Deactivating).add(() => folding.playRandom(SceneObject));
    }
}
