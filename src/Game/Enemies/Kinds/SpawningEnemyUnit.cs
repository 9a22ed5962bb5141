using System.Numerics;

namespace Redoubt;

/// <summary>An enemy that lays eggs behind itself while it walks.</summary>
public class SpawningEnemyUnit : EnemyUnit
{
    /// <summary>Its state manager needs a <see cref="HatchingState"/>.</summary>
    public Template? templateToSpawn;

    /// <summary>Seconds.</summary>
    public Range spawnPeriod;

    /// <summary>Seconds from egg to walker.</summary>
    public Range timeToHatch;

    /// <summary>How far behind the unit the egg lies.</summary>
    public float trailingSpawnDistance = 0.1f;

    /// <summary>The unit stops for it.</summary>
    public bool UseSpawningState { get; set; }

    public float getSpawnPeriod() => spawnPeriod.Random;

    /// <summary>Lays one egg.</summary>
    public void spawn(IPath pathOfSpawnToFollow)
    {
        if (templateToSpawn is null || GlobalManagerRegistry.getManager<EnemyUnitManager>() is not { } enemies) return;
        var position = Position;
        if (Velocity != Vector3.Zero) position -= Vector3.Normalize(Velocity) * trailingSpawnDistance;
        var hatchling = enemies.loadInstance(templateToSpawn, position, SceneObject.Tag == GlobalTags.IN_PRIMARY_WAVE);
        hatchling.Transform.Rotation = Transform.Rotation;
        hatchling.UnitPrimaryStateManager!.getStateInstance<HatchingState>()
            .withTimeToHatch(timeToHatch.Random)
            .withForwardDirection(Velocity == Vector3.Zero ? Forward : Velocity)
            .withPathToFollow(pathOfSpawnToFollow)
            .executeImmediately();
    }

    public override void moveAlongPathWhenCurrentStateCompletes(IPath path) =>
        getMovingState<EnemyMovingAlongPathAndSpawningState>(path).executeNext();

    public override void moveAlongPathWhenCurrentStateCompletes(IPath path, AttackableTarget? approachedBlockingAttackableTarget) =>
        moveAlongPathWhenCurrentStateCompletes<EnemyMovingAlongPathAndSpawningState>(path, approachedBlockingAttackableTarget);

    public override SteeringAlongPathState getMovingAlongPathStateInstance() =>
        new EnemyMovingAlongPathAndSpawningState(SceneObject, UnitPrimaryStateManager!);

    protected override void moveAlongPathImmediately(IPath path) =>
        moveAlongPathImmediately<EnemyMovingAlongPathAndSpawningState>(path);

    protected override void moveAlongPathWhenAllQueuedStatesComplete(IPath path) =>
        moveAlongPathWhenAllQueuedStatesComplete<EnemyMovingAlongPathAndSpawningState>(path);
}
