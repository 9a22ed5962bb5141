using System.Numerics;
using Redoubt.Content;
using Redoubt.Studio.Grounds;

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
                var fromCentre = Vector2.Abs(place - plan.CommandCentre);
                return layout.roadDistance(place) < plan.PathWidth / 2 + prop.Radius * 0.8f
                    || plan.TowerSites.Any(site => Vector2.Distance(site, place) < 0.7f + prop.Radius * 0.8f)
                    || plan.WallSites.Any(site => Vector2.Distance(site.Place, place) < 0.9f)
                    || (fromCentre.X < 1.5f + prop.Radius && fromCentre.Y < 1.1f + prop.Radius);
            });
            Assert.Empty(blocked);
        }
    }
}
