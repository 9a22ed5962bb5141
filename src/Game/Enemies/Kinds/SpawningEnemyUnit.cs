using System.Numerics;

namespace Redoubt;

/// <summary>An enemy that lays eggs behind itself while it walks.</summary>
public sealed class SpawningEnemyUnit : EnemyUnit
{
    /// <summary>Its state manager needs a <see cref="HatchingState"/>.</summary>
    public Template? templateToSpawn;

    /// <summary>Seconds.</summary>
    public Range spawnPeriod;

    /// <summary>Seconds from egg to walker.</summary>
    public Range timeToHatch;

    /// <summary>How far behind the unit the egg lies.</summary>
    public float trailingSpawnDistance = 0.1f;

    /// <summary>Units before the end of its path in which it lays none.</summary>
    public float pathWithoutEggs;

    /// <summary>The unit stops for it.</summary>
    public bool UseSpawningState { get; set; }

    /// <summary>Not while it is drawn as one that passes a wall: the egg would not be.</summary>
    public bool CanSpawn => !Surroundings.IsPassingObstacle
        && AttackableTarget!.getTotalRemainingDistanceAlongCurrentPath() >= pathWithoutEggs;

    public float getSpawnPeriod() => spawnPeriod.Random;

    /// <summary>Lays one egg. What hatches goes on down the same road, and knows what lies behind it: it may have to queue up there.</summary>
    public void spawn()
    {
        if (templateToSpawn is null || PathFollowData.Path is not { } road || EnemyUnitManager.IfPresent is not { } enemies) return;
        // It may have stopped for the egg.
        var way = Velocity == Vector3.Zero ? Forward : Vector3.Normalize(Velocity);
        var hatchling = enemies.loadInstance(templateToSpawn, Position - way * trailingSpawnDistance, SceneObject.Tag == GlobalTags.IN_PRIMARY_WAVE);
        hatchling.Transform.Rotation = Transform.Rotation;
        hatchling.UnitPrimaryStateManager!.getStateInstance<HatchingState>()
            .withTimeToHatch(timeToHatch.Random)
            .withForwardDirection(way)
            .withPathToFollow(road, PathFollowData.CurrentIndexOfPath)
            .executeImmediately();
    }

    public override SteeringAlongPathState getMovingAlongPathStateInstance() =>
        UnitPrimaryStateManager!.getStateInstance<EnemyMovingAlongPathAndSpawningState>();
}
