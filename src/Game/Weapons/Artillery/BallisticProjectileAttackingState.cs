using Redoubt.Engine;

namespace Redoubt;

public sealed class BallisticProjectileAttackingState : TowerInDirectAttackingState<BallisticProjectileLauncher>
{
    public BallisticProjectileAttackingState(SceneObject unitSceneObject, UnitStateManager unitStateManager)
        : base(unitSceneObject, unitStateManager) { }

    protected override bool CanExitState => base.CanExitState && !IsInflictingDamage;

    protected override void fire(AttackableTarget target) => Weapon.fire(target);
}
