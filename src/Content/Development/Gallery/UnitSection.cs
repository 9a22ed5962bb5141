using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Units that show all they can do, over and over.</summary>
internal static class UnitSection
{
    /// <summary>Builds a scene of its own, as units need a level.</summary>
    public static void build()
    {
        GalleryStage.build(Vector2.Zero, 7.2f);
        addTurret("Machine gun", new(-4.6f, 1.9f, 0), Towers.MachineGun, 0);
        addTurret("Machine gun", new(-2.4f, 1.9f, 0), Towers.MachineGun, 120);
        addTurret("Artillery", new(0, 1.9f, 0), Towers.Artillery, 240);
        addCommandCentre(new(3.6f, 1.6f, 0));
        EnemySection.addHerd("Rippers walk, strike, limp and die", new(-4, -1.1f, 0), Enemies.Ripper);
        EnemySection.addHerd("Spitters", new(0, -1.1f, 0), Enemies.Spitter);
        EnemySection.addHerd("Shrikes", new(4, -1.1f, 0), Enemies.Shrike);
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
        centre.addBuilding(Art.CommandCentre.Level1);
        centre.addRadar().Enabled = true;
        centre.Active = true;
        GalleryStage.addLabel(position - new Vector3(0, 0.95f, 0), centre.Name);
    }
}
