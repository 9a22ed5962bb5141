using Redoubt.Engine;

namespace Redoubt;

/// <summary>The barrels go on spinning while the tower turns.</summary>
public sealed class GatlingGunTurningToAngleState : TowerBaseTurningToAngleState
{
    public GatlingGunTurningToAngleState(SceneObject unitSceneObject, UnitStateManager unitStateManager)
        : base(unitSceneObject, unitStateManager) { }
}

/// <summary>The barrels go on spinning while the tower turns.</summary>
public sealed class GatlingGunTurningToAttackTargetState : TowerBaseTurningToAttackTargetState
{
    public GatlingGunTurningToAttackTargetState(SceneObject unitSceneObject, UnitStateManager unitStateManager)
        : base(unitSceneObject, unitStateManager) { }
}
