/*
 * Follows the wave tables of levels from their text to spawners, groups and paths, and checks the
 * faults that LevelCheck finds in them. WaveTable.read gives the groups of a mode, while
 * WaveBuilder.build sets up the spawners in a scene. Most tests use the small level from
 * createLevel, whose ground is just large enough to have a road, a trail with a gap and an air
 * line.
 */
using Redoubt.Content;
using Redoubt.Content.Grounds;
using Redoubt.Engine;

namespace Redoubt.Tests;

/// <summary>From the tables of the levels to the battlefield.</summary>
public sealed class LevelWaveTests : GameTest
{
    [Theory]
    [InlineData(MissionMode.Hard, 2)]
    [InlineData(MissionMode.Survival, 31)]
    public void theTableBecomesWaves(MissionMode mode, int waves)
    {
        var level = createLevel(9, "4R 40P 2F", "3Rt");
        // The mode is chosen through the saved mission, so it has to be stored before the managers
        // wake.
        PersistenceManager.save(level.Number, new MissionData { SelectedMissionMode = mode });
        // Inactive until both components are added and the mission is set, so that neither starts
        // without its number.
        var managers = new SceneObject("Managers", active: false);
        managers.add<DifficultyManager>();
        managers.add<SceneManager>(scene => scene.MissionIdentifier = new(level.Number));
        managers.Active = true;
        WaveBuilder.build(level);
        runFrames();
        var manager = EnemyWaveSpawnManager.Instance;
        Assert.Equal(waves, manager.TotalWaveCount);
        Assert.Empty(Logged);

        var spawner = Scenes.findFirst<EnemyPrimaryWaveSpawner>(includeInactive: false)!;
        Assert.All(spawner.AllUnitPaths, path => Assert.Equal(UnitPathTag.Standard, path.UnitPathTags));
        var side = new List<EnemySecondaryWaveSpawner>();
        Scenes.findAll(side, includeInactive: false);
        // The two hard side waves are "" and "2S": an empty text still takes up a wave, with 0
        // enemies, so the numbers of the waves stay in step.
        Assert.Equal(mode == MissionMode.Survival ? [1, 1, 1, 2, 2] : [0, 2], side[0].EnemyWaves.Select(wave => wave.getTotalSpawnCount()));
        Assert.Equal(side[0].SpawningWaves, side[1].SpawningWaves);
        // Ways names two ways, so there are two side spawners. The first follows trail T, whose
        // gap from (3, 0) to (6, 0) becomes one teleport, and the second has none.
        Assert.Equal([1, 0], side.Select(spawner => spawner.AllUnitPaths.Single().PathPoints.Count(point => point.TeleportToHere is not null)));
        if (mode == MissionMode.Survival)
        {
            Assert.Equal(400, Assert.IsType<RandomEnemyWave>(spawner.EnemyWaves[^1]).getTotalSpawnCount());
            return;
        }

        var groups = spawner.EnemyWaves.Cast<FixedEnemyWave>().SelectMany(wave => wave.EnemyGroupsToSpawn).ToArray();
        // In order of the table: 4R, 40P, 2F and 3Rt. Without a suffix PathToFollow is null, while
        // flyers get the path tagged Boss and the suffix t leads to the one tagged Teleport.
        Assert.Equal(
            [(Enemies.Ripper.Template, 4, 1.1f, null), (Enemies.Spitter.Template, 40, 0.45f, null),
                (Enemies.Shrike.Template, 2, 1.3f, UnitPathTag.Boss), (Enemies.Ripper.Template, 3, 1.1f, UnitPathTag.Teleport)],
            groups.Select(group => (group.Template, group.NumberToSpawn, MathF.Round(group.DelayBeforeSpawn.Average, 3), group.PathToFollow?.UnitPathTags)));
        Assert.Single(groups[3].PathToFollow!.PathPoints, point => point.TeleportToHere is not null);
        Assert.Single(groups[3].PathToFollow!.PathPoints, point => point.PointArrivalActionsToApply.Count > 0);
    }

    [Fact]
    public void survivalGrowsAndLeavesOutFlyersWithoutAWay()
    {
        var waves = WaveTable.read(createLevel(9, "1R"), MissionMode.Survival);
        // A single "1R" in the level doesn't limit survival: the first wave has 6 R and 2 P, the
        // fifth 10 and 3. Flyers occur in the sixth, as this ground has an air line.
        Assert.Equal([(6, "R"), (2, "P")], waves[0].Select(group => (group.Number, group.Code)));
        Assert.Equal([(10, "R"), (3, "P")], waves[4].Select(group => (group.Number, group.Code)));
        Assert.Contains(waves[5], group => group.Code == "F");
        // Only the first letter is compared, so stronger variants such as F+ would be found too.
        Assert.DoesNotContain(WaveTable.read(Levels.KarstLanding, MissionMode.Survival).SelectMany(wave => wave), group => group.Code[0] == 'F');
    }

    [Theory]
    [InlineData(MissionMode.Medium)]
    [InlineData(MissionMode.Survival)]
    public void onlySmallEnemiesTakeTheLowWay(MissionMode mode) =>
        Assert.All(WaveTable.read(Levels.TallowDeep, mode).SelectMany(wave => wave),
            group => Assert.Equal(group.Code is "S" or "R" or "R+" or "P" ? 'M' : null, group.Trail));

    [Fact]
    public void faultsOfLevelsAreNamedBeforeTheyArePlayed()
    {
        Assert.Empty(LevelCheck.findFaults(Levels.All, Enemies.All));
        var next = Levels.Campaign.Count + 1;
        // The added level takes the number after next, which leaves a hole at next. Contains is
        // enough here, as the added level has other faults of its own.
        Assert.Contains($"No mission has the number {next}, so none after it ever opens",
            LevelCheck.findFaults([.. Levels.All, createLevel(next + 1, "4R")], Enemies.All));
        var level = createLevel(2, "4R", "4r 1Z+ 1Rx");
        // The whole list counts, in order: first faults across levels and enemies, then those of
        // each level. A wave is given up at its first unreadable group, so 4r hides Z+ and the
        // trail x behind it. That is why the second level repeats these two without 4r.
        Assert.Equal(
            [
                "Several levels have the number 2: Proof, Proof",
                "Several enemies have the database entry 2002: Ripper, Ripper",
                "Several enemies have the code R: Ripper, Ripper",
                "No mission has the number 1, so none after it ever opens",
                "Proof: the road doesn't lead to the command centre",
                "Proof has no platforms",
                "Proof: the wall at <4, 0> turns its back to those who come",
                "Proof has no pictures yet: ./studio level \"Proof\"",
                "Proof, wave 2: [4r] is no group of enemies, such as 4R or 4R+t",
                "Proof: the road doesn't lead to the command centre",
                "Proof has no platforms",
                "Proof: the wall at <4, 0> turns its back to those who come",
                "Proof has no pictures yet: ./studio level \"Proof\"",
                "Proof, wave 1: no enemy has the code Z+",
                "Proof, wave 1: there is no trail X",
            ],
            LevelCheck.findFaults([level, createLevel(2, "1Z+ 1Rx")], [Enemies.Ripper, Enemies.Ripper]));
    }

    /// <summary>
    /// Faulty on purpose where LevelCheck looks: the road ends at (9, 0) while the command centre
    /// lies at (0, 0), there are no tower sites, and of the two walls the one turned by 90 degrees
    /// faces the wrong way. The tests that build waves need only the paths, the trail and the air
    /// line.
    /// </summary>
    private static Level createLevel(int number, params string[] waves) => new()
    {
        Name = "Proof",
        Number = number,
        Briefing = "",
        Story = "",
        Land = "",
        Planet = Levels.TestRange.Planet,
        Waves = waves,
        SideWaves = new() { Ways = "T1", Hard = ["", "2S"], Survival = ["1R"] },
        Ground = new GroundPlan
        {
            Paths = [[new(0, 0), new(9, 0)]],
            WallSites = [(new(4, 0), 90), (new(6, 0), 270)],
            Trails = new Dictionary<char, System.Numerics.Vector2[][]> { ['T'] = [[new(0, 0), new(3, 0)], [new(6, 0), new(9, 0)]] },
            AirLines = [[new(0, 5), new(9, 5)]],
            TowerSites = [],
            CommandCentre = default,
        },
    };
}
