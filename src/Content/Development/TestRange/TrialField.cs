using System.Numerics;
using Redoubt.Content.Grounds;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>The battlefield of the test range: everything that stands on the ground, and the enemies that come.</summary>
internal static class TrialField
{
    /// <summary>In this order, so that one who follows another doesn't walk behind it.</summary>
    private static readonly float[] lanes = [-0.4f, 0.4f, 0];

    /// <summary>Over the heads of those who walk, from the left edge to the command centre.</summary>
    private static readonly Vector2[][] airRoutes =
    [
        [new(-25, -2), new(-18, 1.4f), new(-11, 2.2f), new(-3, 7), new(4, 6.4f), new(10, 4.6f), new(15, 2), new(17, -0.6f)],
        [new(-25, -5), new(-17, -6), new(-10.6f, -2), new(-3, -4), new(3, -8), new(9.6f, -6), new(14, -4), new(17.6f, -0.6f)],
        [new(-25, 3), new(-17, 4.6f), new(-8, 3.6f), new(-1, 0.6f), new(5.4f, 1.6f), new(11, -3), new(15, -4), new(17.8f, -0.6f)],
    ];

    /// <summary>The walker for which the ground's edges hold.</summary>
    private static readonly NavigationAgent walker = new(0, "Walker", 0.1f);

    /// <summary>What stands on the plan's building sites, by their indices.</summary>
    private static readonly int[] machineGuns = [1, 2, 4, 6, 11, 13, 14, 17, 19, 20];
    private static readonly int[] artilleries = [3, 8, 12];
    private static readonly int[] emptyPlatforms = [0, 5, 7, 9, 10, 15, 16];

    /// <summary>The walls in use, by their indices in the plan.</summary>
    private static readonly int[] walls = [2, 3];

    /// <summary>Two of three walkers take the long road, which else would be quiet at its end.</summary>
    private static readonly int[] roads = [0, 0, 1];

    public static void build()
    {
        var plan = GroundPlans.Landing;
        addGround();
        addRocks();
        addProps(plan);
        addNavigation(plan);
        TrialUnits.CommandCentre.place(localPosition: BattleGround.at(plan.CommandCentre));
        foreach (var site in machineGuns) addTower(TrialUnits.MachineGun, plan.TowerSites[site]);
        foreach (var site in artilleries) addTower(TrialUnits.Artillery, plan.TowerSites[site]);
        foreach (var site in emptyPlatforms) addEmptyPlatform(plan.TowerSites[site]);
        foreach (var site in walls) addWall(plan.WallSites[site].Place, plan.WallSites[site].Angle);
        UnitCard.build();
        var battle = new SceneObject("Battle");
        battle.add<TrialCamera>(camera => (camera.FieldSize, camera.StartPlace) = (plan.PictureSize, new(-6, -0.5f)));
        battle.add<BattleScore>();
        battle.add<EnemyStream>(stream => (stream.Paths, stream.Roads, stream.AirPaths, stream.Kinds) =
            (getLanes(plan), roads.Length, getAirPaths(),
                [(TrialUnits.Ripper, 5), (TrialUnits.Spitter, 2), (TrialUnits.Flyer, 2)]));
    }

    private static void addTower(Template tower, Vector2 place) =>
        tower.place(localPosition: BattleGround.at(place, Art.Platform.Deck.Y));

    private static void addEmptyPlatform(Vector2 place)
    {
        var platform = new SceneObject("Empty platform");
        platform.Transform.Position = BattleGround.at(place);
        platform.addPlatformPicture(Art.Platform.Inactive);
    }

    private static void addWall(Vector2 place, float angle)
    {
        var holder = new SceneObject("Wall base");
        holder.Transform.Position = BattleGround.at(place);
        var picture = holder.add<SpriteRenderer>(renderer => (renderer.Sprite, renderer.SortingLayerId, renderer.SortingOrder) =
            (Art.Wall.BaseCharged.at(angle, 0), GlobalSortingsLayers.behindDefault, -4));
        holder.add<TrialWallBase>(wall => (wall.Wall, wall.Angle, wall.Picture) = (TrialUnits.Wall, angle, picture));
    }

    /// <summary>
    /// Walls come and go, but the ground is always cut where they stand: who looks for them asks whether they are up.
    /// </summary>
    private static void addNavigation(GroundPlan plan)
    {
        Navigation.addAgent(walker);
        new SceneObject("Navigation").add<NavigationManager>(manager =>
            manager.DefaultAgentType = manager.FreeRoamingEnemyType = walker.Id);
        var surface = new SceneObject("Walkable ground", active: false);
        surface.Transform.Rotation = BattleGround.Rotation;
        surface.add<EnhancedNavigationSurface>();
        var half = plan.PictureSize / 2 + new Vector2(4);
        surface.add<NavigationOutline>(outline =>
            outline.Points = [new(-half.X, -half.Y * 1.4f), new(half.X, -half.Y * 1.4f), new(half.X, half.Y * 1.4f),
                new(-half.X, half.Y * 1.4f)]);
        foreach (var site in walls)
        {
            var (place, angle) = plan.WallSites[site];
            surface.addChild("Cut", cut =>
            {
                cut.Transform.LocalPosition = new(place.X, 0, place.Y);
                cut.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, angle * MathF.PI / 180);
                cut.add<NavigationModifierVolume>(volume => volume.Size = new(2, 1, 0.35f));
            });
        }

        surface.Active = true;
    }

    private static void addGround()
    {
        var ground = new SceneObject("Ground");
        for (var i = 0; i < Art.GroundLanding.Tiles.Frames; i++)
        {
            var tile = Art.GroundLanding.Tiles[0, i];
            new SceneObject("Tile", ground).add<SpriteRenderer>(renderer =>
                (renderer.Sprite, renderer.SortingLayerId, renderer.SortingOrder) = (tile, GlobalSortingsLayers.behindDefault, -100));
        }
    }

    /// <summary>Those that units pass behind are pictures of their own; all tall ones stop shots.</summary>
    private static void addRocks()
    {
        var rocks = new SceneObject("Rocks");
        for (var i = 0; i < Art.GroundLanding.Rocks.Frames; i++)
        {
            var picture = Art.GroundLanding.Rocks[0, i];
            var rock = new SceneObject("Picture", rocks);
            rock.Transform.Position = BattleGround.at(Art.GroundLanding.RockPlaces[i]);
            rock.add<SpriteRenderer>(renderer => renderer.Sprite = picture);
        }

        foreach (var place in Art.GroundLanding.TallRocks)
        {
            var (radius, height) = (place.Z, place.W);
            var rock = new SceneObject("Rock", rocks) { Layer = GlobalLayers.obstruction };
            rock.Transform.Position = BattleGround.at(new(place.X, place.Y), height / 2);
            rock.Transform.Rotation = BattleGround.Rotation;
            rock.add<BoxCollider>(box => box.Size = new(radius * 1.5f, height, radius * 1.5f));
        }
    }

    private static VectorPath[] getAirPaths() =>
        [.. airRoutes.Select(route => new VectorPath([.. SmoothPath.through(route, 1).Select(point => BattleGround.at(point))]))];

    private static void addProps(GroundPlan plan)
    {
        var props = new SceneObject("Props");
        foreach (var prop in plan.Props)
        {
            var holder = new SceneObject("Prop", props);
            holder.Transform.Position = BattleGround.at(new(prop.X, prop.Y));
            holder.addProp(prop);
        }
    }

    /// <summary>Several ways side by side on each road, so that walkers don't go in single file.</summary>
    private static VectorPath[] getLanes(GroundPlan plan)
    {
        var ways = new List<VectorPath>();
        foreach (var aside in lanes)
        {
            foreach (var road in roads)
            {
                var points = SmoothPath.through(plan.Paths[road], 1);
                ways.Add(new([.. points.Select((point, i) =>
                {
                    var way = Vector2.Normalize(points[Math.Min(i + 1, points.Length - 1)] - points[Math.Max(i - 1, 0)]);
                    return BattleGround.at(point + new Vector2(way.Y, -way.X) * aside);
                })]));
            }
        }

        return [.. ways];
    }
}
