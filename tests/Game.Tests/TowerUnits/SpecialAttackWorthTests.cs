using System.Numerics;
using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Tests.Units;

namespace Redoubt.Tests.TowerUnits;

/// <summary>A special attack must do more than the tower would have done while it attacks and rests, or nobody should press it.</summary>
public sealed class SpecialAttackWorthTests : ChargedTowerTest
{
    private const float SecondsOfUsualFire = 15;

    [Theory]
    [InlineData("Machine gun 4", true)]
    [InlineData("Machine gun 5", false)]
    [InlineData("Flame thrower 4", false)]
    [InlineData("Flame thrower 5", true)]
    [InlineData("Plasma gun 4", false)]
    [InlineData("Plasma gun 5", true)]
    [InlineData("Artillery 4", true)]
    [InlineData("Artillery 5", false)]
    public void aSpecialAttackIsWorthItsRest(string tower, bool needsPlace)
    {
        build(Towers.All.SelectMany(family => family.Levels).First(level => level.Name == tower));
        Assert.InRange(measure(rows: 2, needsPlace), 1, 10);
        run(135);
        Assert.InRange(measure(rows: 6, needsPlace), 1.2f, 10);
    }

    /// <summary>The damage of the special attack until the tower fires again, by that of its usual fire in such a time.</summary>
    /// <param name="rows">Of two on the road, who stand still.</param>
    private float measure(int rows, bool needsPlace)
    {
        var road = Scenes.findFirst<EnemyPrimaryWaveSpawner>(includeInactive: false)!.getRandomPath()!.PathPointPositions;
        // Not too near for shells.
        var middle = Enumerable.Range(1, road.Count - 2).MinBy(i => MathF.Abs(Vector3.Distance(road[i], Platform.Position) - 2.4f));
        var along = Vector3.Normalize(road[middle + 1] - road[middle - 1]) / 2;
        var across = Vector3.Cross(along, SceneManager.Instance.BaseUpVector);
        var crowd = Enumerable.Range(0, 2 * rows).Select(i => createTarget(0)).ToArray();
        for (var i = 0; i < crowd.Length; i++)
            crowd[i].Transform.Position = road[middle] + along * (i / 2 - (rows - 1) / 2f) + across * (i % 2 - 0.5f);
        run(10);
        var usual = getDamageOf(() => run(SecondsOfUsualFire)) / SecondsOfUsualFire;

        var time = 0f;
        var special = getDamageOf(() =>
        {
            Assert.True(needsPlace ? Tower.attackSpecial(road[middle]) : Tower.attackSpecial());
            for (; Tower.IsSpecialAttackInProgress || !Tower.IsWeaponsFree || !Tower.UnitAnimationManager!.InflictingDamage; time += Step) run(Step);
        });
        foreach (var target in crowd) target.forceCannotBeAttacked();
        return special / (usual * time);

        float getDamageOf(Action fight)
        {
            var before = crowd.Sum(target => target.Health);
            fight();
            return before - crowd.Sum(target => target.Health);
        }
    }
}
