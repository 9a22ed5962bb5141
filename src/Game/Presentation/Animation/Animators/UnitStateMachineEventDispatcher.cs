using Redoubt.Engine;

namespace Redoubt;

/// <summary>Tells the unit's animation manager of the start and end of an animator's tagged state.</summary>
public sealed class UnitStateMachineEventDispatcher : AnimatorStateHook
{
    public static UnitStateMachineEventDispatcher Instance { get; } = new();

    public override void onEnter(Animator animator, AnimatorState state) =>
        findManager(animator)?.invokeAnimationStateStartEvents(state.TagId);

    public override void onExit(Animator animator, AnimatorState state) =>
        findManager(animator)?.invokeAnimationStateExitEvents(state.TagId);

    /// <summary>For a clip's calls: <c>clip.call(0.5f, UnitStateMachineEventDispatcher.onClipEvent)</c>.</summary>
    public static void onClipEvent(Animator animator) => findManager(animator)?.invokeAnimationClipEvents();

    private static UnitAnimationManager? findManager(Animator animator) =>
        animator.SceneObject.getComponentInParents<UnitAnimationManager>(includeSelf: true);
}
