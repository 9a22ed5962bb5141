/*
 * Sets out each level of each tower in a grid, with families as rows and levels as columns, and to
 * the right of it two turning aircraft and the munitions. The stage comes first, then the objects
 * with their labels. Turrets are put together while inactive and wake up only when complete; the
 * aircraft are drawn anew by a Moving step. UnitSection uses addTurret too.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>All levels of all towers on their platforms, a row for each family, and what flies for the player.</summary>
internal static class TowerSection
{
    private const float Height = 11.2f;

    private static readonly Vector2 cell = new(2.5f, 2.7f);

    public static void build()
    {
        GalleryStage.build(Vector2.Zero, Height);
        for (var row = 0; row < Towers.All.Count; row++)
            for (var column = 0; column < Towers.All[row].Levels.Count; column++)
            {
                var tower = Towers.All[row].Levels[column];
                // Row 1, column 2 comes to x = 2 * 2.5 - 8.2 = -3.2 and y = 4 - 2.7 = 1.3.
                var place = new Vector3(column * cell.X - 8.2f, 4 - row * cell.Y, 0);
                var platform = new SceneObject("Platform");
                // The turret stands at the place itself, so the platform is moved down by the
                // height of its deck to lie under it.
                platform.Transform.Position = place - BattleGround.at(default, Art.Platform.Deck.Y);
                platform.addPlatformPicture(Art.Platform.Active);
                // The start angle differs between neighbours, so that they don't turn in step: row
                // 1, column 2 starts at 180.
                addTurret(tower.Values.Entry.TitleName, place, tower, row * 40 + column * 70);
            }

        addCraft("Air drone", new(5.8f, 4, 0), Art.AirDrone.Fly, Art.AirDrone.Altitude.Y, 0.95f);
        addCraft("Bomber", new(5.8f, 1.4f, 0), Art.Bomber.Fly, Art.Bomber.Altitude.Y, 1.5f);
        Sprite[] munitions = [Art.Munitions.Rocket, Art.Munitions.DroneMissile, Art.Munitions.Shell, Art.Munitions.HotShell, Art.Munitions.PulseShell, Art.Munitions.Bomb];
        for (var i = 0; i < munitions.Length; i++)
        {
            var shot = new SceneObject("Munition");
            // Three to a line; the whole-number division gives the line. Munition 4 is second in
            // the second line, at 5.65 and -3.1.
            shot.Transform.Position = new(4.9f + i % 3 * 0.75f, -2.6f - i / 3 * 0.5f, 0);
            shot.add<SpriteRenderer>(renderer => renderer.Sprite = munitions[i]);
        }
    }

    public static void addTurret(string name, Vector3 position, TowerLevel tower, float startAngle)
    {
        // Stays inactive until its look, angle and sound are set, so that no part starts without
        // them.
        var turret = new SceneObject(name, active: false);
        turret.Transform.Position = position;
        turret.add<UpdateManager>();
        tower.Values.Look.addTo(turret);
        // Takes the first fire sound, so a tower needs at least one.
        turret.add<GalleryTurret>(show => (show.StartAngle, show.FireSound) = (startAngle, tower.Values.FireSounds[0]));
        turret.Active = true;
        GalleryStage.addLabel(position - new Vector3(0, 0.95f, 0), name);
    }

    /// <summary>It turns on the spot above its shadow.</summary>
    private static void addCraft(string name, Vector3 position, SpriteSheet sheet, float altitude, float labelBelow)
    {
        var craft = new SceneObject(name);
        craft.Transform.Position = position;
        var body = craft.add<SpriteRenderer>(renderer => renderer.SortingLayerId = GlobalSortingsLayers.air);
        var shadow = craft.addChild("Shadow").add<SpriteRenderer>(renderer => renderer.SortingLayerId = GlobalSortingsLayers.inFrontOfDefault);
        // The craft's position is that of the body in the air, so the shadow goes down from it by
        // the altitude.
        shadow.Transform.LocalPosition = -BattleGround.at(default, altitude);
        craft.add<Moving>(moving => moving.Step = time =>
        {
            body.Sprite = sheet.at(time * 40, 0);
            // Read after the body has its new picture, or the shadow would lag one step behind.
            shadow.Sprite = body.Sprite.Shadow;
        });
        GalleryStage.addLabel(position - new Vector3(0, labelBelow, 0), name);
    }
}
