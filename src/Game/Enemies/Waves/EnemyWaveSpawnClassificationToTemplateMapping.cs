using Redoubt.Engine;

namespace Redoubt;

/// <summary>Which kinds of enemies belong to a class. The kinds tell it themselves.</summary>
public sealed class EnemyWaveSpawnClassificationToTemplateMapping(IEnumerable<Template> enemies)
{
    private readonly ILookup<EnemyGroupKey, Template> keyToTemplateMapping = enemies.ToLookup(enemy =>
        new EnemyGroupKey(enemy.read<TargetOfPlayerUnit>()!.ArmourClass, enemy.read<EnemyUnit>()!.EnemyUnitLevel));

    /// <summary>None for a class without enemies, which is logged.</summary>
    public IReadOnlyList<Template>? getList(EnemyGroupKey desiredKey)
    {
        if (keyToTemplateMapping.Contains(desiredKey)) return [.. keyToTemplateMapping[desiredKey]];
        Log.error($"There are no enemies of the class [{desiredKey}]");
        return null;
    }
}
