/*
 * Sets out a labelled herd for each kind of enemy in a grid five wide, with build placing the
 * herds and addHerd drawing on walker templates that are all defined when the class is first used.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>All kinds of enemies beside each other, at their own speeds.</summary>
internal static class EnemySection
{
    private const int Columns = 5;

    private static readonly Vector2 cell = new(4.9f, 4.1f);
    /// <summary>
    /// addHerd looks kinds up here, so it throws for one that is not in Enemies.All.
    /// </summary>
    private static readonly Dictionary<EnemyKind, Template> walkers = Enemies.All.ToDictionary(kind => kind, defineWalker);

    public static void build()
    {
        GalleryStage.build(Vector2.Zero, 13.4f);
        for (var i = 0; i < Enemies.All.Count; i++)
        {
            // The row uses whole-number division and counts downward: i = 7 gives column 0 and row
            // 0, so its centre is (0, 0.3).
            float column = i % Columns - (Columns - 1) / 2f, row = 1 - i / Columns;
            addHerd(Enemies.All[i].Name, new(column * cell.X, row * cell.Y + 0.3f, 0), Enemies.All[i]);
        }
    }

    public static void addHerd(string name, Vector3 centre, EnemyKind kind)
    {
        new SceneObject(name).add<GalleryHerd>(herd => (herd.Template, herd.Centre) = (walkers[kind], centre));
        GalleryStage.addLabel(centre - new Vector3(0, 1.9f, 0), name);
    }

    private static Template defineWalker(EnemyKind kind) => Template.define("Gallery/" + kind.Name, enemy =>
    {
        var look = kind.Values.Look;
        enemy.Layer = GlobalLayers.enemyUnit;
        enemy.add<UpdateManager>();
        look.addTo(enemy);
        enemy.add<GalleryWalker>(unit => unit.Speed = kind.Values.Speed);
        enemy.add<GalleryTarget>(target => (target.baseHealth, target.deathAudio) = (4, look.createDeathAudio()));
        enemy.add<GalleryStates>();
    });
}
