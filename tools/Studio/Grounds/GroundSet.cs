/*
 * Describes a level's ground as a set of clips: tiles cut from one large painting, and the rocks
 * of its foreground. The painter and the rocks are lazy and shared, so the ground is painted once,
 * when a tile, a rock or the late step first asks for it. The late step adds the rock clip and
 * writes the places that belong to its frames. The proof stands apart: it sums up the plan in a
 * small image without painting the whole.
 */
using System.Numerics;
using Redoubt.Content;
using Redoubt.Content.Grounds;
using Redoubt.Studio.Packing;
using Redoubt.Studio.Rendering;

namespace Redoubt.Studio.Grounds;

/// <summary>A battlefield as tiles around its middle, and its foreground rocks as sprites that stand on their own places.</summary>
public static class GroundSet
{
    private const int Across = 4, Down = 2;

    /// <summary>Neighbouring tiles share some pixels, so that no gap shows between them.</summary>
    private const int Overlap = 16;

    /// <summary>
    /// Pixels per unit. The painting, the tiles and the set have to agree on it, or the pieces
    /// won't fit together.
    /// </summary>
    private const float Detail = 135;

    /// <summary>Grounds are large: they are painted only when a bake needs them.</summary>
    public static ArtSet of(Level level)
    {
        var plan = level.Ground;
        // The window is centred on the field: a picture of 32 by 18 units starts at (-16, 9).
        var painted = new Lazy<GroundPainter>(() =>
            new(new Layout(plan), new Vector2(-plan.PictureSize.X, plan.PictureSize.Y) / 2, plan.PictureSize, Detail));
        var rocks = new Lazy<(Rock Rock, BakedPicture Picture)[]>(() => [.. painted.Value.foreground()]);
        var set = new ArtSet(level.FileName) { Folder = "grounds", HasIndex = false, PixelsPerUnit = Detail, Quality = 88 };
        set.Clips.Add(new()
        {
            Name = "Tiles",
            Facings = 1,
            Frames = Across * Down,
            Paint = (frame, _) => tile(painted.Value.Picture, frame),
            Proof = () => proof(plan),
        });
        // The number of rock frames is known only after painting, so this clip can't be added with
        // the tiles.
        set.Late = () =>
        {
            set.Clips.Add(new()
            {
                Name = "Rocks",
                Facings = 1,
                Frames = rocks.Value.Length,
                Paint = (frame, _) => rocks.Value[frame].Picture,
            });
            // The first list keeps the order of the rock frames: place n belongs to frame n.
            GroundPictures.write(Path.Combine(Project.Assets, set.Folder, set.Name + ".json"), new(
                [.. rocks.Value.Select(rock => new Vector2(rounded(rock.Rock.X), rounded(rock.Rock.Z)))],
                [.. new Layout(plan).tallRocks().Select(rock =>
                    new GroundPlan.RockField(rounded(rock.X), rounded(rock.Z), rounded(rock.Radius), rounded(rock.Height)))]));
        };
        return set;
    }

    private static float rounded(float value) => MathF.Round(value, 2);

    private static BakedPicture tile(FloatImage whole, int frame)
    {
        // Frames run row by row. In a picture 1000 wide, frame 5 is the second tile of the second
        // row and spans 250 to 516, overlap included; the last tiles are cut at the border below.
        int x0 = whole.Width * (frame % Across) / Across, x1 = whole.Width * (frame % Across + 1) / Across + Overlap;
        int y0 = whole.Height * (frame / Across) / Down, y1 = whole.Height * (frame / Across + 1) / Down + Overlap;
        x1 = Math.Min(x1, whole.Width);
        y1 = Math.Min(y1, whole.Height);
        // Each tile's pivot is the middle of the whole picture, often outside the tile, so all
        // tiles drawn at one point fall into place.
        return new(whole.crop(x0, y0, x1 - x0, y1 - y0), new Vector2(whole.Width, whole.Height) / 2 - new Vector2(x0, y0), Detail);
    }

    /// <summary>Two small windows, and all numbers of the plan.</summary>
    private static BakedPicture proof(GroundPlan plan)
    {
        var layout = new Layout(plan);
        // The layout must have at least one owner, since the first window looks at it.
        var rock = layout.Owners[0];
        var window = new GroundPainter(layout, new Vector2(rock.X - 1, rock.Z * Scene.Depth + 1), new(2, 2), 40).Picture;
        var pieces = new Dressing(plan).Pieces;
        // Below the window follows one pixel for each owner and piece: 100 of them under a window
        // 80 wide take two rows.
        var image = new FloatImage(window.Width, window.Height + (layout.Owners.Count + pieces.Count) / window.Width + 1);
        image.draw(window, 0, 0);
        for (var i = 0; i < layout.Owners.Count; i++)
        {
            var place = layout.Owners[i];
            var road = layout.roadDistance(new(place.X, place.Z));
            // Only the fraction is kept, and the factor lets whole units count too: 5 alone would
            // leave 0, but 5 * 0.37 leaves 0.85.
            new Vector4(place.X * 0.37f % 1, place.Z * 0.37f % 1, place.Radius, road % 1).CopyTo(image.Data,
                (window.Height * window.Width + i) * 4);
        }

        // What lies around counts by its place, its size and its parts.
        for (var i = 0; i < pieces.Count; i++)
        {
            var parts = pieces[i].Build().finish().Parts;
            // Different weights tell the axes apart: a part of 1 by 2 adds 7, and one of 2 by 1
            // adds 5.
            var shape = parts.Sum(part => part.size.X + part.size.Y * 3 + part.centre.X + part.centre.Z * 5 + part.material.Colour.X * 7);
            new Vector4(pieces[i].Place.X * 0.37f % 1, MathF.Abs(shape) % 1, pieces[i].Scale % 1, pieces[i].Brightness % 1).CopyTo(image.Data,
                (window.Height * window.Width + layout.Owners.Count + i) * 4);
        }

        return new(image, default, 40);
    }
}
