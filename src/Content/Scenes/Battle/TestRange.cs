/*
 * Builds the battle scene of the first mission, then lays its ground as one sprite for each tile.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>The first level, where every unit is tried out.</summary>
internal static class TestRange
{
    public static void build()
    {
        BattleScene.build(Missions.TestRange);
        addGround();
    }

    private static void addGround()
    {
        var ground = new SceneObject("Ground");
        // No tile is given a position: the bounds of its sprite already say where it lies, which
        // MainMenu.addMap relies on too.
        for (var tile = 0; tile < Art.GroundLanding.Tiles.Frames; tile++)
        {
            var sprite = Art.GroundLanding.Tiles[0, tile];
            new SceneObject("Tile", ground).add<SpriteRenderer>(renderer =>
            {
                renderer.Sprite = sprite;
                renderer.SortingLayerId = GlobalSortingsLayers.behindDefault;
            });
        }
    }
}
