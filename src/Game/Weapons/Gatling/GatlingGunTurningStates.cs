namespace Redoubt;

/// <summary>The barrels go on spinning while the tower turns.</summary>
public sealed class GatlingGunTurningToAngleState : TowerBaseTurningToAngleState;

/// <summary>The barrels go on spinning while the tower turns.</summary>
public sealed class GatlingGunTurningToAttackTargetState : TowerBaseTurningToAttackTargetState;
