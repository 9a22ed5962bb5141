using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>What lies behind the menus: stars, worlds, and cameras that look at them.</summary>
internal static class Space
{
    /// <summary>Narrow enough that worlds at the edge of the view stay round.</summary>
    private const float FieldOfView = 30;

    private const float AxisTilt = 20;

    /// <summary>From one mission's world to the next: never two of them in one view.</summary>
    private const float Step = 9;

    /// <summary>Returns what holds all worlds.</summary>
    public static SceneObject addSpace()
    {
        SceneParts.addMenuCamera().SceneObject.add<VirtualCameraFollower>();
        var space = new SceneObject("Space");
        space.add<StarSky>(sky => sky.Gas = Planets.Gas);
        return space;
    }

    public static Planet addPlanet(this SceneObject parent, Level level, Vector3 place, float radius = 1)
    {
        var planet = new SceneObject("Planet", parent).add<Planet>(planet =>
        {
            (planet.Surface, planet.Radius) = (level.PlanetSurface, radius);
            planet.StartTurn = 0.5f;
        });
        planet.Transform.Position = place;
        planet.Transform.rotate(Vector3.UnitZ, AxisTilt);
        return planet;
    }

    public static VirtualCamera addCamera(this SceneObject parent, Vector3 place, Transform? lookAt = null)
    {
        var camera = new SceneObject("View", parent).add<VirtualCamera>(camera => (camera.FieldOfView, camera.LookAt) = (FieldOfView, lookAt));
        camera.Transform.Position = place;
        return camera;
    }

    public static void keepBesideText(this VirtualCamera camera, Vector2 place, float smallestDistance) =>
        camera.SceneObject.add<WorldBesideText>(world =>
            (world.Camera, world.Place, world.SmallestDistance) = (camera, place, smallestDistance));

    /// <summary>The line of worlds, each seen from a side of its own. Its map is read when it is first looked at.</summary>
    public static LevelMenuVisualisation addView(this SceneObject space, Level level)
    {
        var view = new SceneObject(level.Name, space) { Active = false };
        var place = new Vector3(level.Number * Step, 2 * MathF.Sin(level.Number * 1.7f), 3 * MathF.Cos(level.Number * 2.3f));
        var planet = view.addPlanet(level, place);
        view.addCamera(place + new Vector3(0.22f * MathF.Sin(level.Number * 2.1f), 0.08f, -1), planet.Transform);
        return view.add<LevelMenuVisualisation>();
    }
}
