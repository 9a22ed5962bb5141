namespace Redoubt;

/// <summary>Pours fuel at the chosen place until there is a pool. What sets fire to it is then on its way.</summary>
public sealed class NapalmFountainAttackingState : AttackingLocationState
{
    private readonly Action onPouredAction;

    public NapalmFountainAttackingState() => onPouredAction = endStateSuccessfully;

    private new TowerFlameCannon Weapon => (TowerFlameCannon)base.Weapon;

    public override void onStateEnter()
    {
        base.onStateEnter();
        if (!IsCurrent) return;
        startInflictingDamage();
        Weapon.createPoolAndIgnite(LocationToAttack!.Value, onPouredAction);
    }
}
