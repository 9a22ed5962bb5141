/*
 * Plays a small battle several times and compares the outcomes as text, to show that the seed
 * alone decides it.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Tests.Units;

public sealed class BattleTests
{
    [Fact]
    public void theSameSeedGivesTheSameBattle()
    {
        var first = play(seed: 1);
        Assert.Equal(first, play(seed: 1));
        Assert.NotEqual(first, play(seed: 2));
        // Both outcomes must occur, or equal texts would say little about the fighting.
        Assert.Contains("dead", first);
        Assert.Contains("alive", first);
    }

    private static string play(int seed)
    {
        // A new battle for each call, disposed at the end, keeps units of one run out of the next.
        using var battle = new Battle();
        return battle.play(seed);
    }

    /// <summary>Walkers on a bent path, past turrets and a wall.</summary>
    private sealed class Battle : UnitTest
    {
        public string play(int seed)
        {
            // Must come before the walkers are created, since their speeds are drawn from this
            // generator.
            GameRandom.seed(seed);
            foreach (var place in (Vector3[])[new(4, 0, 2), new(9, 0, 4), new(12, 0, 9)])
            {
                // Stays inactive until it is built and in place, so it can't act from the wrong
                // position.
                var turret = new SceneObject("Turret", active: false);
                TestTurret.build(turret, new(0, 4), damage: 2, shotsPerSecond: 2);
                turret.Transform.Position = place;
                turret.Active = true;
            }

            var wall = new SceneObject("Wall") { Layer = GlobalLayers.obstruction };
            wall.Transform.Position = new(4, 0, 1);
            wall.add<BoxCollider>(box => box.Size = new(3, 2, 0.2f));

            var path = new VectorPath(new(0, 0, 0), new(10, 0, 0), new(10, 0, 10), new(30, 0, 10));
            var walkers = new List<TestUnit>();
            for (var i = 0; i < 12; i++)
            {
                var walker = createUnit($"{i}", unit => unit.getComponent<TestUnit>()!.Speed = GameRandom.range(1f, 3f));
                // Walkers line up one unit apart behind the start of the path, from x = 0 to x =
                // -11.
                walker.Position = new(-i, 0, 0);
                walker.moveAlongPathFromSpawnPoint(path);
                walkers.Add(walker);
            }

            runFrames(12 * 50);
            // Health and position are part of the text, so even a small deviation between two runs
            // shows.
            return string.Join("\n", walkers.Select(walker =>
                $"{(walker.Target.CanBeAttacked ? "alive" : "dead")} {walker.Target.Health} {walker.Position}"));
        }
    }
}
