/*
 * Sets up a level's battlefield in the scene. The build method is the way in and runs the private
 * steps in turn: ground and rocks if there are pictures of them, then props, navigation, paths,
 * command centre, player units and relay fields. Places come as flat coordinates of the ground
 * plan, and BattleGround.at turns them into tilted world positions. The walkable ground and the
 * player units are created inactive and woken at the end of their step, when their parts are
 * attached.
 */
using System.Numerics;
using Redoubt.Content.Grounds;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Everything that stands on the ground of a level when its battle begins.</summary>
internal static class BattlefieldBuilder
{
    /// <summary>
    /// Must stay below the orders of flat props and shadows (-4 and -5 in PropLooks), which share
    /// the sorting layer behindDefault with the tiles.
    /// </summary>
    private const int GroundOrder = -100;
    private const float RelayFieldRadius = 1.6f;

    private static readonly Material solid = new(Shader.Sprite, "Ground") { Blend = BlendMode.Replace };

    /// <summary>The walker for which the ground's edges hold.</summary>
    private static readonly NavigationAgent walker = new(0, "Walker", 0.1f);

    /// <summary>
    /// Without ground pictures the battle still gets everything else. Only the tiles and the rocks
    /// are missing, and with the rocks their colliders and the hidden ground behind them, since
    /// those places are stored with the pictures.
    /// </summary>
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
        if (level.DoesCommandCentreLand) CommandCentreLanding.add(plan.CommandCentre);
        else Buildings.CommandCentre.place(localPosition: BattleGround.at(plan.CommandCentre));
        addPlayerUnits(level);
        foreach (var place in level.RelayFields) addRelayField(place);
    }

    /// <summary>A dome of light into which artillery can't aim. Everybody else can.</summary>
    private static void addRelayField(Vector2 place)
    {
        var field = new SceneObject("Relay field") { Layer = GlobalLayers.damageVolume };
        field.Transform.Position = BattleGround.at(place);
        field.add<SphereCollider>(sphere => (sphere.IsTrigger, sphere.Radius) = (true, RelayFieldRadius));
        field.add<ArtilleryExclusionZone>();
        field.addChild("Dome", dome =>
        {
            // The scale is a diameter, 1.6 * 2 = 3.2, whereas the collider above takes the radius.
            dome.Transform.LocalScale = new(RelayFieldRadius * 2);
            dome.add<SpriteRenderer>(renderer =>
            {
                (renderer.Sprite, renderer.SharedMaterial) = (ShieldBubble.Picture, BattleEffects.Glowing);
                renderer.SortingLayerId = GlobalSortingsLayers.inFrontOfDefault;
            });
        });
    }

    /// <summary>A platform for each site of the plan, of which some carry a tower from the start, and the bases of walls.</summary>
    private static void addPlayerUnits(Level level)
    {
        var sites = level.Ground.TowerSites;
        // Indexed like the sites; null leaves a platform empty. If the garrison names a place
        // twice, the later tower wins.
        var towers = new TowerLevel?[sites.Length];
        foreach (var (tower, places) in level.Garrison())
            foreach (var place in places) towers[place] = tower;

        // Asleep until all of it is complete.
        var units = new SceneObject("Player units", active: false);
        units.add<PlayerUnitManager>(manager => manager.HighLightEffectTemplate = Highlights.Supportable);
        for (var i = 0; i < sites.Length; i++) TowerPlatforms.place(units, level, sites[i], towers[i]);
        for (var i = 0; i < level.Walls.Length; i++)
        {
            var (place, angle) = level.Walls[i];
            // The list of charge times may be shorter than that of walls. With three walls and one
            // time, wall 0 takes its own and walls 1 and 2 take Level.WallChargeTime.
            var chargeTime = i < level.WallChargeTimes.Length ? level.WallChargeTimes[i] : Level.WallChargeTime;
            Buildings.placeWallBase(units, place, angle, chargeTime, level.WallHealth);
        }

        units.Active = true;
        prepareUnits(level);
    }

    /// <summary>Reads what the player may build later, so that nothing appears late.</summary>
    private static void prepareUnits(Level level)
    {
        foreach (var family in Towers.Buildable)
            foreach (var tower in family.Levels.Take(level.HighestTowers[family.Levels[0].Values.UnitClass])) tower.Template.preparePictures();
        Towers.RoofGun.Template.preparePictures();
        TowerPlatforms.Capsule.preparePictures();
        if (level.Walls.Length > 0) Buildings.Wall.preparePictures();
        CargoShips.Ship.preparePictures();
        AirDrones.Drone.preparePictures();
        Airstrikes.Bomber.preparePictures();
    }

    /// <summary>
    /// The walker is registered first, and its id then serves both as default and for free-roaming
    /// enemies. The surface sleeps until its outline and the areas that RoadProps marks on it are
    /// attached, so it wakes with all of them.
    /// </summary>
    private static void addNavigation(Level level)
    {
        Navigation.addAgent(walker);
        new SceneObject("Navigation").add<NavigationManager>(manager =>
            manager.DefaultAgentType = manager.FreeRoamingEnemyType = walker.Id);
        var surface = new SceneObject("Walkable ground", active: false);
        surface.Transform.Rotation = BattleGround.Rotation;
        surface.add<EnhancedNavigationSurface>();
        // Four units beyond the picture on each side, and in depth 1.4 times that. A picture of 40
        // by 20 gives a half of (24, 14), so the outline reaches 24 to either side and 19.6 to
        // front and back. The points are flat plan coordinates, because the surface itself carries
        // the tilt.
        var half = level.Ground.PictureSize / 2 + new Vector2(4);
        surface.add<NavigationOutline>(outline =>
            outline.Points = [new(-half.X, -half.Y * 1.4f), new(half.X, -half.Y * 1.4f), new(half.X, half.Y * 1.4f),
                new(-half.X, half.Y * 1.4f)]);
        RoadProps.add(level.Ground, surface);
        surface.Active = true;
    }

    private static void addGround(GroundPictures pictures)
    {
        var ground = new SceneObject("Ground");
        for (var i = 0; i < pictures.Tiles.Frames; i++)
        {
            // Neighbours share 16 pixels and each loses 7 at an inner edge, so they still overlap
            // by 2. No tile gets a position here: its pivot, which cutTile shifts along with the
            // trim, has to place it.
            var tile = pictures.cutTile(i);
            new SceneObject("Tile", ground).add<SpriteRenderer>(renderer =>
            {
                renderer.Sprite = tile;
                renderer.SharedMaterial = solid;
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
            // Frame i belongs to place i, so there must be at least as many places as frames.
            var picture = pictures.Rocks[0, i];
            var rock = new SceneObject("Picture", rocks);
            rock.Transform.Position = BattleGround.at(pictures.Places.Pictures[i]);
            rock.add<SpriteRenderer>(renderer =>
            {
                renderer.Sprite = picture;
                renderer.addOverlay(Occlusion.RockMark);
            });
        }

        // A list apart from the pictures, with indices of its own. Each entry gets hidden ground
        // and an invisible box centred on the ground, of which the upper half stands above it:
        // height 2 gives a box from -2 to 2. For radius 1 the box is 1.5 wide, so its corners lie
        // about 1.06 from the middle.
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
            if (prop.IsPainted) continue;
            var holder = add(prop);
            if (prop.Kind != PropKind.Barrels) continue;
            // Who comes back finds that the aliens have settled in.
            holder.add<DestroyByMissionMode>(gone => gone.missionModes = MissionMode.Hard | MissionMode.Survival);
            // Both stand on the same spot, and each goes in the modes where the other stays:
            // barrels remain in Medium, growth in Hard and Survival. The copy made by "with"
            // leaves the plan unchanged.
            add(prop with { Kind = PropKind.Growth }).add<DestroyByMissionMode>(gone => gone.missionModes = MissionMode.Medium);
        }

        SceneObject add(GroundPlan.Prop prop)
        {
            var holder = new SceneObject("Prop", props);
            holder.Transform.Position = BattleGround.at(new(prop.X, prop.Y));
            holder.addProp(prop);
            return holder;
        }
    }
}
