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
        TowerSection.addTurret("Machine gun", new(-4.6f, 1.9f, 0), Towers.MachineGun.Levels[0], 0);
        TowerSection.addTurret("Machine gun", new(-2.4f, 1.9f, 0), Towers.MachineGun.Levels[0], 120);
        TowerSection.addTurret("Artillery", new(0, 1.9f, 0), Towers.Artillery.Levels[0], 240);
        addCommandCentre(new(3.6f, 1.6f, 0));
        EnemySection.addHerd("Rippers walk, strike, limp and die", new(-4, -1.1f, 0), Enemies.Ripper);
        EnemySection.addHerd("Spitters", new(0, -1.1f, 0), Enemies.Spitter);
        EnemySection.addHerd("Shrikes", new(4, -1.1f, 0), Enemies.Shrike);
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
