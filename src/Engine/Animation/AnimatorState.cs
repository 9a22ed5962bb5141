namespace Redoubt.Engine;

/// <summary>What an animator does until one of the state's transitions leads on.</summary>
public sealed class AnimatorState
{
    private readonly List<AnimatorTransition> transitions = [];
    private readonly List<AnimatorStateHook> hooks = [];

    internal AnimatorState(string name, AnimationClip? clip, string? tag)
    {
        Name = name;
        Clip = clip;
        TagId = tag is null ? 0 : Animator.idOf(tag);
    }

    public string Name { get; }

    public AnimationClip? Clip { get; }

    /// <summary>0 without a tag.</summary>
    public int TagId { get; }

    internal List<AnimatorTransition> Transitions => transitions;

    internal List<AnimatorStateHook> Hooks => hooks;

    /// <summary>Of several ways that are open, the one added first is taken.</summary>
    public AnimatorTransition to(AnimatorState target)
    {
        var transition = new AnimatorTransition(target);
        transitions.Add(transition);
        return transition;
    }

    public AnimatorState with(AnimatorStateHook hook)
    {
        hooks.Add(hook);
        return this;
    }

    public override string ToString() => Name;
}
