using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>A level with the least that units and effects need, and nothing happening in it.</summary>
internal static class GalleryStage
{
    /// <param name="centre">What the camera looks at, in the world.</param>
    /// <param name="height">Units from the lower to the upper edge of the view.</param>
    public static void build(Vector2 centre, float height)
    {
        GlobalLayers.define();
        var camera = new SceneObject("Camera");
        camera.Transform.Position = new(centre, -50);
        camera.add<Camera>(view => (view.OrthographicSize, view.Background) = (height / 2, Colour.parse("#6B6156")));
        camera.add<AudioListener>();

        var parking = new SceneObject("Parking");
        parking.Transform.Position = new(0, -10000, 0);
        var managers = new SceneObject("Managers");
        managers.add<TimeManager>();
        managers.add<GlobalUpdateManager>();
        managers.add<AudioManager>();
        managers.add<ResourceManager>(pool => pool.FreeResourceParentTransform = parking.Transform);

        var level = new SceneObject("Level");
        level.Transform.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitX, -50 * MathF.PI / 180);
        level.add<SceneManager>();
    }

    /// <summary>The first battlefield's ground, below everything.</summary>
    public static void addGround()
    {
        var ground = new SceneObject("Ground");
        for (var tile = 0; tile < Art.GroundLanding.Tiles.Frames; tile++)
        {
            var sprite = Art.GroundLanding.Tiles[0, tile];
            ground.addChild("Tile", child => child.add<SpriteRenderer>(renderer =>
            {
                (renderer.Sprite, renderer.SortingOrder) = (sprite, -20);
                renderer.SortingLayerId = GlobalSortingsLayers.behindDefault;
            }));
        }
    }
}
