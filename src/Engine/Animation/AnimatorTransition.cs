namespace Redoubt.Engine;

/// <summary>A way to another state. It is open when all its conditions hold; one without conditions is always open.</summary>
public sealed class AnimatorTransition
{
    private readonly List<Condition> conditions = [];

    internal AnimatorTransition(AnimatorState target) => Target = target;

    private enum Test
    {
        Below,
        IsSet,
        IsNotSet,
    }

    public AnimatorState Target { get; }

    internal bool WaitsForClip { get; private set; }

    /// <summary>Opens when the clip has ended, or at the end of each of its loops.</summary>
    public AnimatorTransition atClipEnd()
    {
        WaitsForClip = true;
        return this;
    }

    /// <summary>For a bool that is true, or a trigger that is set.</summary>
    public AnimatorTransition when(string parameter) => add(parameter, Test.IsSet);

    public AnimatorTransition whenNot(string parameter) => add(parameter, Test.IsNotSet);

    public AnimatorTransition whenBelow(string parameter, float limit) => add(parameter, Test.Below, limit);

    internal bool isOpen(Animator animator)
    {
        foreach (var condition in conditions)
        {
            var value = animator.valueOf(condition.Parameter);
            var holds = condition.Test switch
            {
                Test.Below => value < condition.Limit,
                Test.IsSet => value != 0,
                _ => value == 0,
            };
            if (!holds) return false;
        }

        return true;
    }

    internal void useUpTriggers(Animator animator)
    {
        foreach (var condition in conditions)
            if (condition.Test == Test.IsSet) animator.resetTrigger(condition.Parameter);
    }

    private AnimatorTransition add(string parameter, Test test, float limit = 0)
    {
        conditions.Add(new(Animator.idOf(parameter), test, limit));
        return this;
    }

    private readonly record struct Condition(int Parameter, Test Test, float Limit);
}
