using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>A level with the least that units and effects need, and nothing happening in it.</summary>
internal static class GalleryStage
{
    private static readonly TextStyle lettering = Lettering.Label with { FontSize = 0.2f };

    /// <param name="centre">What the camera looks at, in the world.</param>
    /// <param name="height">Units from the lower to the upper edge of the view.</param>
    public static void build(Vector2 centre, float height)
    {
        GlobalLayers.define();
        var camera = new SceneObject("Camera");
        camera.Transform.Position = new(centre, -50);
        camera.add<Camera>(view => (view.OrthographicSize, view.Background) = (height / 2, Colour.parse("#6B6156")));
        camera.add<AudioListener>();
        camera.add<CameraManager>(manager => manager.FadeInOnStart = false);

        var parking = new SceneObject("Parking");
        parking.Transform.Position = new(0, -10000, 0);
        var managers = new SceneObject("Managers");
        managers.add<TimeManager>();
        managers.add<GlobalUpdateManager>();
        managers.add<AudioManager>();
        managers.add<ResourceManager>(pool => pool.FreeResourceParentTransform = parking.Transform);

        var level = new SceneObject("Level");
        level.Transform.Rotation = BattleGround.Rotation;
        level.add<SceneManager>();
    }

    /// <summary>From metres on the battlefield to the world.</summary>
    public static Vector3 fromGround(Vector3 spot) => Vector3.Transform(spot, BattleGround.Rotation);

    /// <summary>Names what is shown at a place in the world.</summary>
    public static void addLabel(Vector3 position, string name)
    {
        var label = new SceneObject($"{name} label");
        label.Transform.Position = position;
        label.add<TextRenderer>(text =>
        {
            text.Text = name;
            text.Style = lettering;
            text.SortingOrder = 100;
        });
    }

    /// <summary>The first battlefield's ground, below everything.</summary>
    public static void addGround()
    {
        var ground = new SceneObject("Ground");
        for (var tile = 0; tile < Levels.TestRange.GroundPictures!.Tiles.Frames; tile++)
        {
            var sprite = Levels.TestRange.GroundPictures!.Tiles[0, tile];
            ground.addChild("Tile", child => child.add<SpriteRenderer>(renderer =>
            {
                (renderer.Sprite, renderer.SortingOrder) = (sprite, -20);
                renderer.SortingLayerId = GlobalSortingsLayers.behindDefault;
            }));
        }
    }
}
