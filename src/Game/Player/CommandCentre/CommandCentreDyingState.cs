namespace Redoubt;

/// <summary>The ruin stays where it is.</summary>
public sealed class CommandCentreDyingState : DyingState
{
    public override DyingState withoutDyingAnimation() => this;

    public override void onStateEnter()
    {
        base.onStateEnter();
        endStateSuccessfully();
    }
}
