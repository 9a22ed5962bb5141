using Redoubt.Engine;

namespace Redoubt;

/// <summary>Fires a tower's gun in its rhythm for as long as it points at the target.</summary>
public sealed class TowerGunAttackingState : TowerDirectAttackingState<TowerGun>
{
    private readonly FireCycle fireCycle;

    public TowerGunAttackingState(SceneObject unitSceneObject, UnitStateManager unitStateManager)
        : base(unitSceneObject, unitStateManager) =>
        fireCycle = new(TowerUnit, onWeaponReadyToFire);

    /// <summary>A shot is always seen to its end.</summary>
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
