/*
 * Supplies an enemy simple enough for wave tests to count and kill. Instead of walking, it records
 * the path it was given, so a Path of null means it has not been sent off yet. build works on any
 * scene object, and both templates use it before they set their level.
 */
using Redoubt.Engine;
using Redoubt.Tests.Units;

namespace Redoubt.Tests.Waves;

/// <summary>Stands where it has appeared.</summary>
public sealed class TestEnemy : EnemyUnit
{
    public static readonly Template Standard = define("Tests/Enemy", EnemyUnitLevel.Standard);
    public static readonly Template Elite = define("Tests/Elite enemy", EnemyUnitLevel.Elite);

    public IPath? Path { get; private set; }

    public override void moveAlongPathFromSpawnPoint(IPath path) => Path = path;

    public static void build(SceneObject enemy)
    {
        enemy.Layer = GlobalLayers.enemyUnit;
        enemy.add<SpriteRenderer>();
        enemy.add<UpdateManager>();
        enemy.add<TestEnemy>();
        // Tests reckon with these numbers: 10 damage kills an enemy of the first wave, and six
        // deaths bring 30 credits.
        enemy.add<TargetOfPlayerUnit>(target => (target.baseHealth, target.DeathCredits) = (10, 5));
        enemy.add<TestStateManager>();
        enemy.add<TestAnimationManager>();
    }

    private static Template define(string path, EnemyUnitLevel level) => Template.define(path, enemy =>
    {
        build(enemy);
        enemy.getComponent<TestEnemy>()!.EnemyUnitLevel = level;
    });
}
