/*
 * Renders one still picture of a level with its towers, props, walls and a crowd of aliens on the
 * road. run reads the level and an optional view, the constructor sets up board and ground for
 * that view, and paint fills the board and saves it. Ground, platforms and scorch marks are drawn
 * at once, while whatever must be layered waits as a closure in shadows, bodies or lights. add,
 * crowd and explode fill these shared lists, so paint may empty them only after the last of those
 * calls.
 */
using System.Numerics;
using Redoubt.Content.Grounds;
using Redoubt.Engine;
using Redoubt.Studio.Grounds;
using Redoubt.Studio.Models;

namespace Redoubt.Studio.Compositions;

/// <summary>A moment of a battle, to judge how all pieces look together.</summary>
public sealed class BattlePicture
{
    private const int Width = 1920, Height = 1080;

    private readonly GroundPlan plan;
    private readonly Vector2[] road;
    /// <summary>
    /// Drawn from the largest depth to the smallest: a larger ground Y lies higher in the picture,
    /// so nearer bodies must come later to cover farther ones.
    /// </summary>
    private readonly List<(float Depth, Action Draw)> bodies = [];
    private readonly List<Action> shadows = [], lights = [];
    private readonly Board board;
    private readonly GroundPainter ground;

    private BattlePicture(GroundPlan plan, Vector2 middle, float pixelsPerUnit)
    {
        this.plan = plan;
        road = plan.curve();
        board = new(Width, Height, middle, pixelsPerUnit);
        var size = new Vector2(Width, Height) / pixelsPerUnit;
        // The painter gets the upper left corner in screen units with y up: half the width left of
        // the middle, half the height above it.
        ground = new(new(plan), Board.toScreen(middle) + new Vector2(-size.X, size.Y) / 2, size, pixelsPerUnit);
    }

    public static int run(string[] arguments)
    {
        var (level, numbers) = LevelArguments.levelAndNumbers(arguments, 3);
        // Without three numbers the view is centred on the origin and fits the ground's width: 48
        // units would give 1920 / 48 = 40 pixels per unit.
        var (x, y, pixelsPerUnit) = numbers is [var a, var b, var c] ? (a, b, c) : (0, 0, Width / level.Ground.PictureSize.X);
        var scene = new BattlePicture(level.Ground, new(x, y), pixelsPerUnit);
        var path = Path.Combine(Project.Artifacts, $"look/{level.FileName}-battle.png");
        scene.paint(path);
        Console.WriteLine(path);
        return 0;
    }

    private static SpriteAtlas open(string name) => SpriteAtlas.open(Path.Combine(Project.Assets, "art", name + ".atlas"));

    private void paint(string path)
    {
        board.draw(ground.Picture);
        var platform = open("Platform");
        string[] towers = ["MachineGun1", "Artillery1", "MachineGun2", "MachineGun3"];
        for (var i = 0; i < plan.TowerSites.Length; i++)
        {
            var site = plan.TowerSites[i];
            // Sites 4, 10, 16 and so on get an inactive deck and no tower. They still use up their
            // turn in the list of towers, so site 5 takes entry 5 % 4 = 1.
            var empty = i % 6 == 4;
            var deck = platform.sprite(empty ? "Inactive" : "Active");
            board.draw(deck.Shadow!, site);
            board.draw(deck, site);
            if (empty) continue;
            var target = road.MinBy(point => Vector2.Distance(point, site + new Vector2(0.8f, 0.5f)));
            var tower = open(towers[i % towers.Length]);
            add(tower.sheet("Turret"), site, angle(target - site), 0, Hardware.DeckHeight);
            if (towers[i % towers.Length] == "Artillery1") explode(target, i);
        }
        crowd();
        var props = open("Props");
        foreach (var prop in plan.Props.Where(prop => !prop.IsPainted)) add(props.sheet(prop.Kind.ToString()), new(prop.X, prop.Y), prop.Angle, 0);
        add(open("CommandCentre").sheet("Level1"), plan.CommandCentre, 0, 0);
        var radar = open("CommandCentre").sheet("RadarTurn");
        // A slightly smaller depth than the building's puts the radar on top of it.
        bodies.Add((plan.CommandCentre.Y - 0.01f, () => board.draw(radar[0, 3], plan.CommandCentre)));
        var wall = open("Wall");
        foreach (var (place, facing) in plan.WallSites)
        {
            // Both parts share one depth, and OrderByDescending keeps the order of equals, so the
            // base has to be added before the part that covers it.
            add(wall.sheet("BaseCharged"), place, facing, 0);
            add(wall.sheet("Rise"), place, facing, 1);
        }
        foreach (var (rock, picture) in ground.foreground()) bodies.Add((rock.Z, () => board.draw(picture, new(rock.X, rock.Z))));
        foreach (var draw in shadows) draw();
        foreach (var (_, draw) in bodies.OrderByDescending(body => body.Depth)) draw();
        foreach (var draw in lights) draw();
        board.save(path);
    }

    /// <summary>Aliens along the whole road, each at another moment of its walk.</summary>
    private void crowd()
    {
        SpriteAtlas ripper = open("Ripper"), spitter = open("Spitter"), flyer = open("Flyer");
        var side = 0.25f;
        // The uneven step mixes the kinds: i runs 3, 9, 17, 25, 33, 41, and i % 7 gives 3, 2, 3,
        // 4, 5, 6. Stopping early keeps road[i + 1] in range.
        for (var i = 3; i < road.Length - 4; i += 5 + i * 7 % 4)
        {
            var along = Vector2.Normalize(road[i + 1] - road[i]);
            // Turning the direction by a quarter gives the left side of the road; the changing
            // sign of side puts neighbours on opposite sides.
            var place = road[i] + new Vector2(-along.Y, along.X) * side;
            side = -side;
            var time = i * 0.137f;
            switch (i % 7)
            {
                case 2 or 5:
                    add(spitter.sheet("Walk"), place, angle(along), time);
                    break;
                case 3:
                    var fly = flyer.sheet("Fly").at(angle(along), time);
                    shadows.Add(() => board.draw(fly.Shadow!, place));
                    // The depth of -100 stands for no place; it sorts flyers behind all bodies of
                    // greater depth, hence over them. Only the body is lifted, so its shadow stays
                    // on the ground.
                    bodies.Add((-100, () => board.draw(fly, place, 0.85f)));
                    break;
                case 6:
                    add(ripper.sheet("Death"), place, angle(along), 1);
                    break;
                default:
                    add(ripper.sheet("Walk"), place, angle(along), time);
                    break;
            }
        }
    }

    private void explode(Vector2 target, int number)
    {
        var effects = open("Effects");
        // Painted immediately, so the mark lies below all queued shadows and bodies, while the
        // blast waits in lights and covers them. Sites 1, 5 and 9 show frames 6, 9 and 3.
        board.draw(effects.sheet("Scorch").First, target);
        lights.Add(() => board.draw(effects.sheet("Explosion")[0, 3 + number % 3 * 3], target, 0.3f, 1.2f));
    }

    /// <summary>
    /// Degrees clockwise from +Y: (0, 1) gives 0, (1, 0) gives 90 and (-1, 0) gives -90.
    /// </summary>
    private static float angle(Vector2 direction) => MathF.Atan2(direction.X, direction.Y) * 180 / MathF.PI;

    private void add(SpriteSheet sheet, Vector2 place, float facing, float time, float height = 0)
    {
        var sprite = sheet.at(facing, time);
        if (sprite.Shadow is { } shadow) shadows.Add(() => board.draw(shadow, place, height));
        bodies.Add((place.Y, () => board.draw(sprite, place, height)));
    }
}
