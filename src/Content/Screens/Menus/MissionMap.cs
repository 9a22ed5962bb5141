/*
 * Lays a level's map into the given glass, with dashes along the enemies' ways and an icon for the
 * command centre. place turns points on the ground into points on the glass; addDashes follows one
 * way at a time and notes its dashes in a list that all ways share.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>The battlefield from above, and the ways that lead through it.</summary>
internal static class MissionMap
{
    public static void addMap(this SceneObject glass, Level level)
    {
        const float border = 4;
        var size = glass.getComponent<RectTransform>()!.Size - new Vector2(border * 2);
        var scale = size / level.Ground.PictureSize;
        glass.addBox("Ground", border, border, size.X, size.Y).add<Image>(image => image.Sprite = level.Map);

        // The ways of the enemies, in dashes.
        const float dash = 10, thickness = 5, icon = 30;
        var dashes = new List<Vector2>();
        foreach (var way in level.Ground.Curves) addDashes(way);

        var centre = place(level.Ground.CommandCentre);
        glass.addIcon(Icons.CommandCentre, centre.X - icon / 2, centre.Y - icon / 2, icon, Palette.Amber);

        void addDashes(Vector2[] way)
        {
            // Only dashes of earlier ways can suppress one, so a way never blocks itself in a
            // tight bend.
            var earlier = dashes.Count;
            var travelled = 0f;
            for (var i = 1; i < way.Length; i++)
            {
                var (from, to) = (place(way[i - 1]), place(way[i]));
                travelled += Vector2.Distance(from, to);
                // A dash needs 15 of way since the last: with steps of 6 the third point, at 18,
                // gets it.
                if (travelled < dash * 1.5f || !isOnMap(to)) continue;
                travelled = 0;
                // Where roads run together, one line is enough.
                if (dashes.Take(earlier).Any(other => Vector2.Distance(other, to) < dash * 1.2f)) continue;
                dashes.Add(to);
                var stroke = glass.addPainting(new PanelPainting(default, Palette.Red, Palette.Red, Palette.Ink), to.X - dash / 2,
                    to.Y - thickness / 2, dash, thickness);
                // y grows downwards on the glass, so its difference is reversed for the angle.
                stroke.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(from.Y - to.Y, to.X - from.X));
            }
        }

        Vector2 place(Vector2 onGround)
        {
            var inWorld = BattleGround.at(onGround);
            return new Vector2(border) + size / 2 + new Vector2(inWorld.X, -inWorld.Y) * scale;
        }

        bool isOnMap(Vector2 point) => point.X > border + dash && point.X < border + size.X - dash;
    }
}
