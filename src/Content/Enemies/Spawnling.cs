namespace Redoubt.Content;

public static partial class Enemies
{
    public static readonly EnemyKind Spawnling = new("Spawnling", () => new()
    {
        Code = "S",
        Entry = TacticalDatabase.Spawnling,
        Armour = ArmourClass.None,
        Health = 16,
        Credits = 1,
        Speed = 1.1f,
        Gap = 0.5f,
        Length = 0.4f,
        Damage = 0.035f,
        SecondsPerAttack = 0.5f,
        BlowAt = 0.28f,
        AttackSounds = Sounds.BiteHit,
        Mouth = new(0, 0.15f, 0.3f),
        Look = new(Art.Spawnling.Walk, Art.Spawnling.Attack, Art.Spawnling.Death)
        {
            Egg = (Art.Brooder.Egg, Art.Brooder.Hatch),
            ArrivalCall = Sounds.SpawnlingCall,
            DeathCries = Sounds.AlienDeathSmall,
            WalkingSpeed = 1.1f,
        },
    });

    /// <summary>
    /// Roams about, until the command centre comes down among its nests. That mends itself faster than they gnaw: the player
    /// has all time to build.
    /// </summary>
    public static readonly Template WildSpawnling = Template.define("Enemies/Wild spawnling", enemy =>
    {
        EnemyBuilder.build(enemy, Spawnling.Values with { Damage = 0.002f });
        enemy.getComponent<EnemyUnitPrimaryStateManager>()!.getStartState = states => states.getStateInstance<EnemyRandomWanderState>();
        enemy.add<ApproachCommandCentreWhenEnabled>();
    });
}
