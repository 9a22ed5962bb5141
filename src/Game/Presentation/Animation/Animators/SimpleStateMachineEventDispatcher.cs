using Redoubt.Engine;

namespace Redoubt;

/// <summary>Ends the play of a <see cref="SimpleAnimationController"/> with the animator's state.</summary>
public sealed class SimpleStateMachineEventDispatcher : AnimatorStateHook
{
    public override void onExit(Animator animator, AnimatorState state) =>
        animator.SceneObject.getComponentInParents<SimpleAnimationController>(includeSelf: true)?.onAnimationComplete();
}
