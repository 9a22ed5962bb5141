using System.Numerics;
using Redoubt.Content.Grounds;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Everything that stands on the ground of a level when its battle begins.</summary>
internal static class BattlefieldBuilder
{
    private const int GroundOrder = -100;

    /// <summary>The walker for which the ground's edges hold.</summary>
    private static readonly NavigationAgent walker = new(0, "Walker", 0.1f);

    public static void build(Level level)
    {
        var plan = level.Ground;
        if (level.GroundPictures is { } pictures)
        {
            addGround(pictures);
            addRocks(pictures);
        }

        Selectors.addGround(plan.GroundSize);
        addProps(plan);
        addNavigation(level);
        PathArea.add(plan);
        Buildings.CommandCentre.place(localPosition: BattleGround.at(plan.CommandCentre));
        addPlatforms(level);
        foreach (var (place, angle) in level.Walls) addWall(place, angle);
    }

    /// <summary>One for each site of the plan; some carry a tower from the start.</summary>
    private static void addPlatforms(Level level)
    {
        var sites = level.Ground.TowerSites;
        var towers = new TowerLevel?[sites.Length];
        foreach (var (tower, places) in level.Garrison())
            foreach (var place in places) towers[place] = tower;

        // Asleep until all of it is complete.
        var units = new SceneObject("Player units", active: false);
        units.add<PlayerUnitManager>(manager => manager.HighLightEffectTemplate = Highlights.Supportable);
        for (var i = 0; i < sites.Length; i++) TowerPlatforms.place(units, level, sites[i], towers[i]);
        units.Active = true;
        prepareTowers(level);
    }

    /// <summary>Reads what the player may build later, so that nothing appears late.</summary>
    private static void prepareTowers(Level level)
    {
        foreach (var family in Towers.Buildable)
            foreach (var tower in family.Levels.Take(level.HighestTowers[family.Levels[0].Values.UnitClass])) tower.Template.preparePictures();
        Towers.RoofGun.Template.preparePictures();
        TowerPlatforms.Capsule.preparePictures();
        CargoShips.Ship.preparePictures();
    }

    private static void addWall(Vector2 place, float angle)
    {
        var holder = new SceneObject("Wall base");
        holder.Transform.Position = BattleGround.at(place);
        var picture = holder.add<SpriteRenderer>(renderer =>
        {
            renderer.Sprite = Art.Wall.BaseCharged.at(angle, 0);
            renderer.SortingLayerId = GlobalSortingsLayers.behindDefault;
            renderer.SortingOrder = BuildingLooks.PlatformOrder;
        });
        holder.add<TrialWallBase>(wall =>
        {
            wall.Wall = Buildings.Wall;
            wall.Angle = angle;
            wall.Picture = picture;
        });
    }

    /// <summary>
    /// Walls come and go, but the ground is always cut where they stand: who looks for them asks whether they are up.
    /// </summary>
    private static void addNavigation(Level level)
    {
        Navigation.addAgent(walker);
        new SceneObject("Navigation").add<NavigationManager>(manager =>
            manager.DefaultAgentType = manager.FreeRoamingEnemyType = walker.Id);
        var surface = new SceneObject("Walkable ground", active: false);
        surface.Transform.Rotation = BattleGround.Rotation;
        surface.add<EnhancedNavigationSurface>();
        var half = level.Ground.PictureSize / 2 + new Vector2(4);
        surface.add<NavigationOutline>(outline =>
            outline.Points = [new(-half.X, -half.Y * 1.4f), new(half.X, -half.Y * 1.4f), new(half.X, half.Y * 1.4f),
                new(-half.X, half.Y * 1.4f)]);
        foreach (var (place, angle) in level.Walls)
            surface.addChild("Cut", cut =>
            {
                cut.Transform.LocalPosition = new(place.X, 0, place.Y);
                cut.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, angle * MathF.PI / 180);
                cut.add<NavigationModifierVolume>(volume => volume.Size = new(2, 1, 0.35f));
            });

        surface.Active = true;
    }

    private static void addGround(GroundPictures pictures)
    {
        var ground = new SceneObject("Ground");
        for (var i = 0; i < pictures.Tiles.Frames; i++)
        {
            var tile = pictures.cutTile(i);
            new SceneObject("Tile", ground).add<SpriteRenderer>(renderer =>
            {
                renderer.Sprite = tile;
                renderer.SortingLayerId = GlobalSortingsLayers.behindDefault;
                renderer.SortingOrder = GroundOrder;
            });
        }
    }

    /// <summary>Those that units pass behind are pictures of their own; all tall ones stop shots.</summary>
    private static void addRocks(GroundPictures pictures)
    {
        var rocks = new SceneObject("Rocks");
        for (var i = 0; i < pictures.Rocks.Frames; i++)
        {
            var picture = pictures.Rocks[0, i];
            var rock = new SceneObject("Picture", rocks);
            rock.Transform.Position = BattleGround.at(pictures.Places.Pictures[i]);
            rock.add<SpriteRenderer>(renderer =>
            {
                renderer.Sprite = picture;
                renderer.addOverlay(Occlusion.RockMark);
            });
        }

        foreach (var (x, y, radius, height) in pictures.Places.Tall)
        {
            Occlusion.addVolume(rocks, new(x, y), radius, height);
            var rock = new SceneObject("Rock", rocks) { Layer = GlobalLayers.obstruction };
            rock.Transform.Position = BattleGround.at(new(x, y));
            rock.Transform.Rotation = BattleGround.Rotation;
            // As deep as high, so that it also stops what runs along the ground.
            rock.add<BoxCollider>(box => box.Size = new(radius * 1.5f, height * 2, radius * 1.5f));
        }
    }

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
}
