/*
 * Builds the heaps of goods that stand beside platforms, one recipe for each PropKind in a table.
 * Callers can ask has whether a kind is covered; build then creates a Model, looks up the recipe
 * and lets it add its shapes. The recipes share the caller's Random, so the order of draws decides
 * the result, and about supplies the small shifts that keep piles from looking ruled. Many pile by
 * index: the first pieces lie on the ground and the later ones on top.
 */
using Redoubt.Content.Grounds;
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Rendering;
using static Redoubt.Studio.Models.Creature;
using static Redoubt.Studio.Models.Hardware;
using static Redoubt.Studio.Rendering.Materials;

namespace Redoubt.Studio.Models;

/// <summary>What lies beside the platforms: each planet's people have left something else, and no two heaps are alike.</summary>
public static class Stores
{
    private static readonly Material
        Salt = new("#C9C2B2", 0.95f, grime: 0.5f),
        Turquoise = new("#4C7F78", 0.8f, wear: 0.9f, grime: 1.1f),
        Lichen = new("#5C6A3C", 0.95f, softness: 0.2f),
        Planks = new("#6E5A44", 0.9f, pattern: Pattern.Slats, grime: 1),
        Fruit = new("#C9A86A", 0.5f, softness: 0.5f),
        Tallow = new("#D8A25A", 0.35f, light: 0.3f, softness: 0.6f),
        Brick = new("#7A4636", 0.95f, grime: 1),
        Coal = new("#1B1919", 0.7f);

    /// <summary>
    /// Ties each kind to its recipe, and is the one place to register a new one. With this indexer
    /// form a second entry for a kind replaces the first without an error.
    /// </summary>
    private static readonly Dictionary<PropKind, Action<Model, Random>> kinds = new()
    {
        [PropKind.Freight] = freight,
        [PropKind.SaltSacks] = saltSacks,
        [PropKind.Floats] = floats,
        [PropKind.SluiceParts] = sluiceParts,
        [PropKind.SealedCases] = sealedCases,
        [PropKind.FuelSledge] = fuelSledge,
        [PropKind.Tyres] = tyres,
        [PropKind.FruitBoxes] = fruitBoxes,
        [PropKind.OreTubs] = oreTubs,
        [PropKind.CableDrums] = cableDrums,
        [PropKind.FireBricks] = fireBricks,
    };

    public static bool has(PropKind kind) => kinds.ContainsKey(kind);

    /// <summary>
    /// A kind without a recipe makes the lookup throw KeyNotFoundException, so ask has first when
    /// the kind may be missing.
    /// </summary>
    public static Model build(PropKind kind, Random random, float facing)
    {
        var m = new Model(facing);
        kinds[kind](m, random);
        return m;
    }

    /// <summary>
    /// Maps one draw from 0..1 to a shift between -reach and reach, centred on zero: 0.25 with a
    /// reach of 0.1 gives -0.05.
    /// </summary>
    private static float about(this Random random, float reach) => (random.NextSingle() * 2 - 1) * reach;

    /// <summary>A capsule that came down on a parachute, or crates that were in one.</summary>
    private static void freight(Model m, Random random)
    {
        if (random.Next(2) == 0)
        {
            m.at(0, 0.15f, 0, 0, 90, random.Next(30), () =>
            {
                m.cylinder(FadedWhite, 0, 0, 0, 0.15f, 0.27f, 0.05f);
                foreach (var y in (float[])[-0.17f, 0.17f]) m.cylinder(FadedRed, 0, y, 0, 0.157f, 0.035f, 0.006f);
            });
            // Six flat, overlapping balls in two colours trail off from x 0.12 to 0.47 and form
            // the spread cloth.
            for (var i = 0; i < 6; i++)
                m.at(0.12f + 0.07f * i, 0.012f, -0.3f + random.about(0.05f), random.Next(180), random.Next(10), 0, () =>
                    m.ball(i % 2 == 0 ? FadedRed : Canvas, 0, 0, 0, 0.12f, 0.022f, 0.07f));
            return;
        }

        // Two crates stand side by side and the third lies across them. Box sizes reach out from
        // the centre both ways, so 0.33 is the lower centre of 0.11 plus two half heights.
        for (var i = 0; i < 3; i++)
            m.at(i == 2 ? 0.02f : (i - 0.5f) * 0.34f, i == 2 ? 0.33f : 0.11f, random.about(0.05f), random.Next(30) - 15, 0, 0, () =>
            {
                m.box(i == 1 ? FadedWhite : Crate, 0, 0, 0, 0.15f, 0.11f, 0.12f);
                m.box(FadedRed, 0, 0, 0, 0.153f, 0.02f, 0.123f, 0.004f);
            });
    }

    private static void saltSacks(Model m, Random random)
    {
        for (var layer = 0; layer < 3; layer++)
            for (var i = 0; i < 3 - layer; i++)
                m.at((i - (2 - layer) / 2f) * 0.21f, 0.055f + layer * 0.095f, random.about(0.03f), 90 + random.Next(24) - 12, 0, random.Next(8) - 4, () =>
                    m.box((i + layer) % 2 == 0 ? Salt : Canvas, 0, 0, 0, 0.16f, 0.055f, 0.1f, 0.05f));
        // One has burst.
        m.blend(0.05f, () =>
        {
            m.ball(Salt, 0.22f, 0, -0.22f, 0.17f, 0.07f, 0.13f);
            m.ball(Salt, 0.34f, 0, -0.17f, 0.1f, 0.04f, 0.09f);
        });
    }

    /// <summary>Floats on a heap of net, and a coil of rope.</summary>
    private static void floats(Model m, Random random)
    {
        m.ball(CanvasDark, 0, 0.01f, 0, 0.32f, 0.05f, 0.24f);
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 1.3f + random.NextSingle() * 0.6f);
            var size = 0.085f + 0.025f * random.NextSingle();
            // The height equals the radius, so each float touches the ground whatever size was
            // drawn.
            m.ball(i % 3 == 0 ? FadedAmber : i % 3 == 1 ? FadedRed : FadedWhite, sin * 0.19f, size, cos * 0.15f, size);
        }

        for (var i = 0; i < 3; i++) m.ring(Canvas, 0.34f, 0.025f + i * 0.035f, -0.16f, 0.1f - i * 0.008f, 0.022f);
    }

    private static void sluiceParts(Model m, Random random)
    {
        for (var i = 0; i < 5; i++)
        {
            // Three pipes lie below at -0.19, 0 and 0.19, two above at ±0.095. The centres of
            // touching pipes are about 0.186 apart, just over two radii of 0.09, so they rest
            // without overlapping.
            var isUpper = i > 2;
            m.at((isUpper ? i - 3.5f : i - 1) * 0.19f, isUpper ? 0.25f : 0.09f, random.about(0.05f), 0, 90, 0, () => m.blend(0, () =>
            {
                m.cylinder(i % 2 == 0 ? Turquoise : Rust, 0, 0, 0, 0.09f, 0.3f, 0.01f);
                // The bore is longer than the pipe, 0.32 against 0.3, so that the cut opens both
                // ends.
                m.cylinder(Black, 0, 0, 0, 0.062f, 0.32f, 0, Join.Cut);
            }));
        }

        m.at(0.4f, 0.02f, -0.15f, random.Next(90), 0, 0, () =>
        {
            m.ring(Turquoise, 0, 0, 0, 0.13f, 0.018f);
            // Each rod spans the whole diameter, so three of them at 0, 60 and 120 degrees make
            // six spokes.
            for (var i = 0; i < 3; i++) m.at(0, 0, 0, i * 60, 0, 0, () => m.rod(Turquoise, v(-0.12f, 0, 0), v(0.12f, 0, 0), 0.012f));
        });
    }

    /// <summary>Nobody has labelled them, and moss has found them.</summary>
    private static void sealedCases(Model m, Random random)
    {
        for (var i = 0; i < 3; i++)
            m.at(i == 2 ? -0.1f : (i - 0.5f) * 0.36f, i == 2 ? 0.3f : 0.1f, random.about(0.06f), random.Next(40) - 20, 0, 0, () =>
            {
                m.box(FadedWhite, 0, 0, 0, 0.16f, 0.1f, 0.11f, 0.03f);
                m.box(GraphitePlain, 0, 0.01f, 0, 0.163f, 0.01f, 0.113f, 0.004f);
                // This patch is placed in the case's own frame and turns with it; those after the
                // loop lie on the ground.
                m.ball(Lichen, random.about(0.1f), 0.09f, random.about(0.06f), 0.09f, 0.03f, 0.06f);
            });
        for (var i = 0; i < 5; i++) m.ball(Lichen, random.about(0.36f), 0.01f, random.about(0.2f) - 0.06f, 0.09f, 0.04f, 0.06f);
    }

    private static void fuelSledge(Model m, Random random)
    {
        m.both(_ => m.horn(Steel, v(0.16f, 0.03f, -0.36f), v(0.16f, 0.03f, 0.3f), v(0.16f, 0.17f, 0.42f), 0.022f, 0.018f, 6));
        for (var i = 0; i < 4; i++) m.box(Planks, 0, 0.08f, -0.3f + i * 0.17f, 0.2f, 0.014f, 0.06f, 0.005f);
        // The bound is drawn again on each pass, but only the check at i = 2 can go either way: a
        // third drum lies on top half the time.
        for (var i = 0; i < 2 + random.Next(2); i++)
            m.at(i == 2 ? 0 : (i - 0.5f) * 0.19f, i == 2 ? 0.33f : 0.18f, -0.06f, 0, 90, 0, () =>
            {
                m.cylinder(i == 1 ? FadedAmber : FadedRed, 0, 0, 0, 0.09f, 0.22f, 0.03f);
                m.cylinder(GraphitePlain, 0, 0.09f, 0, 0.094f, 0.012f, 0.004f);
            });
    }

    private static void tyres(Model m, Random random)
    {
        for (var stack = 0; stack < 2; stack++)
            for (var i = 0; i < 2 + random.Next(3); i++)
                m.at((stack - 0.5f) * 0.36f + random.about(0.02f), 0.05f + i * 0.085f, random.about(0.04f), 0, 0, 0, () =>
                    m.ring(Rubber, 0, 0, 0, 0.115f, 0.045f));
        m.at(0.06f, 0.13f, -0.27f, random.Next(60), 68, 0, () => m.ring(Rubber, 0, 0, 0, 0.115f, 0.045f));
        m.at(-0.3f, 0.02f, -0.24f, random.Next(90), 0, 5, () => m.box(Rust, 0, 0, 0, 0.12f, 0.012f, 0.07f, 0.005f));
    }

    private static void fruitBoxes(Model m, Random random)
    {
        for (var i = 0; i < 3; i++)
            m.at(i == 2 ? 0.05f : (i - 0.5f) * 0.4f, i == 2 ? 0.24f : 0.08f, random.about(0.06f), random.Next(36) - 18, 0, 0, () =>
            {
                m.blend(0, () =>
                {
                    m.box(Planks, 0, 0, 0, 0.17f, 0.08f, 0.12f, 0.006f);
                    // The cut sits 0.05 higher than the box and is smaller in plan, which leaves
                    // side walls and a floor 0.05 thick while the top opens.
                    m.box(Planks, 0, 0.05f, 0, 0.15f, 0.08f, 0.1f, 0.004f, Join.Cut);
                });
                // Half the time the second box stays empty. The draw is made only for i = 1, and
                // the return leaves just this callback.
                if (i == 1 && random.Next(2) == 0) return;
                // k % 4 gives the column and the whole-number k / 4 the row: k = 6 is column 2 of
                // row 1, at x 0.035 and z 0.045.
                for (var k = 0; k < 8; k++) m.ball(Fruit, (k % 4 - 1.5f) * 0.07f, 0.05f, (k / 4 - 0.5f) * 0.09f, 0.037f);
            });
        for (var i = 0; i < 4; i++) m.ball(Fruit, random.about(0.36f), 0.03f, -0.2f + random.about(0.08f), 0.034f);
    }

    private static void oreTubs(Model m, Random random)
    {
        for (var i = 0; i < 2; i++)
            m.at((i - 0.5f) * 0.4f, 0, random.about(0.08f), random.Next(40) - 20, 0, 0, () =>
            {
                m.blend(0, () =>
                {
                    m.wedge(Rust, 0, 0.13f, 0, 0.11f, 0.12f, 0.14f, 0.16f, 0.19f, 0, 0.012f);
                    // The cut reaches above the rim and stays narrower than the tub, so it leaves
                    // an open top with thin walls.
                    m.wedge(Charred, 0, 0.18f, 0, 0.09f, 0.11f, 0.12f, 0.14f, 0.17f, 0, 0.01f, Join.Cut);
                });
                for (var k = 0; k < 6; k++) m.ball(k % 3 == 0 ? Charred : Tallow, random.about(0.08f), 0.19f, random.about(0.1f), 0.06f, 0.05f, 0.055f);
            });
        for (var i = 0; i < 3; i++) m.ball(Tallow, random.about(0.3f), 0.02f, -0.26f, 0.05f, 0.035f, 0.045f);
    }

    private static void cableDrums(Model m, Random random)
    {
        for (var i = 0; i < 2; i++)
        {
            var stands = random.Next(2) == 0;
            // A drum turned by 90 degrees stands on its rims, so its centre is at their radius of
            // 0.19. Otherwise it lies flat, and 0.13 just clears the 0.128 from its centre to the
            // outer face of a flange.
            m.at((i - 0.5f) * 0.46f, stands ? 0.19f : 0.13f, random.about(0.06f), random.Next(60), stands ? 90 : 0, 0, () =>
            {
                m.cylinder(Rubber, 0, 0, 0, 0.135f, 0.1f, 0.02f);
                foreach (var y in (float[])[-0.11f, 0.11f]) m.cylinder(Planks, 0, y, 0, 0.19f, 0.018f, 0.005f);
                m.cylinder(FadedRed, 0, 0, 0, 0.05f, 0.135f, 0.005f);
            });
        }

        m.horn(Rubber, v(0.1f, 0.015f, -0.15f), v(0.2f, 0.015f, -0.4f), v(0.48f, 0.015f, -0.3f), 0.016f, 0.014f, 6);
    }

    private static void fireBricks(Model m, Random random)
    {
        for (var layer = 0; layer < 4; layer++)
            for (var i = 0; i < 6; i++)
            {
                // Only the top layer has gaps: 18 bricks are certain and each of the last six is
                // there half the time.
                if (layer == 3 && random.Next(2) == 0) continue;
                // Three columns by two rows. Steps of 0.125 across and 0.068 up are slightly more
                // than a brick's 0.112 and 0.062, which leaves visible joints.
                m.at(-0.14f + (i % 3 - 1) * 0.125f, 0.035f + layer * 0.068f, (i / 3 - 0.5f) * 0.2f, random.Next(8) - 4, 0, 0, () =>
                    m.box(random.Next(4) == 0 ? Charred : Brick, 0, 0, 0, 0.056f, 0.031f, 0.094f, 0.008f));
            }

        // The coal is centred at x 0.27 and strays by 0.13 at most, so it stays clear of the
        // bricks, which end near 0.04.
        for (var i = 0; i < 12; i++) m.ball(Coal, 0.27f + random.about(0.13f), 0.03f + 0.06f * random.NextSingle(), random.about(0.13f), 0.05f, 0.04f, 0.045f);
    }
}
