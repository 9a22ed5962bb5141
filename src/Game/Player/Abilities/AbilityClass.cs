/*
 * Names the player's abilities, by which their buttons look up research for recharge time, uses
 * per charge and length; a button that sets none counts as AirDrone.
 */
namespace Redoubt;

/// <summary>What the player can order in battle besides building.</summary>
public enum AbilityClass
{
    AirDrone,
    AirDroneRocketAttack,
    AirDroneShield,
    AirDroneMove,
    Bomber,
    QuickRepair,
    ArtilleryTurretLevel4SpecialAbility,
    MachineGunRocketsLevel4SpecialAbility,
    EMPArtilleryTurretLevel5SpecialAbility,
    PlasmaTurretLevel5SpecialAbility,
    MachineGunLevel5GatlingSpecialAbility,
    PlasmaTurretLevel4SpecialAbility,
    NapalmFlameThrowerLevel5SpecialAbility,
    FlameCannonLevel4SpecialAbility,
}
