using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Puts the spawners of a level's <see cref="SideWaves"/> beside the one of its waves: the others share the groups of the first.</summary>
internal static class SideWaveBuilder
{
    /// <summary>Seconds in which all eyes turn to the wave itself.</summary>
    private const float Delay = 6;

    public static void build(SceneObject waves, Level level, UnitPath? air)
    {
        if (level.SideWaves is not { } side) return;
        add(MissionMode.Hard, repetitions: 1);
        add(MissionMode.Survival, WaveTable.SurvivalRepetitions);

        void add(MissionMode mode, int repetitions)
        {
            var table = side.read(mode).ToArray();
            if (table.Length == 0) return;
            var first = addSpawner<EnemySecondaryWaveSpawner>(mode, side.Ways[0]);
            first.SpawningWaves = [.. table.Select(groups => WaveTable.toWave(groups, findAir) with
            {
                TotalDelayBeforeWave = Delay,
                NumberOfRepetitions = repetitions,
                TotalEnemyCountEscalationFactorPerRepetition = WaveTable.SurvivalGrowth,
            })];
            foreach (var way in side.Ways[1..])
                addSpawner<EnemySecondaryWaveReferenceSpawner>(mode, way).ReferenceEnemySecondarySpawner = first;
        }

        T addSpawner<T>(MissionMode mode, char way) where T : EnemySecondaryWaveSpawner, new()
        {
            // A spawner takes the ways that lie below its parent.
            var holder = waves.addChild($"Side way {way} {mode}");
            WaveBuilder.addWay(holder, "Way", default, [.. SideWaves.findWay(level.Ground, way)!.Select(section => BattleGround.along(section))]);
            var spawner = holder.addChild("Spawner");
            spawner.add<MissionModeMask>(mask => mask.MissionModes = mode);
            return spawner.add<T>();
        }

        UnitPath? findAir(WaveGroup group) => group.Kind is { Values.IsFlyer: true } ? air : null;
    }
}
