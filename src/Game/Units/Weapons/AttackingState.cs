namespace Redoubt;

/// <summary>The unit uses a weapon for as long as such a state runs.</summary>
public abstract class AttackingState : State
{
    protected OffensiveUnit? OffensiveUnit => field ??= UnitSceneObject.getComponent<OffensiveUnit>();

    public override void onStateEnter()
    {
        base.onStateEnter();
        OffensiveUnit?.IsAttacking = true;
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        OffensiveUnit?.IsAttacking = false;
    }
}
