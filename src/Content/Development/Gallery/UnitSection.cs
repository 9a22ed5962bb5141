using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Units that show all they can do, over and over.</summary>
internal static class UnitSection
{
    private static readonly Template ripper = defineWalker("Gallery/Ripper", Enemies.Ripper);
    private static readonly Template spitter = defineWalker("Gallery/Spitter", Enemies.Spitter);
    private static readonly Template flyer = defineWalker("Gallery/Flyer", Enemies.Shrike);

    /// <summary>Builds a scene of its own, as units need a level.</summary>
    public static void build()
    {
        GalleryStage.build(Vector2.Zero, 7.2f);
        addTurret("Machine gun", new(-4.6f, 1.9f, 0), Towers.MachineGun, 0);
        addTurret("Machine gun", new(-2.4f, 1.9f, 0), Towers.MachineGun, 120);
        addTurret("Artillery", new(0, 1.9f, 0), Towers.Artillery, 240);
        addCommandCentre(new(3.6f, 1.6f, 0));
        addHerd("Rippers walk, strike, limp and die", -4, ripper);
        addHerd("Spitters", 0, spitter);
        addHerd("Flyers", 4, flyer);
    }

    private static Template defineWalker(string path, EnemyKind kind) => Template.define(path, enemy =>
    {
        var look = kind.Values.Look;
        enemy.Layer = GlobalLayers.enemyUnit;
        enemy.add<UpdateManager>();
        look.addTo(enemy);
        enemy.add<GalleryWalker>(unit => unit.Speed = 1);
        enemy.add<GalleryTarget>(target => (target.baseHealth, target.deathAudio) = (4, look.createDeathAudio()));
        enemy.add<GalleryStates>();
    });

    private static void addHerd(string name, float x, Template template)
    {
        var centre = new Vector3(x, -1.1f, 0);
        new SceneObject(name).add<GalleryHerd>(herd => (herd.Template, herd.Centre) = (template, centre));
        GalleryStage.addLabel(centre - new Vector3(0, 2.1f, 0), name);
    }

    private static void addTurret(string name, Vector3 position, TowerFamily family, float startAngle)
    {
        var turret = new SceneObject(name, active: false);
        turret.Transform.Position = position;
        turret.add<UpdateManager>();
        family.Levels[0].Values.Look.addTo(turret);
        turret.add<GalleryTurret>(show => show.StartAngle = startAngle);
        turret.Active = true;
        GalleryStage.addLabel(position - new Vector3(0, 0.95f, 0), name);
    }

    private static void addCommandCentre(Vector3 position)
    {
        var centre = new SceneObject("Command centre", active: false);
        centre.Transform.Position = position;
        centre.Transform.LocalScale = new(0.7f);
        centre.addCommandCentre();
        centre.Active = true;
        GalleryStage.addLabel(position - new Vector3(0, 0.95f, 0), centre.Name);
    }
}
