namespace Redoubt;

public sealed class TowerDeactivatingState : TowerBaseDeactivatingState
{
    public override void onStateEnter()
    {
        base.onStateEnter();
        // Else it turns first, and enters again after that.
        if (IsCurrent) playDeactivationAnimation();
    }
}
