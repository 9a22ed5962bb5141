namespace Redoubt;

/// <summary>The end of a unit; each kind dies in its own way.</summary>
public abstract class DyingState : State
{
    /// <summary>Something else shows the death.</summary>
    public abstract DyingState withoutDyingAnimation();
}
