/*
 * Connects the direct attack of a tower to its ShellLauncher, and keeps the state from being left
 * while IsInflictingDamage holds.
 */
using Redoubt.Engine;

namespace Redoubt;

public sealed class TowerShellAttackingState : TowerInDirectAttackingState<ShellLauncher>
{
    public TowerShellAttackingState(SceneObject unitSceneObject, UnitStateManager unitStateManager)
        : base(unitSceneObject, unitStateManager) { }

    protected override bool CanExitState => base.CanExitState && !IsInflictingDamage;

    protected override void fire(AttackableTarget target) => Weapon.fire(target);
}
