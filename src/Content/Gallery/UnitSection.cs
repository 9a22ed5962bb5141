/*
 * Sets up the gallery's unit scene: build lays the stage first, then places three turrets and a
 * herd that receives the ripper template. Turrets are assembled directly in the scene.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Units that show all they can do, over and over.</summary>
internal static class UnitSection
{
    private static readonly Template ripper = Template.define("Gallery/Ripper", enemy =>
    {
        enemy.Layer = GlobalLayers.enemyUnit;
        enemy.add<UpdateManager>();
        UnitLooks.Ripper.addTo(enemy);
        enemy.add<GalleryWalker>(unit => unit.Speed = 1);
        enemy.add<GalleryTarget>(target => (target.baseHealth, target.deathAudio) = (4, UnitLooks.Ripper.createDeathAudio()));
        enemy.add<GalleryStates>();
    });

    /// <summary>Builds a scene of its own, as units need a level.</summary>
    public static void build()
    {
        GalleryStage.build(Vector2.Zero, 5.2f);
        // Puts them at x = -3.4, -1.9 and -0.4; the index becomes a StartAngle of 0, 120 and 240.
        for (var i = 0; i < 3; i++) addTurret(new(-3.4f + i * 1.5f, 1.3f, 0), i);
        new SceneObject("Walkers").add<GalleryHerd>(herd => herd.Template = ripper);
    }

    private static void addTurret(Vector3 position, int start)
    {
        // Stays inactive until position, looks and StartAngle are set; a new part belongs above
        // the switch to active.
        var turret = new SceneObject("Turret", active: false);
        turret.Transform.Position = position;
        turret.add<UpdateManager>();
        UnitLooks.MachineGun1.addTo(turret);
        turret.add<GalleryTurret>(show => show.StartAngle = start * 120);
        turret.Active = true;
    }
}
