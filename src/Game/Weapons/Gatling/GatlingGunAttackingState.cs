/*
 * Holds the gun on its target and deals damage frame by frame. Entry starts the stream, each
 * update aims and applies the damage of that frame, and leaving stops the stream if entry had
 * started it.
 */
namespace Redoubt;

/// <summary>The gun fires all the time, and follows its target meanwhile.</summary>
public sealed class GatlingGunAttackingState : TowerPrimaryAttackingState
{
    private bool isFiring;

    protected override bool CanTurn => true;

    private new TowerGatlingGun Weapon => (TowerGatlingGun)base.Weapon;

    public override void onStateEnter()
    {
        base.onStateEnter();
        if (!IsCurrent) return;
        isFiring = true;
        startInflictingDamage();
        Weapon.onFiringStart(TargetToAttack!);
    }

    public override bool managedUpdate()
    {
        if (!base.managedUpdate()) return false;
        var target = TargetToAttack!;
        Weapon.aim(target);
        // Comes after aim, because the line of fire is measured from the barrel end that aim sets.
        // While the tower still turns towards the target, no damage is done.
        if (TowerUnit.isRotationAngleCorrectToLookAtPosition(target.Position)) Weapon.applyDamage(target, TimeManager.DeltaTime);
        return true;
    }

    protected override void onStateExit(CompletionStatus status)
    {
        if (isFiring) Weapon.onFiringEnd();
        isFiring = false;
        base.onStateExit(status);
    }

    protected override void followTarget() => turnWhileFiring();
}
