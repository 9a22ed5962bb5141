using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>A tower attacks a place, whoever is there and whatever targets the player prefers.</summary>
public abstract class TowerAttackingLocationState<TWeapon> : AttackingLocationState<TWeapon>, ITowerUnitPrimaryState
    where TWeapon : Weapon
{
    protected TowerAttackingLocationState(SceneObject unitSceneObject, UnitStateManager unitStateManager)
        : base(unitSceneObject, unitStateManager) =>
        TowerUnit = unitSceneObject.getRequiredComponent<TowerUnit>();

    protected TowerUnit TowerUnit { get; }

    protected float getAngleAroundYAxisToFaceTarget(Vector3 targetPosition) =>
        TowerUnit.getAngleOfLookPositionAroundYAxis(targetPosition);
}
