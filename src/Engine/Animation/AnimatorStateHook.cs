namespace Redoubt.Engine;

/// <summary>
/// Is told when animators enter and leave a state; one hook may serve many animators. It may do anything, such as
/// releasing or destroying the animator's object.
/// </summary>
public abstract class AnimatorStateHook
{
    public virtual void onEnter(Animator animator, AnimatorState state) { }

    public virtual void onExit(Animator animator, AnimatorState state) { }
}
