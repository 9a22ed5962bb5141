/*
 * Builds a level's battlefield in a fixed order: roads first, then the object that holds the
 * enemies, then the spawners, which need the finished paths. Roads and waves are put together
 * under inactive parents and switched on when complete. The local functions of the build share
 * three things: the list of entrances that already have a sign, the trails by letter, and the air
 * and boss paths, from which each wave group gets its way. Paths come from one helper that lays
 * points section by section; a second one wraps it and adds the truce at the edge of the field.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>The roads of a level, and the waves that come down them.</summary>
internal static class WaveBuilder
{
    /// <summary>The signs of the next wave point so far into the field.</summary>
    private const float EntranceDepth = 8;

    /// <summary>
    /// Compared with the starts that already got a sign, not with all starts. Ways that begin at 0,
    /// 4 and 8 on one line give signs at 0 and 8: the second is too near the first, and the third
    /// is never measured against the second.
    /// </summary>
    private const float NextEntrance = 5;

    /// <summary>What lies further to the side is never seen.</summary>
    private const float EdgeOfSight = 16;

    /// <summary>So far down the road even the largest enemies are well inside the field.</summary>
    private const float PeacefulDepth = 4.5f;

    /// <summary>So far down the road all of them are in sight, and can be shot.</summary>
    private const float SafeDepth = 3.3f;

    /// <summary>
    /// Needs a level whose roads, first air line and first trail sections have at least two points,
    /// since an entrance takes its direction from the first two.
    /// </summary>
    public static void build(Level level)
    {
        var roads = new SceneObject("Roads", active: false);
        roads.add<EnemyPathManager>();
        var entrances = new List<Vector2>();
        foreach (var road in level.Ground.Paths)
        {
            var path = addWay(roads, "Road", UnitPathTag.Standard, [BattleGround.along(road)]);
            addEntrance(path, road);
        }

        // Further air lines are ignored. Without any, this stays null, and flyers with no trail of
        // their own are given no path.
        var air = level.Ground.AirLines is [var line, ..] ? addWay(roads, "Air line", UnitPathTag.Boss, [BattleGround.along(line)]) : null;
        if (air is not null) addEntrance(air, level.Ground.AirLines[0]);
        var trails = new Dictionary<char, UnitPath>();
        foreach (var (letter, sections) in level.Ground.Trails)
        {
            trails[letter] = addWay(roads, $"Trail {letter}", UnitPathTag.Teleport, [.. sections.Select(section => BattleGround.along(section))]);
            addEntrance(trails[letter], sections[0]);
        }

        // Uses addPath rather than addWay, so the truce at the entrance is not laid on it, and it
        // gets no entrance sign. Null exactly when the level has no boss, on which the sleeping
        // boss below relies.
        var bossRoad = level.Boss is null ? null : BossRoad.mark(addPath(roads, "Boss road", default, [BossRoad.find(level)]));
        roads.Active = true;

        var enemies = new SceneObject("Enemies");
        enemies.add<SfxAudioSourceController>(sound => sound.SpatialBlend = 0);
        enemies.add<EnemyUnitManager>(manager =>
        {
            manager.newWaveAudio = createSignal(Sounds.WaveAlarm);
            manager.firstEnemySpawnedAudio = createSignal(Sounds.FirstEnemySeen);
            manager.allEnemiesDeadAudio = createSignal(Sounds.AllClear);
            manager.endMissionOnBossDeath = true;
            manager.enemyClassificationToTemplateMapping = new(level.Extras.Select(kind => kind.Template));
            manager.primaryWaveEnemyOffScreenTrackerTemplate = EnemyArrows.Arrow;
        });
        enemies.add<EnemyBossEventBroker>();
        // The level wakes all below its enemies when it starts.
        var nests = enemies.addChild("Nests", holder => holder.Active = false);
        foreach (var nest in level.Nests) Enemies.WildSpawnling.place(nests, BattleGround.at(nest));
        enemies.add<BattleStock>(stock => stock.Level = level);
        var waves = new SceneObject("Waves", active: false);
        waves.add<EnemyWaveSpawnManager>(manager =>
        {
            manager.standardWaveCountDownDescs = [new(1, level.Countdown)];
            (manager.growthOfHealth, manager.survivalGrowthOfHealth) = (level.GrowthOfHealth, WaveTable.SurvivalGrowthOfHealth);
        });
        // Kept because the sleeping boss needs the last wave of this very spawner, to know when to
        // wake.
        var campaign = addSpawner<EnemyPrimaryWaveSpawner>(MissionMode.Medium | MissionMode.Hard, fillWaves);
        addSpawner<EnemyPrimaryWaveSpawner>(MissionMode.Survival, fillWaves);
        addSpawner<EnemySpecialEventSpawner>(MissionMode.Hard | MissionMode.Survival, (spawner, _) =>
        {
            // A level without a low way fails the comparison with true, so the standard roads
            // stay. An empty list of extras passes, as All holds for nothing.
            if (level.Extras.All(kind => level.LowWay?.Codes.Contains(kind.Values.Code) == true)) spawner.unitPathMask = UnitPathTag.Teleport;
            spawner.timeInSecondsBetweenEnemies = 30;
            spawner.commandCentreHealthFractionToSpawnChances = [(0, 0.1f), (1 / 3f, 0.3f), (2 / 3f, 0.6f)];
            spawner.WavesToEnemyClassesToSpawn = [(1, [.. level.Extras.Select(kind => new EnemyGroupKey(kind.Values.Armour, EnemyUnitLevel.Elite))])];
        });
        SideWaveBuilder.build(waves, level, air);
        // The same test for a boss made bossRoad, so it can't be null here. The list of waves must
        // not be empty.
        if (level is { Boss: { } boss, BossBed: not null })
            enemies.add<SleepingBoss>(sleeper => (sleeper.Kind, sleeper.Road, sleeper.Wave) = (boss, bossRoad!, campaign.SpawningWaves[^1]));
        waves.Active = true;

        T addSpawner<T>(MissionMode modes, Action<T, MissionMode> configure) where T : EnemySpawner, new()
        {
            var holder = waves.addChild($"{typeof(T).Name} {modes}");
            holder.add<MissionModeMask>(mask => mask.MissionModes = modes);
            return holder.add<T>(spawner =>
            {
                (spawner.SpawnAcrossAllPaths, spawner.unitPathMask) = (true, UnitPathTag.Standard);
                // Runs after the defaults, so it can replace them: the special event spawner swaps
                // the standard roads for the trails in this way.
                configure(spawner, modes);
            });
        }

        void fillWaves(EnemyPrimaryWaveSpawner spawner, MissionMode modes)
        {
            spawner.nextEnemyWaveVisualisationControllerTemplate = WaveSigns.Sign;
            // A boss that sleeps beside the road is taken out of its group list, or it would come
            // a second time. Its wave stays in the list even when nothing else is in it, so the
            // last wave is still the last.
            spawner.SpawningWaves = [.. WaveTable.read(level, modes).Select(groups => WaveTable.toWave(groups.Where(isNotAsleep), findPath))];
            // An exact comparison: the campaign's spawner passes two modes joined together, so it
            // gets no last stand.
            if (modes == MissionMode.Survival) spawner.SpawningWaves = [.. spawner.SpawningWaves, WaveTable.createLastStand()];
        }

        // One sign is enough for ways that begin side by side.
        void addEntrance(UnitPath path, Vector2[] way)
        {
            if (entrances.Exists(other => Vector2.Distance(other, way[0]) <= NextEntrance)) return;
            entrances.Add(way[0]);
            path.SceneObject.addChild("Entrance", entrance =>
            {
                entrance.Transform.Position = BattleGround.at(way[0]);
                entrance.add<WaveStartPositionVisualisationHelper>();
                // A point 8 further along the first stretch of the way. From (-20, 3) towards
                // (-10, 3) it is (-12, 3). Two equal points at the start would have no direction.
                entrance.addChild("Way").Transform.Position = BattleGround.at(way[0] + Vector2.Normalize(way[1] - way[0]) * EntranceDepth);
            });
        }

        bool isNotAsleep(WaveGroup group) => level.BossBed is null || group.Kind != level.Boss;

        // The order decides: a trail goes before the boss road, and that before the air line, so a
        // flying boss without a trail takes the boss road. A letter that has no trail in the level
        // throws.
        UnitPath? findPath(WaveGroup group) =>
            group.Trail is { } trail ? trails[trail]
            : group.Kind is { Values.IsBoss: true } ? bossRoad
            : group.Kind is { Values.IsFlyer: true } ? air : null;
    }

    /// <summary>Stragglers that come and fall one by one would set it off each time.</summary>
    private static Audio createSignal(AudioClip clip) =>
        new() { audioClipList = clip, audioPlayBackChannel = AudioChannel.SoundFx, suppressLocalPlaybackBeforeSeconds = 8 };

    /// <summary>Nobody attacks from where the player can't see him, nor is he attacked there.</summary>
    private static void keepPeaceAtEntrance(SceneObject path)
    {
        // The parents are still inactive while ways are laid, so without the inactive ones the
        // list would be empty.
        var points = new List<UnitPathPoint>();
        path.getComponentsInChildren(points, includeInactive: true);
        add(0, new ChangeEnemyUnitCanBeAttacked(false));
        add(0, new ChangeEnemyUnitWeaponsFree(false));
        add(SafeDepth, new ChangeEnemyUnitCanBeAttacked(true));
        add(PeacefulDepth, new ChangeEnemyUnitWeaponsFree(true));

        // Takes the first point that is at least so far from the start in a straight line, not
        // along the road. With points at 0, 2, 4 and 6, enemies can be shot from 4 and may shoot
        // from 6. Depth 0 gives the first point itself. A path that never gets 4.5 away from its
        // start fails here.
        void add(float depth, EnemyUnitAction action) =>
            points.Find(point => Vector3.Distance(point.Transform.Position, points[0].Transform.Position) >= depth)!.PointArrivalActionsToApply.Add(action);
    }

    /// <summary>For all but bosses, which hold their weapon longer.</summary>
    internal static UnitPath addWay(SceneObject roads, string name, UnitPathTag tag, Vector3[][] sections)
    {
        var path = addPath(roads, name, tag, sections);
        // Some trails begin in the midst of the field.
        if (MathF.Abs(sections[0][0].X) > EdgeOfSight) keepPeaceAtEntrance(path.SceneObject);
        return path;
    }

    /// <summary>Walkers teleport from section to section.</summary>
    private static UnitPath addPath(SceneObject roads, string name, UnitPathTag tag, Vector3[][] sections)
    {
        var path = roads.addChild(name);
        foreach (var section in sections)
            for (var i = 0; i < section.Length; i++)
            {
                // Arrays compare by reference, so this marks the first point of each section but
                // the first. Sections of three and four points give seven points, of which the
                // fourth is a gate.
                var isGate = i == 0 && section != sections[0];
                var point = path.addChild("Point");
                point.Transform.Position = section[i];
                point.add<UnitPathPoint>(p =>
                {
                    if (!isGate) return;
                    p.TeleportToHere = new(FastTeleport: false);
                    // A traveller holds its fire.
                    p.PointArrivalActionsToApply.Add(new ChangeEnemyUnitWeaponsFree(true));
                });
            }

        return path.add<UnitPath>(road => road.UnitPathTags = tag);
    }
}
