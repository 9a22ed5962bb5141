/*
 * Works out colour, own light, shine and relief for one point of a part, ready for lighting. of
 * copies the material's values into a Surface, paint applies the pattern, and weather and neglect
 * then add dirt, streaks and chipped paint, so their order matters: later steps cover or mix what
 * earlier ones left in colour and roughness. These steps are instance methods that change the
 * struct in place. Dirt is sampled in model space, while seams, stripes and the like use
 * coordinates from the part's own frame. Only ground dust and the local position start from the
 * world position.
 */
using System.Numerics;
using Redoubt.Studio.Modelling;
using static Redoubt.Studio.Rendering.Noise;

namespace Redoubt.Studio.Rendering;

/// <summary>What the light meets at one point: a material with its pattern, dirt and wear worked in.</summary>
public struct Surface
{
    public Vector3 colour, light, bump;
    public float roughness, metal, softness;

    /// <summary>Where a point lies and how it is shaped, for patterns and dirt.</summary>
    public struct Place
    {
        /// <summary>In the model's own space, so that dirt turns with it.</summary>
        public Vector3 model;

        public Vector3 world, normal;

        /// <summary>Above 0 on edges that stick out.</summary>
        public float edge;

        /// <summary>1 in the open, 0 in a corner.</summary>
        public float open;
    }

    public static Surface of(in Part part, in Place place)
    {
        var material = part.material;
        var surface = new Surface
        {
            colour = material.Colour,
            roughness = material.Roughness,
            metal = material.Metal,
            softness = material.Softness,
        };
        part.distance(place.world, out var local);
        // Sampled once and handed on, so that pattern, dirt and chips vary together.
        float coarse = layered(place.model * 11f + new Vector3(5, 9, 3), 3), fine = value(place.model * 70);
        surface.paint(part, place, local, coarse, fine);
        // Patterned lights have set their glow in paint, and this must not overwrite it.
        if (material.Light > 0 && material.Pattern == Pattern.Plain)
        {
            surface.light = material.Colour * material.Light;
            surface.colour = material.Colour * 0.4f;
        }
        if (material.Softness == 0 && material.Light == 0) surface.weather(material, place, coarse, fine);
        return surface;
    }

    /// <summary>
    /// A share of 0 gives a and 1 gives b, except that bump comes from a alone, so the order of the
    /// two matters even at 0.5.
    /// </summary>
    public static Surface mix(in Surface a, in Surface b, float share) => new()
    {
        colour = Vector3.Lerp(a.colour, b.colour, share),
        light = Vector3.Lerp(a.light, b.light, share),
        bump = a.bump,
        roughness = lerp(a.roughness, b.roughness, share),
        metal = lerp(a.metal, b.metal, share),
        softness = lerp(a.softness, b.softness, share),
    };

    /// <summary>
    /// 1 within width on either side of a multiple of cell, so a line is twice width across: x =
    /// 0.403 with cell 0.2 is 2.015 cells, 0.003 from the line, and counts at width 0.0055.
    /// </summary>
    private static float line(float x, float cell, float width)
    {
        x /= cell;
        return MathF.Abs(x - MathF.Round(x)) * cell < width ? 1 : 0;
    }

    private static float fraction(float x) => x - MathF.Floor(x);

    private static Vector3 rough(Vector3 p) =>
        new Vector3(value(p), value(p + new Vector3(9, 0, 0)), value(p + new Vector3(0, 9, 0))) - new Vector3(0.5f);

    /// <summary>Flat coordinates on the face of the part that the point lies on.</summary>
    private static Vector2 unrolled(in Part part, Vector3 local, Vector3 side)
    {
        // Angle times radius is the length along the curve, so patterns keep their size on round
        // parts. The angle starts at +Z and jumps at -Z, where a pattern may not meet itself. End
        // faces, with side.Y over 0.8, use the distance from the axis as their first coordinate.
        if (part.shape is Shape.Cylinder or Shape.Prism)
        {
            var angle = MathF.Atan2(local.X, local.Z);
            return side.Y > 0.8f
                ? new(MathF.Sqrt(local.X * local.X + local.Z * local.Z), angle * MathF.Max(part.size.X, 0.1f))
                : new(angle * MathF.Max(part.size.X, part.size.Z), local.Y);
        }
        if (side.Y > side.X && side.Y > side.Z) return new(local.X, local.Z);
        return side.X > side.Z ? new(local.Z, local.Y) : new(local.X, local.Y);
    }

    private void paint(in Part part, in Place place, Vector3 local, float coarse, float fine)
    {
        var material = part.material;
        Vector3 n = place.normal, p = place.model;
        // How squarely the normal lies along the part's axes; without sign, so opposite faces are
        // mapped alike.
        var side = Vector3.Abs(new Vector3(Vector3.Dot(n, part.frame.x), Vector3.Dot(n, part.frame.y), Vector3.Dot(n, part.frame.z)));
        var uv = unrolled(part, local, side);
        var scale = material.Scale;
        switch (material.Pattern)
        {
            case Pattern.Panels:
                // Seams cross uv.X at half scales and lie 1.3 scales apart along uv.Y: scale 0.2
                // puts them at -0.1 and 0.1, and 0.26 from row to row. A seam keeps 0.38 of the
                // colour.
                var seam = MathF.Max(line(uv.X + scale * 0.5f, scale, 0.0055f), line(uv.Y + scale * 0.37f, scale * 1.3f, 0.0055f));
                int px = (int)MathF.Floor(uv.X / scale + 1), py = (int)MathF.Floor(uv.Y / (scale * 1.3f) + 0.87f);
                colour *= (1 - 0.62f * seam) * (0.93f + 0.12f * random(px, py, material.Seed));
                break;
            case Pattern.Hazard:
                if (fraction((uv.X + uv.Y) / 0.11f) < 0.5f) colour = material.Second;
                break;
            case Pattern.Slats:
                colour *= fraction(uv.Y / 0.045f) < 0.4f ? 0.25f : 1.1f;
                break;
            case Pattern.Treads:
                colour *= fraction(uv.X / 0.04f) < 0.45f ? 0.6f : 1.5f;
                break;
            case Pattern.Concrete:
                colour *= 0.62f + 0.4f * coarse + 0.3f * layered(p * 2.1f, 3);
                colour *= 1 - 0.4f * MathF.Max(line(uv.X, 0.42f, 0.006f), line(uv.Y, 0.42f, 0.006f));
                break;
            case Pattern.Deck:
                colour *= 1 - 0.55f * MathF.Max(line(uv.X, scale, 0.006f), line(uv.Y, scale, 0.006f));
                colour *= 0.85f + 0.3f * random((int)MathF.Floor(uv.X / scale), (int)MathF.Floor(uv.Y / scale), 3);
                break;
            case Pattern.Burnt:
                // Runs along the part's local Y: up to 0.2 of its size the colour is unchanged, by
                // 0.7 it is purple, and at 1 nearly black. The 0.05 keeps a flat part from
                // dividing by 0.
                var burnt = saturate(local.Y / MathF.Max(0.05f, part.size.Y));
                colour = Vector3.Lerp(colour, new(0.20f, 0.10f, 0.16f), smooth(0.2f, 0.7f, burnt));
                colour = Vector3.Lerp(colour, new(0.03f, 0.025f, 0.02f), smooth(0.7f, 1f, burnt));
                break;
            case Pattern.Windows:
                var window = uv.X / 0.10f;
                var number = (int)MathF.Floor(window);
                // About 12 in 100 windows stay dark, and 0.16 of the width is frame; there light
                // keeps the zero it was created with.
                if (random(number, 3, material.Seed) > 0.12f && fraction(window) > 0.16f)
                    light = material.Colour * material.Light * (0.75f + 0.5f * random(number, 8, 1));
                colour = material.Second;
                break;
            case Pattern.Energy:
                var swirl = smooth(0.35f, 0.65f, layered(p * 16f, 3)) * 0.7f + 0.35f * saturate(-Vector3.Dot(n, Scene.View));
                light = Vector3.Lerp(new(0.04f, 0.42f, 0.75f), new(0.55f, 1f, 1f), swirl) * material.Light;
                break;
            case Pattern.Flesh:
                flesh(material, place, fine);
                break;
            case Pattern.Shell:
                shell(part, local, place, coarse, fine);
                break;
            case Pattern.Bone:
                // On a limb the position along it is scaled to spanStart to spanEnd, so parts with
                // joining spans shade on without a step. Other shapes get 0.7, which is well past
                // the 0.45 where second has gone.
                var tip = part.shape == Shape.Limb ? lerp(part.spanStart, part.spanEnd, saturate(local.Y / part.size.Y)) : 0.7f;
                colour = Vector3.Lerp(material.Second, material.Colour, smooth(0.0f, 0.45f, tip + 0.25f * (coarse - 0.5f)));
                colour *= 0.72f + 0.36f * value(new Vector3(local.X * 70, local.Y * 9, local.Z * 70));
                colour *= 1 - 0.25f * smooth(0.25f, 0, MathF.Abs(fraction(tip * 9 + coarse) - 0.5f)) * (1 - tip);
                break;
            case Pattern.Membrane:
                membrane(part, local, place);
                break;
            case Pattern.Folds:
                folds(part, local, place);
                break;
            case Pattern.Sac:
                var cloud = smooth(0.3f, 0.6f, layered(p * 14, 2));
                light = Vector3.Lerp(material.Second, material.Colour, cloud) * material.Light
                    * (0.5f + saturate(-Vector3.Dot(n, Scene.View)));
                colour *= 0.5f + 0.6f * cloud;
                break;
        }
    }

    /// <summary>Skin: two tones, fine dark folds, small warts that catch light, and pores that break the shine.</summary>
    private void flesh(Material material, in Place place, float fine)
    {
        var p = place.model;
        var mottled = layered(p * 15f, 3);
        // Noise around 0.47 divides the tones. The normal shifts it by -0.03 on top and +0.15
        // underneath, so undersides lean toward the main colour.
        colour = Vector3.Lerp(material.Second, material.Colour,
            smooth(0.32f, 0.62f, mottled + 0.2f * (0.3f - place.normal.Y * 0.45f)));
        // Noise crosses 0.5 along winding curves, so its distance from 0.5 is near 0 on thin
        // lines; darkening there draws the folds. The brain's furrows and the membrane's veins are
        // found the same way.
        var fold = MathF.Abs(layered(new Vector3(p.X * 18, p.Y * 18, p.Z * 42) + new Vector3(1, 2, 3), 2) - 0.5f);
        colour *= 0.55f + 0.45f * smooth(0, 0.08f, fold);
        var wart = cells(p * 30f, 3);
        // Only cells whose Id divides by 3 carry a wart, about a third of them.
        var raised = smooth(0.45f, 0.15f, wart.First) * (wart.Id % 3 == 0 ? 1 : 0);
        colour = Vector3.Lerp(colour, material.Colour * 1.6f + new Vector3(0.05f, 0.03f, 0.04f), raised * 0.6f);
        bump = rough(p * 40) * 0.7f + rough(p * 90) * 0.35f;
        colour *= (0.78f + 0.44f * fine) * (0.45f + 0.55f * place.open);
        roughness += 0.2f * smooth(0.35f, 0.65f, layered(p * 20, 2));
    }

    /// <summary>The winding ridges of a bare brain, wet on top and dark between.</summary>
    private void folds(in Part part, Vector3 local, in Place place)
    {
        var p = local / part.material.Scale;
        static float height(Vector3 p) => smooth(0, 0.11f, MathF.Abs(layered(p, 2) - 0.5f));
        const float near = 0.04f;
        // Three more samples, a step of 0.04 along the axes, give the slope of the ridges; bump
        // then points downhill, turned out of the part's own axes by its frame.
        float here = height(p), x = height(p + new Vector3(near, 0, 0)) - here, y = height(p + new Vector3(0, near, 0)) - here;
        var z = height(p + new Vector3(0, 0, near)) - here;
        bump = -(part.frame.x * x + part.frame.y * y + part.frame.z * z) * 3f;
        colour = Vector3.Lerp(part.material.Second, part.material.Colour, here) * (0.5f + 0.5f * place.open);
    }

    /// <summary>Horn-like plates: growth rings, a pale worn rear rim, scratches, and a broken sheen.</summary>
    private void shell(in Part part, Vector3 local, in Place place, float coarse, float fine)
    {
        var material = part.material;
        var p = place.model;
        // Plates grow backward, limbs toward their end.
        var grown = part.shape == Shape.Limb
            ? lerp(part.spanStart, part.spanEnd, saturate(local.Y / part.size.Y))
            : 0.5f - 0.5f * local.Z / part.size.Z;
        // A limb has 5 rings per unit of span. Elsewhere the count grows with size.Z, so before
        // the noise bends them the rings stay 1 / 22 apart along local Z whatever the size.
        var rings = part.shape == Shape.Limb ? 5 : part.size.Z * 44;
        float ring = fraction(grown * rings + layered(p * 9, 2) * 1.6f), groove = smooth(0.24f, 0f, MathF.Abs(ring - 0.5f));
        colour = Vector3.Lerp(material.Colour, material.Second,
            smooth(0.45f, 0.75f, coarse) * 0.25f + 0.15f * smooth(0.55f, 0.95f, ring) * grown);
        colour *= 1 - 0.5f * groove;
        var rim = part.shape == Shape.Ball ? smooth(0.80f, 0.93f, grown + 0.10f * (coarse - 0.5f)) : 0.3f * smooth(0.7f, 1f, grown);
        colour = Vector3.Lerp(colour, material.Second * 1.7f + new Vector3(0.10f, 0.06f, 0.05f), rim * 0.7f);
        var scratch = smooth(0.68f, 0.75f, value(new Vector3(p.X * 26 + p.Z * 40, p.Y * 26, p.Z * 6)));
        colour = Vector3.Lerp(colour, material.Second * 1.6f, scratch * 0.4f);
        bump = rough(p * 50) * 0.42f + part.frame.z * (groove * 0.22f);
        colour *= (0.45f + 0.55f * place.open) * (0.8f + 0.4f * fine);
        roughness += 0.3f * smooth(0.38f, 0.62f, layered(p * 22, 2));
    }

    /// <summary>Thin skin that billows between the fingers: veins, a dark fringe along the bone, and light behind it.</summary>
    private void membrane(in Part part, Vector3 local, in Place place)
    {
        var material = part.material;
        var p = place.model;
        float vein = MathF.Abs(layered(new Vector3(p.X * 9, p.Y * 9, p.Z * 5), 3) - 0.5f), fine = MathF.Abs(layered(p * 26, 2) - 0.5f);
        var thin = smooth(0.0f, 0.06f, vein) * (0.65f + 0.35f * smooth(0, 0.08f, fine));
        // The first edge of each triangle lies on a finger.
        var away = part.topZ == 0 ? 1 : saturate(local.Z / part.topZ);
        // away is 0 on the edge where local Z is 0 and 1 at topZ. A negative topZ works as well,
        // since the signs cancel, and a topZ of 0 counts as 1 to avoid dividing by it. At the edge
        // only 0.25 of the main colour's share is left, which makes the dark fringe.
        colour = Vector3.Lerp(material.Second, material.Colour,
            thin * (0.25f + 0.75f * smooth(0, 0.75f, away)) * (0.6f + 0.55f * layered(p * 6, 3)));
        light = material.Colour * 0.05f * thin * away;
        bump = part.frame.z * (-MathF.Sign(part.topZ) * (1 - away) * 0.8f) + rough(p * 14) * 0.4f;
    }

    /// <summary>
    /// What years outdoors do to a building: repainted panels, rust that runs down, soot, and blown sand on level places.
    /// </summary>
    private void neglect(Material material, in Place place, float coarse, float fine)
    {
        Vector3 p = place.model, n = place.normal;
        // 1 on walls and 0 on level faces, so rust runs only down the sides.
        float upright = 1 - n.Y * n.Y, amount = material.Grime;
        var panel = cells(new Vector3(p.X * 1.9f, p.Y * 2.6f, p.Z * 1.9f), 4);
        colour *= 0.84f + 0.26f * (panel.Id >> 8 & 255) / 255f;
        // The noise changes about 12 times slower in height than across, which draws it out into
        // streaks; coarse breaks them up.
        var run = smooth(0.56f, 0.70f, layered(new Vector3(p.X * 11 + 3, p.Y * 0.9f, p.Z * 11), 3)) * upright
            * smooth(0.25f, 0.6f, coarse + 0.2f);
        colour = Vector3.Lerp(colour, new(0.115f, 0.045f, 0.018f), run * 0.55f * amount);
        var soot = smooth(0.55f, 0.75f, layered(p * 1.7f + new Vector3(11, 2, 5), 4));
        colour *= 1 - 0.55f * soot * amount;
        // Corners gather more. The last factor is 0 until n.Y passes 0.29 and 1 on level ground,
        // so walls and undersides get no sand.
        var sand = smooth(0.45f, 0.68f, layered(p * 3.1f + new Vector3(1, 8, 3), 4) + 0.25f * (1 - place.open))
            * saturate(n.Y * 1.4f - 0.4f);
        colour = Vector3.Lerp(colour, Scene.Dust * (0.75f + 0.5f * fine), sand * 0.6f * amount);
        var scuff = smooth(0.70f, 0.78f, value(new Vector3(p.X * 30 + p.Y * 14, p.Y * 5, p.Z * 30)));
        colour = Vector3.Lerp(colour, colour * 1.5f + new Vector3(0.03f), scuff * 0.35f);
        colour *= 0.88f + 0.24f * fine;
        roughness = lerp(roughness, 0.85f, MathF.Max(sand, MathF.Max(run, soot * 0.7f)));
    }

    /// <summary>Uneven paint, grime in corners, rain streaks, ground dust, and chipped edges.</summary>
    private void weather(Material material, in Place place, float coarse, float fine)
    {
        Vector3 p = place.model, n = place.normal;
        colour *= 0.86f + 0.28f * coarse;
        var grime = saturate((1 - place.open) * 1.3f + smooth(0.55f, 0.8f, layered(p * 5f, 3)) * 0.35f) * material.Grime;
        colour = Vector3.Lerp(colour, new(0.045f, 0.036f, 0.028f), grime * 0.75f);
        if (MathF.Abs(n.Y) < 0.6f)
            colour *= 1 - 0.42f * material.Grime * smooth(0.52f, 0.74f, layered(new Vector3(p.X * 17, p.Y * 1.6f, p.Z * 17), 3))
                * (1 - n.Y * n.Y);
        var stain = smooth(0.50f, 0.70f, layered(p * 2.3f + new Vector3(3, 1, 7), 4)) * saturate(n.Y);
        colour = Vector3.Lerp(colour, colour * 0.45f + Scene.Dust * 0.35f, stain * 0.55f * material.Grime);
        if (material.Grime > 0.85f) neglect(material, place, coarse, fine);
        // Measured in world height, since dust lies where the ground is, however the model stands.
        // It fades out by about 0.22 above 0, with coarse shifting that by up to 0.05, and covers
        // 0.4 at most.
        var dust = place.world.Y < -0.02f
            ? 0 : smooth(0.22f, 0.0f, place.world.Y + 0.1f * (coarse - 0.5f)) * MathF.Min(0.4f, material.Grime);
        colour = Vector3.Lerp(colour, Scene.Dust * 1.1f, dust);
        roughness = lerp(roughness, 0.9f, MathF.Max(dust, grime * 0.6f));
        if (material.Wear <= 0) return;

        // Chipping comes last, so bare metal shows through dirt and dust. Protruding edges raise
        // it and noise breaks it up; with edge 0 the rest, at most 0.06, is far below the 0.30
        // where chips begin.
        var chipped = smooth(0.30f, 0.55f, place.edge * (0.55f + 0.9f * coarse) + 0.12f * (fine - 0.5f)) * material.Wear;
        // Pale paint chips dark, dark paint chips bright.
        var pale = material.Colour.X + material.Colour.Y + material.Colour.Z > 1.2f;
        // The choice goes by the material's own linear colour, so dirt can't flip it: Armour sums
        // to about 1.97 and chips dark, while Graphite stays far under 1.2 and chips bright.
        colour = Vector3.Lerp(colour, pale ? new(0.20f, 0.21f, 0.22f) : new(0.42f, 0.45f, 0.48f), chipped * (pale ? 0.55f : 0.75f));
        metal = lerp(metal, 0.5f, chipped * 0.6f);
        roughness = lerp(roughness, 0.4f, chipped);
    }
}
