/*
 * Puts the scene together in one call of build: ground tiles, rocks, machine guns on chosen sites,
 * and a battle object with the score and the stream of enemies. Rocks come in two independent
 * sets, pictures to be seen and unseen boxes on the obstruction layer. The plan's roads are
 * widened into lanes, which become the paths of the stream.
 */
using System.Numerics;
using Redoubt.Content.Grounds;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>The battlefield of the test range: everything that stands on the ground, and the enemies that come.</summary>
internal static class TrialField
{
    /// <summary>
    /// Must be odd: -5 / 2 rounds to -2, so the loop runs from -2 to 2, which is five lanes, at
    /// -0.34 to 0.34 from the middle. With 4 it would still make five.
    /// </summary>
    private const int Lanes = 5;
    private const float LaneWidth = 0.17f;

    /// <summary>Indices of the plan's building sites.</summary>
    private static readonly int[] machineGuns = [1, 4, 6, 9, 10, 12, 13, 14];

    public static void build()
    {
        var plan = GroundPlans.Landing;
        addGround();
        addRocks();
        foreach (var site in machineGuns) TrialUnits.MachineGun.place(localPosition: BattleGround.at(plan.TowerSites[site]));
        var battle = new SceneObject("Battle");
        battle.add<BattleScore>();
        // Roads stays at 1, so the stream takes the lanes one after another in the order of the
        // array.
        battle.add<EnemyStream>(stream => (stream.Paths, stream.Kinds) = (getLanes(plan), [(TrialUnits.Ripper, 1)]));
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
            // Raised by half its height, so that the box stands on the ground instead of being
            // half sunk in it.
            rock.Transform.Position = BattleGround.at(new(place.X, place.Y), height / 2);
            rock.Transform.Rotation = BattleGround.Rotation;
            // Sides of 1.5 radii keep the corners near the circle: for radius 1 they are about
            // 1.06 from the centre.
            rock.add<BoxCollider>(box => box.Size = new(radius * 1.5f, height, radius * 1.5f));
        }
    }

    /// <summary>Several ways side by side on each road, so that walkers don't go in single file.</summary>
    private static VectorPath[] getLanes(GroundPlan plan)
    {
        var lanes = new List<VectorPath>();
        foreach (var road in plan.Paths)
        {
            var points = SmoothPath.through(road, 1);
            for (var lane = -Lanes / 2; lane <= Lanes / 2; lane++)
            {
                var aside = lane * LaneWidth;
                lanes.Add(new([.. points.Select((point, i) =>
                {
                    // The direction runs from the point before to the point after, and at the ends
                    // from the point itself. These must differ, as a zero vector can't be
                    // normalised. For a way of (0, 1) the shift is along (1, 0), to its right.
                    var way = Vector2.Normalize(points[Math.Min(i + 1, points.Length - 1)] - points[Math.Max(i - 1, 0)]);
                    return BattleGround.at(point + new Vector2(way.Y, -way.X) * aside);
                })]));
            }
        }

        return [.. lanes];
    }
}
