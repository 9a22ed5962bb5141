using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Creates the enemies of a battle and counts them.</summary>
public sealed partial class EnemyUnitManager : SingletonManager
{
    /// <param name="isPrimaryInWave">The wave is over only when all of these are dead.</param>
    public EnemyUnit loadInstance(Template templateToInstantiate, Vector3 position, bool isPrimaryInWave) =>
        GlobalManagerRegistry.getManager<ResourceManager>()!.loadInstance(templateToInstantiate, position)!.getComponent<EnemyUnit>()!;

    public void registerDeath(TargetOfPlayerUnit targetOfPlayerKilled) { }

    public void onEliteUnitSpawn() { }
}
