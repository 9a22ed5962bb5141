namespace Redoubt.Engine;

public enum AnimatorParameterKind
{
    Float,
    Bool,

    /// <summary>Set by the game, cleared by the transition that it starts.</summary>
    Trigger,
}

public sealed record AnimatorParameter(string Name, AnimatorParameterKind Kind, float Default)
{
    /// <summary>See <see cref="Animator.idOf"/>.</summary>
    public int Id { get; } = Animator.idOf(Name);
}
