using System.Numerics;

namespace Redoubt;

/// <summary>A tower attacks a place, whoever is there and whatever targets the player prefers.</summary>
public abstract class TowerAttackingLocationState<TWeapon> : AttackingLocationState<TWeapon>
    where TWeapon : Weapon
{
    protected TowerUnit TowerUnit => field ??= UnitSceneObject.getRequiredComponent<TowerUnit>();

    protected float getAngleAroundYAxisToFaceTarget(Vector3 targetPosition) =>
        TowerUnit.getAngleOfLookPositionAroundYAxis(targetPosition);
}
