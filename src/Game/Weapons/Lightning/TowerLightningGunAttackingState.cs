using Redoubt.Engine;

namespace Redoubt;

/// <summary>Fires a tower's lightning in its rhythm. The tower stays with its target for as long as the bolt is seen.</summary>
public sealed class TowerLightningGunAttackingState : TowerDirectAttackingState<LightningGun>
{
    private readonly FireCycle fireCycle;

    public TowerLightningGunAttackingState(SceneObject unitSceneObject, UnitStateManager unitStateManager)
        : base(unitSceneObject, unitStateManager) =>
        fireCycle = new(TowerUnit, onWeaponReadyToFire);

    protected override bool CanExitState => base.CanExitState && !IsInflictingDamage && !Weapon.IsFiring;

    protected override bool CanTurn => base.CanTurn && !Weapon.IsFiring;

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
