/*
 * Checks how a mission moves from wave to wave and when it is complete. The tests set up the
 * manager and its spawners, start the level and call the first wave by hand; later waves come by
 * countdown, by the death of the last enemy or by another call. Time passes only through runFrames
 * and runSeconds, so each expected value follows from the delays given to wave and the countdown
 * of 3 seconds set by WaveTest, unless a test sets its own.
 */
using Redoubt.Engine;

namespace Redoubt.Tests.Waves;

/// <summary>A mission always goes on, and ends when it is over.</summary>
public sealed class WaveOrderTests : WaveTest
{
    [Fact]
    public void laterWavesAreTougher()
    {
        Waves.growthOfHealth = 0.5f;
        addSpawner(wave(1), wave(1), wave(1));
        startLevel();
        var health = new List<float>();
        for (var i = 0; i < 3; i++)
        {
            Waves.spawnNextWave();
            runFrames(3);
            health.Add(findEnemies().Single().AttackableTarget!.FullHealthValue);
            killAll();
            runSeconds(0.5f);
        }

        // Growth is added to the first wave's health and does not compound: the factors are 1, 1.5
        // and 2, where compounding would give 2.25 for the third.
        Assert.Equal([health[0], health[0] * 1.5f, health[0] * 2], health);
    }

    [Fact]
    public void survivalGrowsAtItsOwnPace()
    {
        choose(MissionMode.Survival);
        (Waves.growthOfHealth, Waves.survivalGrowthOfHealth) = (0.5f, 0.25f);
        startLevel();
        // Two waves of growth lie before wave 3: 1 + 2 * 0.25 = 1.5. The ordinary growth of 0.5
        // would give 2.
        Assert.Equal(1.5f, Waves.getToughness(3));
    }

    [Fact]
    public void whoeverArrivesKeepsTheHealthOfItsWave()
    {
        Waves.growthOfHealth = 0.5f;
        addSpawner(wave(1), wave(1));
        startLevel();
        Waves.spawnNextWave();
        // An enemy without delay is on the field as soon as spawnNextWave returns, so no frame
        // needs to run first.
        var early = findEnemies().Single();
        // Nobody can be attacked before he has entered the field.
        early.forceCannotBeAttacked();
        Waves.spawnNextWave();
        // It becomes attackable only after wave 2 has begun. Had it taken the toughness of the
        // current wave, it would have 1.5 and 15 health.
        early.forceCanBeAttacked();
        runFrames(3);
        Assert.Equal((1, 10), (((TargetOfPlayerUnit)early.AttackableTarget!).Toughness, early.AttackableTarget!.FullHealthValue));
    }

    [Fact]
    public void wavesComeByThemselvesAndTheLastOneEndsTheMission()
    {
        addSpawner(wave(2, 0.5f), wave(1), wave(1));
        Waves.OnWaveNumberChangeCallback.add(number => Events.Add($"wave{number}"));
        Waves.OnFirstWaveStartCallback.add(() => Events.Add("first"));
        Waves.OnNextWaveVisualisationDisplayed.add(number => Events.Add($"announced{number}"));
        startLevel();
        runSeconds(5);
        // The first wave has no countdown: five seconds pass without any event until it is called.
        Assert.Equal((3, 0, ""), (Waves.TotalWaveCount, Waves.CurrentWaveNumber, takeEvents()));

        Waves.spawnNextWave();
        runSeconds(0.9f);
        // The two enemies are due after 0.5 and 1 second, so one is still missing and no countdown
        // has begun.
        Assert.Equal(("first wave1", 0, 1), (takeEvents(), Waves.ScheduledTimeUntilNextWave, findEnemies().Count));
        runSeconds(0.2f);
        // The arrival of the wave's last enemy announces the next wave and starts the 3 seconds,
        // though nobody has died yet.
        Assert.Equal(("announced2", 2), (takeEvents(), findEnemies().Count));
        Assert.InRange(Waves.ScheduledTimeUntilNextWave, 2.8f, 3);
        runSeconds(3);
        // A wave that comes at once has its own countdown already.
        Assert.Equal("wave2 announced3", takeEvents());
        Assert.InRange(Waves.ScheduledTimeUntilNextWave, 2.8f, 3);

        // Wave 2 is already running, so a call that expects it does nothing. The call below names
        // the wave that is really next and starts it at once.
        Waves.spawnNextWave(expectedWaveNumber: 2);
        Assert.Equal(2, Waves.CurrentWaveNumber);
        Waves.spawnNextWave(expectedWaveNumber: 3);
        // No countdown follows the last wave. Waves 1 and 2 count as survived although their
        // enemies still live, and wave 3 counts only when the field is empty.
        Assert.Equal((3, 0, 2), (Waves.CurrentWaveNumber, Waves.ScheduledTimeUntilNextWave, Waves.WavesSurvived));
        killAll();
        Assert.True(Scene.IsMissionComplete);
        Assert.Equal((3, 300, 4), (Waves.WavesSurvived, Waves.TotalExperiencePointsEarnedFromWavesCompleted, Enemies.TotalEnemiesKilled));
        // Once the mission is complete, a further call must not raise the wave number.
        Waves.spawnNextWave();
        Assert.Equal(3, Waves.CurrentWaveNumber);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void aSpawnerWithFewerWavesHoldsNobodyUp(bool isShortOneLast)
    {
        // The flag decides which spawner takes 2 seconds over its first wave and which takes 1, so
        // that the shorter list finishes last in one case and first in the other.
        addSpawner(wave(1, isShortOneLast ? 2 : 1));
        addSpawner(wave(1, isShortOneLast ? 1 : 2), wave(1));
        startLevel();
        Waves.spawnNextWave();
        runSeconds(1.5f);
        // After 1.5 seconds the slower spawner still owes its enemy, so the countdown has to wait
        // for it.
        Assert.Equal(0, Waves.ScheduledTimeUntilNextWave);
        // The last enemy comes at 2 seconds and the countdown takes 3, so wave 2 is due at 5,
        // within the 5.5 seconds run in all.
        runSeconds(4);
        Assert.Equal(2, Waves.CurrentWaveNumber);
    }

    [Fact]
    public void whoNeverComesIsNotWaitedFor()
    {
        // With a probability of 0 this enemy never appears, but that is settled only when its
        // delay of 2 seconds is over. Until then the wave is not finished, even with an empty
        // field.
        var absent = new EnemyGroupToSpawn(TestEnemy.Standard) { DelayBeforeSpawn = new(2, 2), SpawnProbabilityFraction = 0 };
        addSpawner(new FixedEnemyWave(new EnemyGroupToSpawn(TestEnemy.Standard), absent), new FixedEnemyWave());
        startLevel();
        Waves.spawnNextWave();
        killAll();
        Assert.False(Scene.IsMissionComplete);
        runSeconds(2.1f);
        // The empty second wave must not hold up the end either.
        Assert.True(Scene.IsMissionComplete);
    }

    [Fact]
    public void wavesThatOverlapEndOneByOne()
    {
        // The first wave's enemies come at 2 and 4 seconds, while the second wave's enemy comes at
        // once. Both waves are called together, so the later one is over first.
        addSpawner(wave(2, 2), wave(1));
        startLevel();
        Waves.spawnNextWave();
        Waves.spawnNextWave();
        killAll();
        // The field is empty here, and again after the next killing, but wave 1 still has enemies
        // to come. Only the death of the one due at 4 seconds ends the mission.
        Assert.False(Scene.IsMissionComplete);
        runSeconds(2.1f);
        killAll();
        Assert.False(Scene.IsMissionComplete);
        runSeconds(2.1f);
        killAll();
        Assert.True(Scene.IsMissionComplete);
    }

    [Fact]
    public void theNextWaveCanWaitForTheLastDeath()
    {
        Waves.nextWaveSpawnTrigger = NextWaveSpawnTrigger.LastEnemyDead;
        addSpawner(wave(1), wave(1) with { TotalDelayBeforeWave = 1 });
        startLevel();
        Waves.spawnNextWave();
        runSeconds(5);
        // Under this trigger time alone brings no wave, however long the first enemy lives.
        Assert.Equal(1, Waves.CurrentWaveNumber);
        killAll();
        // The wave number rises with the last death, but the new enemy is held back for one
        // second. The empty field in between must not pass for the end of the mission.
        Assert.Equal((2, false), (Waves.CurrentWaveNumber, Scene.IsMissionComplete));
        runSeconds(1.1f);
        killAll();
        Assert.True(Scene.IsMissionComplete);
    }

    [Fact]
    public void secondaryEnemiesDieWithTheLastWave()
    {
        var credits = new SceneObject("Score").add<ScoreManager>();
        var sleeper = new SceneObject("Sleeper", Enemies.SceneObject, active: false);
        TestEnemy.build(sleeper);
        addSpawner(wave(2, 1));
        addSpawner<EnemySecondaryWaveSpawner>(wave(3));
        startLevel();
        runFrames();
        // Being out of reach must not spare the sleeper when the others die with the last wave.
        sleeper.getComponent<TargetOfPlayerUnit>()!.forceCannotBeAttacked();
        Waves.spawnNextWave();
        runSeconds(1.1f);
        // One primary enemy, three secondary ones and the sleeper make five. The second primary
        // enemy is due only at 2 seconds.
        Assert.Equal((1, 5), (Enemies.NumberOfAlivePrimaryWaveEnemies, Enemies.TotalNumberOfAliveEnemies));
        foreach (var enemy in findEnemies().Where(isPrimary)) enemy.AttackableTarget!.applyDamage(10, true, false);
        runSeconds(0.5f);
        // Killing the first primary enemy leaves the rest alone, because another primary one is
        // still to come.
        Assert.Equal(4, Enemies.TotalNumberOfAliveEnemies);

        runSeconds(0.6f);
        foreach (var enemy in findEnemies().Where(isPrimary)) enemy.AttackableTarget!.applyDamage(10, true, false);
        // The last primary enemy is dead, but the others take a moment to die and the mission ends
        // only after them.
        Assert.False(Scene.IsMissionComplete);
        runSeconds(1.1f);
        Assert.True(Scene.IsMissionComplete);
        // Two primary enemies, three secondary ones and the sleeper bring 5 credits each.
        Assert.Equal(30, credits.Credits);

        static bool isPrimary(TestEnemy enemy) => enemy.SceneObject.Tag == GlobalTags.IN_PRIMARY_WAVE;
    }

    [Theory]
    [InlineData(MissionMode.Medium, true)]
    [InlineData(MissionMode.Survival, false)]
    public void theDeathOfABossCanEndTheMission(MissionMode mode, bool ends)
    {
        choose(mode);
        Enemies.endMissionOnBossDeath = true;
        Waves.survivalWaveCountDownSeconds = 3;
        // addSpawner sets the mask to Medium, so the mode under test must replace it before the
        // level starts.
        addSpawner(wave(3), wave(3)).SceneObject.getComponent<MissionModeMask>()!.MissionModes = mode;
        startLevel();
        Waves.spawnNextWave();
        Bosses.onBossDead();
        // A dying enemy may still lay an egg.
        if (ends) Enemies.loadInstance(TestEnemy.Standard, default, isPrimaryInWave: true);
        // Four seconds are longer than the 3 second countdown. Where the boss's death does not end
        // the mission, wave 2 has to come; where it does, the number must stay at 1 and the late
        // arrival must not keep the mission open.
        runSeconds(4);
        Assert.Equal((ends, ends ? 1 : 2), (Scene.IsMissionComplete, Waves.CurrentWaveNumber));
    }

    [Fact]
    public void countdownsFollowTheirTable()
    {
        Waves.standardWaveCountDownDescs = [new(2, 20), new(1, 40)];
        addSpawner(wave(1), wave(1), wave(1), wave(1), wave(1));
        startLevel();
        // Each value is the time until the following wave: 20 before wave 2, then 40 before waves
        // 3 to 5, as the last entry goes on past the end of the table. After wave 5 there is
        // nothing to wait for.
        foreach (var expected in (float[])[20, 40, 40, 40, 0])
        {
            Waves.spawnNextWave();
            Assert.Equal(expected, Waves.ScheduledTimeUntilNextWave, 0.1f);
        }
    }

    [Fact]
    public void onlySpawnersOfTheModeTakePart()
    {
        choose(MissionMode.Hard);
        addSpawner(wave(1), wave(1));
        addSpawner(wave(1)).SceneObject.getComponent<MissionModeMask>()!.MissionModes = MissionMode.Hard | MissionMode.Medium;
        Waves.SceneObject.addChild("Bare").add<EnemyPrimaryWaveSpawner>(spawner => spawner.SpawningWaves = [wave(1), wave(1)]);
        startLevel();
        // The Medium spawner with two waves is left out, and so is the one without a mask, which
        // is logged as well. Only the single wave of the spawner that also allows Hard counts.
        Assert.Equal(1, Waves.TotalWaveCount);
        Assert.Contains("No mission mode mask on [Bare]", Assert.Single(Logged));
    }
}
