/*
 * Holds the ground plans of all levels to rules that keep them playable: props and rocks may not
 * cover roads, building sites or the command centre. It goes through Levels.All, so a new level is
 * checked without a new test. One test uses a small plan of its own to show how trails are cut
 * down to the parts that leave the paths.
 */
using System.Numerics;
using Redoubt.Content;
using Redoubt.Content.Grounds;
using Redoubt.Studio.Grounds;
using Redoubt.Studio.Rendering;

namespace Redoubt.Studio.Tests;

public class GroundPlanTests
{
    [Fact]
    public void propsLeavePathsAndBuildingSitesFree()
    {
        foreach (var plan in Levels.All.Select(level => level.Ground))
        {
            var layout = new Layout(plan);
            var blocked = plan.Props.Where(prop =>
            {
                var place = new Vector2(prop.X, prop.Y);
                // The command centre is guarded by a box, not a circle: 1.5 to each side and 1.1
                // up and down, widened by the prop's radius.
                var fromCentre = Vector2.Abs(place - plan.CommandCentre);
                // Only 0.8 of the radius counts, so a prop may reach slightly over an edge. On a
                // path 1 wide, a prop of radius 0.5 must stay 0.5 + 0.4 = 0.9 from the road.
                return layout.roadDistance(place) < plan.PathWidth / 2 + prop.Radius * 0.8f
                    || plan.TowerSites.Any(site => Vector2.Distance(site, place) < 0.7f + prop.Radius * 0.8f)
                    || plan.WallSites.Any(site => Vector2.Distance(site.Place, place) < 0.9f)
                    || (fromCentre.X < 1.5f + prop.Radius && fromCentre.Y < 1.1f + prop.Radius);
            });
            Assert.Empty(blocked);
        }
    }

    [Fact]
    public void trailsShowWhereverTheyLeaveThePaths()
    {
        Vector2 a = new(0, 0), b = new(4, 0), c = new(8, 0), d = new(12, 0), aside = new(6, 3), away = new(14, 3);
        var plan = new GroundPlan
        {
            Paths = [[a, b, c, d]],
            Trails = new Dictionary<char, Vector2[][]> { ['T'] = [[a, b, aside, c, d, away], [a, b]] },
            TowerSites = [],
            CommandCentre = d,
        };
        // The path itself comes first. The first trail leaves it from b by way of aside to c, and
        // again after d; each piece keeps the points where it touches the path. The second trail
        // never leaves the path and adds nothing.
        Assert.Equal([[a, b, c, d], [b, aside, c], [d, away]], plan.TroddenPaths);
    }

    [Fact]
    public void whatStandsOnRoadsLeavesBuildingSitesFree()
    {
        foreach (var plan in Levels.All.Select(level => level.Ground))
            Assert.DoesNotContain(plan.RoadProps, prop =>
                plan.TowerSites.Concat(plan.WallSites.Select(site => site.Place)).Any(site => Vector2.Distance(site, new(prop.X, prop.Y)) < 1.5f));
    }

    [Fact]
    public void rocksHideNeitherRoadsNorPlatforms()
    {
        const float pixelsPerUnit = 12;
        foreach (var level in Levels.All.Where(level => level.Ground.Scenery is not null))
        {
            var plan = level.Ground;
            // The window begins at the upper left corner of a picture centred on the origin, hence
            // the negative X and positive Y.
            var painter = new GroundPainter(new(plan), new Vector2(-plan.PictureSize.X, plan.PictureSize.Y) / 2, plan.PictureSize, pixelsPerUnit);
            // Kept as an array because it is searched once for every place, and the rocks should
            // not be painted again each time.
            var rocks = painter.foreground().ToArray();
            // Each place is tested twice, once at the point itself and once 0.4 below it.
            var needed = plan.Paths.SelectMany(path => SmoothPath.through(path)).Concat(plan.TowerSites)
                .SelectMany(place => new[] { place, place - new Vector2(0, 0.4f) }).ToArray();
            var hidden = needed.Count(place => rocks.Any(rock => covers(rock.Rock, rock.Picture, place)));
            Assert.True(hidden <= 2, $"{level.Name}: {hidden} of {needed.Length} places are hidden");
        }

        static bool covers(Rock rock, BakedPicture picture, Vector2 place)
        {
            // Turns a place into a pixel of the rock's picture, counted from its pivot: one unit
            // to the right is 12 pixels. Up on the ground means a lower row, shortened by Depth.
            // Places beyond the picture are not hidden, and fainter pixels up to half alpha do not
            // count.
            var x = (int)(picture.Pivot.X + (place.X - rock.X) * pixelsPerUnit);
            var y = (int)(picture.Pivot.Y - (place.Y - rock.Z) * Scene.Depth * pixelsPerUnit);
            return x >= 0 && y >= 0 && x < picture.Image.Width && y < picture.Image.Height
                && picture.Image.Data[(y * picture.Image.Width + x) * 4 + 3] > 0.5f;
        }
    }
}
