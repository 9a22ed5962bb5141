using Redoubt.Engine;

namespace Redoubt;

public sealed class TowerShellAttackingState : TowerInDirectAttackingState<ShellLauncher>
{
    private readonly FireCycle fireCycle;

    public TowerShellAttackingState(SceneObject unitSceneObject, UnitStateManager unitStateManager)
        : base(unitSceneObject, unitStateManager) =>
        fireCycle = new(TowerUnit, onWeaponReadyToFire);

    protected override bool CanExitState => base.CanExitState && !IsInflictingDamage;

    public override void onStateEnter()
    {
        base.onStateEnter();
        if (UnitStateManager.CurrentState == this) fireCycle.begin(Weapon);
    }

    protected override void onStateExit(CompletionStatus status)
    {
        base.onStateExit(status);
        fireCycle.end(status);
    }

    protected override void onInflictingDamageComplete()
    {
        base.onInflictingDamageComplete();
        fireCycle.goOn();
    }

    private void onWeaponReadyToFire()
    {
        if (!IsTargetToAttackStillAlive)
        {
            fireCycle.goOn();
            lookForNewTarget();
            return;
        }

        startInflictingDamage();
        Weapon.fire(TargetToAttack!);
    }
}
