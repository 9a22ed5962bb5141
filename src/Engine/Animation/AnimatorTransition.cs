namespace Redoubt.Engine;

/// <summary>A way to another state. It is open when all its conditions hold; one without conditions is always open.</summary>
public sealed class AnimatorTransition
{
    private readonly List<Condition> conditions = [];

    internal AnimatorTransition(AnimatorState target) => Target = target;

    public AnimatorState Target { get; }

    internal bool WaitsForClip { get; private set; }

    /// <summary>Opens when the clip has ended, or at the end of each of its loops.</summary>
    public AnimatorTransition atClipEnd()
    {
        WaitsForClip = true;
        return this;
    }

    /// <summary>For a bool that is true, or a trigger that is set.</summary>
    public AnimatorTransition when(string parameter) => add(parameter, isSet: true);

    public AnimatorTransition whenNot(string parameter) => add(parameter, isSet: false);

    internal bool isOpen(Animator animator)
    {
        foreach (var condition in conditions)
            if (animator.valueOf(condition.Parameter) != 0 != condition.IsSet) return false;
        return true;
    }

    internal void useUpTriggers(Animator animator)
    {
        foreach (var condition in conditions)
            if (condition.IsSet) animator.resetTrigger(condition.Parameter);
    }

    private AnimatorTransition add(string parameter, bool isSet)
    {
        conditions.Add(new(Animator.idOf(parameter), isSet));
        return this;
    }

    private readonly record struct Condition(int Parameter, bool IsSet);
}
