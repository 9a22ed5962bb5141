using Redoubt.Engine;

namespace Redoubt;

/// <summary>The unit uses a weapon for as long as such a state runs.</summary>
public abstract class AttackingState : State
{
    protected OffensiveUnit? OffensiveUnit => field ??= UnitSceneObject.getComponent<OffensiveUnit>();

    /// <summary>Valid while the state runs. States of one kind of weapon name it by its class.</summary>
    protected Weapon Weapon { get; private set; } = null!;

    public AttackingState withWeapon(Weapon weapon)
    {
        Weapon = weapon;
        return this;
    }

    public override bool isValidForExecution()
    {
        if (!base.isValidForExecution()) return false;
        if (Weapon.exists()) return true;
        logError("Weapon must be specified");
        return false;
    }

    public override void onStateEnter()
    {
        base.onStateEnter();
        OffensiveUnit?.IsAttacking = true;
    }

    public override void resetInternalState()
    {
        base.resetInternalState();
        Weapon = null!;
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        OffensiveUnit?.IsAttacking = false;
    }
}
