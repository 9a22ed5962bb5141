/*
 * Shows units in action on one stage: three turrets, a command centre, herds of three kinds of
 * enemies and an air drone that circles around them. Turrets come from TowerSection and herds from
 * EnemySection; only the drone and the centre are put together here. Both are built inactive and
 * activated last, when their parts have their values.
 */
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
        // The three turrets start 120 apart, so that they face different ways.
        TowerSection.addTurret("Machine gun", new(-4.6f, 1.9f, 0), Towers.MachineGun.Levels[0], 0);
        TowerSection.addTurret("Machine gun", new(-2.4f, 1.9f, 0), Towers.MachineGun.Levels[0], 120);
        TowerSection.addTurret("Artillery", new(0, 1.9f, 0), Towers.Artillery.Levels[0], 240);
        addCommandCentre(new(3.6f, 1.6f, 0));
        addDrone();
        EnemySection.addHerd("Rippers walk, strike, limp and die", new(-4, -1.1f, 0), Enemies.Ripper);
        EnemySection.addHerd("Spitters", new(0, -1.1f, 0), Enemies.Spitter);
        EnemySection.addHerd("Shrikes", new(4, -1.1f, 0), Enemies.Shrike);
    }

    /// <summary>Around all the others.</summary>
    private static void addDrone()
    {
        const int corners = 12;
        var drone = new SceneObject("Air drone", active: false);
        drone.add<UpdateManager>();
        var picture = drone.add<SpriteRenderer>(body => body.SortingLayerId = GlobalSortingsLayers.air);
        drone.add<AirDroneUnitSpriteAnimationManager>(animation =>
        {
            // The renderer has to be added before, as the animation is handed it here.
            animation.SpriteRenderer = picture;
            animation.MoveAnimations = new(Art.AirDrone.Fly);
        });
        // One point more than there are corners: the last angle is a full turn, which closes the
        // round where it began. Corner 3 is a quarter turn, at 5.6 to the side and 0 in depth.
        var round = Enumerable.Range(0, corners + 1).Select(corner => MathF.Tau * corner / corners)
            .Select(angle => GalleryStage.fromGround(new(MathF.Sin(angle) * 5.6f, 0, MathF.Cos(angle) * 3.6f)));
        drone.add<GalleryGlider>(unit => (unit.Round, unit.Speed) = (new([.. round]), 3));
        drone.add<GalleryStates>();
        drone.Active = true;
    }

    private static void addCommandCentre(Vector3 position)
    {
        var centre = new SceneObject("Command centre", active: false);
        centre.Transform.Position = position;
        centre.Transform.LocalScale = new(0.7f);
        centre.addBuilding(Art.CommandCentre.Level1);
        centre.addRadar().Enabled = true;
        centre.Active = true;
        // The label's distance is not affected by the centre's scale of 0.7.
        GalleryStage.addLabel(position - new Vector3(0, 0.95f, 0), centre.Name);
    }
}
