/*
 * Turns a template and a path into an enemy on its way. spawnEnemy loads it at the path's first
 * point, turns it towards the second and lets it walk, or hands it to arriveByTeleport when the
 * first point has a teleport target. Such an enemy can neither be attacked nor fire until the
 * arrival effects complete and completeArrival releases it.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Lets enemies into a level. It stands below the <see cref="EnemyWaveSpawnManager"/>, which switches it on in the mission
/// modes of its <see cref="MissionModeMask"/>.
/// </summary>
public abstract class EnemySpawner : CompRefEnhancedBehaviour
{
    /// <summary>Which paths of the level to take; only with <see cref="SpawnAcrossAllPaths"/>.</summary>
    public UnitPathTag unitPathMask = UnitPathTag.Standard | UnitPathTag.Teleport | UnitPathTag.Boss;

    /// <summary>
    /// One delegate serves all arrivals, as the enemy is found again through the object that the
    /// effects were applied to.
    /// </summary>
    private readonly Action<EffectBundle> onTeleportEffectBundleCompleteAction;

    protected EnemySpawner() => onTeleportEffectBundleCompleteAction = onTeleportEffectBundleComplete;

    /// <summary>Else those below the parent object.</summary>
    public bool SpawnAcrossAllPaths { get; set; }

    /// <summary>
    /// Searched on first use and then kept, so SpawnAcrossAllPaths and unitPathMask must be set
    /// before that.
    /// </summary>
    public IReadOnlyList<UnitPath> AllUnitPaths => field ??= findPaths();

    public virtual bool DoesHaveAtLeastOneAvailablePath => AllUnitPaths.Count > 0;

    public EnemyUnitManager EnemyUnitManager => field ??= EnemyUnitManager.Instance;

    public UnitPath? getRandomPath()
    {
        if (AllUnitPaths.Count > 0) return AllUnitPaths[GameRandom.range(0, AllUnitPaths.Count)];
        logError("No paths available");
        return null;
    }

    /// <summary>Brings an enemy to the start of the path and sends it on its way.</summary>
    public void spawnEnemy(Template template, UnitPath path, bool isPrimaryInWave)
    {
        if (path.getPositionOfPoint(0) is not { } start)
        {
            logError($"The path [{path.Name}] has no points");
            return;
        }

        var enemy = EnemyUnitManager.loadInstance(template, start, isPrimaryInWave);
        enemy.Position += enemy.getOffsetFromPath();
        enemy.PathFollowData.Path = path;
        // The enemy already stands at point 0, so it heads for point 1. A path with a single point
        // leaves index and angle as they were loaded.
        if (path.getPositionOfPoint(1) is { } next)
        {
            enemy.PathFollowData.CurrentIndexOfPath = 1;
            enemy.CurrentAngleAroundYAxis = enemy.getAngleOfLookVectorAroundYAxis(next - start);
        }

        var isHeard = enemy.playSpawnAudio();
        if (path.getTeleportToPoint(0) is null) enemy.moveAlongPathFromSpawnPoint(path);
        else arriveByTeleport(enemy, path.PathPoints[0], isHeard);
    }

    private void arriveByTeleport(EnemyUnit enemy, UnitPathPoint gate, bool isHeard)
    {
        enemy.AttackableTarget?.forceCannotBeAttacked();
        enemy.AttackableTarget?.HealthBar.IsSuppressed = true;
        enemy.IsWeaponsFree = false;
        // Without effects no callback would come to release the enemy, so the arrival is completed
        // at once.
        if (gate.getTeleportArrivalEffectInstance(enemy.Position) is not { } effects)
        {
            completeArrival(enemy);
            return;
        }

        // Added before the effects are applied, so that the completion can't come before somebody
        // listens.
        effects.OnAllEffectsCompleteOneTimeCallback.add(onTeleportEffectBundleCompleteAction);
        if (isHeard) effects.disableEffects<AudioEffect>();
        effects.apply(enemy.SceneObject, automaticallyReleaseOnCompletion: true);
    }

    private void onTeleportEffectBundleComplete(EffectBundle effectBundle)
    {
        if (effectBundle.SceneObjectToApplyEffectTo?.getComponent<EnemyUnit>() is { } enemy) completeArrival(enemy);
    }

    /// <summary>
    /// The health bar comes back in any case, the rest only for an enemy that is still held. One
    /// that can already be attacked has been released, and would otherwise be sent down its path a
    /// second time.
    /// </summary>
    private static void completeArrival(EnemyUnit enemy)
    {
        enemy.AttackableTarget?.HealthBar.IsSuppressed = false;
        // Killed at the gate, or even somebody else by now.
        if (enemy.IsInCacheOrIsBeingPreparedForCached || enemy.AttackableTarget is { Health: <= 0 } or { CanBeAttacked: true }) return;
        enemy.AttackableTarget?.forceCanBeAttacked();
        enemy.IsWeaponsFree = true;
        enemy.moveAlongPathFromSpawnPoint(enemy.PathFollowData.Path!);
    }

    /// <summary>
    /// The search starts at the parent, so paths on sibling objects count too, but inactive ones
    /// don't.
    /// </summary>
    private List<UnitPath> findPaths()
    {
        if (SpawnAcrossAllPaths) return EnemyPathManager.IfPresent?.getPaths(unitPathMask) ?? [];
        var paths = new List<UnitPath>();
        (SceneObject.Parent ?? SceneObject).getComponentsInChildren(paths, includeInactive: false);
        return paths;
    }
}
